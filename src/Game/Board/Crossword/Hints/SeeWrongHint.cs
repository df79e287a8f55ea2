namespace Tovel.Game;

/// <summary>Checks all typed letters, and from then on every letter as it is typed. One use lasts for the whole level.</summary>
public sealed class SeeWrongHint : BaseHint
{
    public const string Confirm = "SeeWrongDialog.prefab";

    /// <summary>Shows that letters are being checked.</summary>
    public ToggleButton toggleButton = null!;

    public override HintEnum Kind => HintEnum.SeeWrong;

    protected override IntSyncField Stock => Player.HintSeeWrong;
    protected override BoolSyncField UnlockMark => Player.HintSeeWrongUnlock;

    private ClassicCrossSkillManager Bar => (ClassicCrossSkillManager)skillManager;

    public override string GetHintTitle() => "See Wrong";

    public override string GetReportName() => "SeeWrong";

    public override void Init(BaseSkillManager skillManager, PropertyAB_Data config)
    {
        base.Init(skillManager, config);
        EventDispatcher.AddEventListener(GlobalEvents.UseSeeWrong, OnUseSeeWrong);
        EventDispatcher.AddEventListener(GlobalEvents.SwitchSeeWrongOn, OnSwitchOn);
        Refresh();
    }

    public override void Release()
    {
        base.Release();
        EventDispatcher.RemoveEventListener(GlobalEvents.UseSeeWrong, OnUseSeeWrong);
        EventDispatcher.RemoveEventListener(GlobalEvents.SwitchSeeWrongOn, OnSwitchOn);
    }

    /// <summary>Once it is at work there is nothing more to buy.</summary>
    public override void UpdateCountText()
    {
        base.UpdateCountText();
        if (Bar.SeeWrong)
            priceTag.Active = countText.Node.Active = freeTag.Active = false;
    }

    public void Refresh()
    {
        UpdateCountText();
        toggleButton.Node.Active = Bar.SeeWrongUsed;
        toggleButton.IsOn = Bar.SeeWrong;
    }

    protected override string GetHintWord() => "";

    /// <summary>Asks first, for it costs more than a letter.</summary>
    protected override void OnClick()
    {
        if (Bar.SeeWrong)
        {
            UIManager.ShowMessage("Your letters are being checked already.");
            OnCancelHint();
            return;
        }
        UIManager.OpenUIAsync(Confirm, OpenType.Stack, _ => StopUnlessUsed(), null, null, FreeCount > 0 || Stock.Value > 0 ? 0 : Coast);
    }

    protected override void OnCancelHint() => OnHintEnd();

    protected override void OnUseHint()
    {
        Bar.SeeWrongUsed = true;
        OnSwitchOn();
        OnHintWorkEnd();
    }

    private void OnUseSeeWrong()
    {
        if (IsPending)
            UseHint(Kind);
    }

    private void OnSwitchOn()
    {
        Bar.SeeWrong = true;
        Refresh();
    }

    private void StopUnlessUsed()
    {
        if (!Gone && IsPending)
            OnCancelHint();
    }
}
