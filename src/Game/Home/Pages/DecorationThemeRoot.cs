namespace Tovel.Game;

/// <summary>The tab of skins, avatars, pets and titles.</summary>
public sealed class DecorationThemeRoot : BaseThemeRoot
{
    public DecorationFsmManager FsmManager => (DecorationFsmManager)fsmManager;

    public override void Init(HomeRoot root)
    {
        fsmManager = Node.Ensure<DecorationFsmManager>();
        base.Init(root);
    }
}
