using Scripts_Game.Managers;
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>A page of the skin showcase.</summary>
public sealed class SkinDetailsItem : Component
{
    public Label des = null!;
    public Picture bg = null!;
    public Node selected = null!;
    public Node? select, lockObj, notBuy;

    public ShowSkinDialog? showSkinDialog { get; private set; }

    public GameSkinConfig_Data? skinData { get; private set; }

    public string id => skinData?.ID ?? "";

    private static GameSkinSystem Skins => AppEngine.GetSystem<GameSkinSystem>();

    public void BindListener(ShowSkinDialog window) => showSkinDialog = window;

    public void SetData(GameSkinConfig_Data? row)
    {
        skinData = row;
        if (row == null)
            return;
        bg.Art = PictureOf(row.PreviewImg);
        des.Text = row.DisplayName;
        SetButtonStatus();
    }

    public void SetButtonStatus()
    {
        bool owned = Skins.IsSkinOwned(id);
        selected.Active = Player.CurSkinID.Value == id;
        lockObj?.Active = !owned;
        select?.Active = owned;
        if (owned)
            notBuy?.Active = false;
    }

    public void Select()
    {
        if (!Skins.IsSkinOwned(id))
            return;
        PlaySound("EquipPet.ogg");
        GameAnalyze.CollectionChange(nameof(DecorationType.skin), Player.CurSkinID.Value, id);
        Skins.ApplySkin(id);
        showSkinDialog?.list.ForEach(page => page.SetButtonStatus());
        EventDispatcher.TriggerEvent(GlobalEvents.RefreshSkinDialog);
        // No square of the old skin may be used again.
        AppEngine.SObjectPoolManager.Clear();
    }

    public void ClickBuy()
    {
        ClickCloseBtn();
        UIManager.CloseUIByName("DecorationDialog.prefab");
    }

    public void ClickCloseBtn() => showSkinDialog?.Close();
}
