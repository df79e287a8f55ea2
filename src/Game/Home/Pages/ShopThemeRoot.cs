namespace Tovel.Game;

/// <summary>The tab of the shop.</summary>
public sealed class ShopThemeRoot : BaseThemeRoot
{
    public ShopFsmManager FsmManager => (ShopFsmManager)fsmManager;

    public override void Init(HomeRoot root)
    {
        fsmManager = Node.Ensure<ShopFsmManager>();
        base.Init(root);
    }
}
