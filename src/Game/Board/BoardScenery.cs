using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>Puts the player's world behind a board, in the light of the worn skin.</summary>
public class BoardScenery : Component
{
    /// <summary>The light for a hard level of the main line, on the board that plays those; a chosen skin keeps its own.</summary>
    public string hardLight = "";

    /// <summary>Texts that stand on the sky, white where that is dark.</summary>
    public Label[] titles = [];

    protected virtual string? Picture => Levels?.GetCurClassicWorld()?.HomeImage;

    protected override void WhenCreated()
    {
        var backdrop = Node.Get<Backdrop>()!;
        if (Picture is not { } picture)
            return;
        backdrop.Art = Art.Named(picture);
        var skins = AppEngine.GetSystem<GameSkinSystem>();
        bool plain = skins.CurSkin == skins.AllSkins?[0];
        backdrop.Light = plain && Levels.IsHardLevel(Player.ClassicLevel.Value) ? hardLight : Panel.Theme;
        if (backdrop.IsDark)
            foreach (var title in titles)
                title.Colour = Colour.White;
    }
}
