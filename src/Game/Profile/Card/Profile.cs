/*
 * Shows the player's world, level, cups, sign days and newest pets, and leads on to the windows
 * where name, avatar and title are changed. OnOpen copies the stored values into the labels, and
 * nothing here listens for later changes. Once the entering animation is over, OnCompleteEnterAnim
 * may start the guide, whose step calls OpenTitles. Name and avatar windows get a callback and
 * hand the choice back through it.
 */
using Scripts_Game.Managers;
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>The player's own card. Its argument is true when the guide at home led here, which then goes on to the titles.</summary>
public sealed class Profile : UIWindowBase
{
    private const string Styles = "DecorationDialog.prefab";

    public Picture World = null!;
    public Label WorldName = null!, levelText = null!, trophyText = null!, signDaysText = null!, petCount = null!;

    /// <summary>The row of the title, which leads to the titles.</summary>
    public Node titleRow = null!;
    public Node loginButton = null!;

    /// <summary>A figure for each of the latest pets.</summary>
    public Figure[] petFigures = [];

    private static HeadSystem Heads => AppEngine.GetSystem<HeadSystem>();

    public override void OnOpen()
    {
        base.OnOpen();
        var world = Levels.GetCurClassicWorld();
        World.Art = PictureOf(world?.HomeImage);
        WorldName.Text = world?.Name ?? "";
        levelText.Text = $"{Player.ClassicLevel.Value:N0}";
        trophyText.Text = $"{Player.Cup.Value:N0}";
        signDaysText.Text = $"{Player.SignDays.Value:N0}";
        // The same condition opens the grid of titles in DecorationPanels, so the row does not
        // lead to a locked grid.
        titleRow.Active = Player.ClassicLevel.Value > 0 || Player.GuideTitle.Value;
        loginButton.Active = !FaceBookSDK.IsFacebookLoggedIn;
        ShowPets();
    }

    public override void OnCompleteEnterAnim()
    {
        base.OnCompleteEnterAnim();
        if (!Arg<bool>(0) || Player.GuideTitle.Value)
            return;
        // Set before the guide opens, so that it runs once. The flag also unlocks the titles,
        // which OpenTitles is about to show.
        Player.GuideTitle.Value = true;
        UIManager.OpenUIAsync("ProfileEditeGui.prefab", null, new GuideParam(new UILayerTarget(titleRow, true), OpenTitles, null, null, guideMask: true));
    }

    public void OpenTitles() => OpenStyles(DecorationType.title);

    public void OpenAvatars() => OpenStyles(DecorationType.head);

    public void ChangeName() => UIManager.OpenUIAsync("PlayerChangeNameDialog.prefab", OpenType.Over, null, null, null,
        PlayerInfoSystem.Current.GetPlayerName(), (Action<string>)TakeName);

    /// <summary>Offers the owned avatars on the spot.</summary>
    public void ChangeHead()
    {
        var heads = Heads.GetVisibleHeads();
        // The index that comes back is a place in this very list, so the offer and the callback
        // must share it. A list fetched anew in the callback could have another avatar at that
        // place.
        UIManager.OpenUIAsync("ChangeHeadDialog.prefab", OpenType.Over, null, window => ((ChangeHeadDialog)window).Offer(heads), null,
            (Action<int>)(index => Wardrobe.Wear(DecorationType.head, heads[index].ID)));
    }

    public void LogIn() => FaceBookSDK.ShowLoginPanel(null);

    private static void TakeName(string name)
    {
        // The dialog hands over whatever was typed. An empty name or one of blanks alone is
        // dropped, and the old name stays.
        if (name.Trim() != "")
            PlayerInfoSystem.Current.ChangePalyerName(name);
    }

    private static void OpenStyles(DecorationType first) => UIManager.OpenUIAsync(Styles, OpenType.Stack, null, first);

    private void ShowPets()
    {
        // Ids for which PetOf finds no row drop out here, so they are neither counted nor drawn.
        var owned = Player.Pets.Value.petItems.Keys.Select(PetOf).OfType<Pets_Data>().ToList();
        int all = PreLoadManager.GetPreLoadConfig<Pets>("Pets_Pet.asset")?.dataList.Count ?? 0;
        petCount.Text = $"{owned.Count} of {all}";
        // The latest are the last in the order of petItems. With three figures and five pets, the
        // third to fifth are shown; with two pets, the third figure is hidden and its picture is
        // null.
        var latest = owned.TakeLast(petFigures.Length).ToList();
        for (int i = 0; i < petFigures.Length; i++)
        {
            petFigures[i].Node.Active = i < latest.Count;
            petFigures[i].Art = PictureOf(latest.ElementAtOrDefault(i)?.PreloadingImage);
        }
    }
}
