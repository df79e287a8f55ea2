namespace Tovel.Game;

/// <summary>The page of one tab, with the machine that decides what it puts in front of the player.</summary>
public abstract class BaseThemeRoot : BaseHomeUI
{
    public BaseThemeFsmManager fsmManager { get; protected set; } = null!;

    public HomeRoot Root => root;

    public HomeRootFsmManager RootFsm => root.rootFsmManager;

    /// <summary>A tab sets its machine before it calls this.</summary>
    public override void Init(HomeRoot root)
    {
        base.Init(root);
        fsmManager.Init(this);
    }

    public override void OnShow()
    {
        fsmManager.OnUIShow();
        base.OnShow();
    }

    public override void OnHidden()
    {
        base.OnHidden();
        fsmManager.OnUIHide();
    }

    public override void OnEnter()
    {
        fsmManager.OnEnter();
        base.OnEnter();
    }

    public override void OnLeave()
    {
        base.OnLeave();
        fsmManager.OnLeave();
    }

    public virtual bool IsIdle() => fsmManager.IsIdle();

    public void BanClick(bool ban) => root.BanClick(ban);
}
