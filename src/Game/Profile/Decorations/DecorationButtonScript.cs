using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>The button that leads to the decorations, with a dot while one of them is new.</summary>
public sealed class DecorationButtonScript : Component
{
    public Node redPoint = null!;

    public void ShowRedPoint()
    {
        TitleData.InitData();
        TitleData.GetWebTitle();
        TitleData.RefreshNewTitle();
        redPoint.Active = TitleData.TitleNewList.Count + TitleData.PetNewList.Count > 0;
        Badges.SetRedPointNodeCallBack(RedDotConst.Decoration, badge => redPoint.Active = badge.pointNum > 0);
        Decorations.CountNews();
    }

    public void Click() =>
        UIManager.OpenUIAsync("DecorationDialog.prefab", null, PlayModeMgr.IsNormalMode ? DecorationType.skin : DecorationType.head);

    protected override void WhenCreated() => ShowRedPoint();
}
