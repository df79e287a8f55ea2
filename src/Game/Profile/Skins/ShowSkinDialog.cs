using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>Shows one large preview for each skin of the decoration tab. Its argument is the skin to begin with.</summary>
public sealed class ShowSkinDialog : UIWindowBase
{
    public Node childContent = null!;
    public PageView pageView = null!;
    public ShowPetNavigation showPetNavigation = null!;

    public static bool isBrowsing { get; private set; }

    public List<SkinDetailsItem> list { get; } = [];

    public GameSkinConfig_Data? skinData { get; private set; }

    public override void OnOpen()
    {
        base.OnOpen();
        skinData = Arg<GameSkinConfig_Data>(0);
        isBrowsing = true;
        ResourceManager.LoadAsync<Template>("SkinDetailsItem.prefab", ShowSkin).Forget();
    }

    // Here and not in Close, as the window can also be swept away with all others.
    public override void OnUiDestroy() => isBrowsing = false;

    public override void OnClose()
    {
        base.OnClose();
        isBrowsing = false;
    }

    private void ShowSkin(Template? template)
    {
        if (Gone)
            return;
        if (template == null || Decorations.skinItemView.Count == 0)
        {
            windowStatus = WindowStatus.Opened;
            UIManager.CloseUIWindow(this, isPlayAnim: false);
            return;
        }

        foreach (var cell in Decorations.skinItemView)
        {
            var page = template.Make<SkinDetailsItem>(childContent);
            page.BindListener(this);
            page.SetData(cell.itemData);
            list.Add(page);
        }
        pageView.ContentChildCountChanged();
        showPetNavigation.bindNavigation();
        showPetNavigation.pageTo(Math.Max(0, list.FindLastIndex(page => page.id == skinData?.ID)));
    }
}
