using Scripts_Game.Managers;
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>The small tile of a skin on the decoration tab.</summary>
public sealed class SkinShowItem : Component
{
    public Picture bgImage = null!;
    public Node selected = null!, lockObj = null!, redImage = null!;

    public GameSkinConfig_Data? itemData { get; private set; }

    private string Id => itemData?.ID ?? "";

    public void Init(GameSkinConfig_Data? row)
    {
        itemData = row;
        bgImage.Art = PictureOf(row?.IconImg);
        RefreshStatus();
    }

    public void RefreshStatus()
    {
        lockObj.Active = !AppEngine.GetSystem<GameSkinSystem>().IsSkinOwned(Id);
        redImage.Active = Decorations.SkinNewList.Contains(Id);
        selected.Active = Player.CurSkinID.Value == Id;
    }

    public void ClickItem()
    {
        redImage.Active = false;
        if (Decorations.SkinNewList.Contains(Id))
            Decorations.UpdateNews(DecorationType.skin, Id);
        EventDispatcher.TriggerEvent(GlobalEvents.RefreshSkinDialog);
        UIManager.OpenUIAsync("ShowSkinDialog.prefab", null, itemData);
    }
}
