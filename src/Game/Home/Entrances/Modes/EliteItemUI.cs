/*
 * Shows the lock, release text and marks of the elite card, and has the list of side modes sort
 * itself once the card is unlocked. OnEnter stores the comparison of levels in the lock node, and
 * Unlocked reads it back from there, so the node must be current before anyone asks. The gift mark
 * is set by an EliteSystem event instead.
 */
namespace Tovel.Game;

/// <summary>The card of the elite crosswords in the list of side modes.</summary>
public sealed class EliteItemUI : BaseHomeUI, IOrderItem
{
    public Node lockObj = null!;
    public Label? lockText;
    public Label desText = null!;
    public Node New = null!;
    public Node newGift = null!;

    public int OrderId => 10;

    public Node Host => Node;

    public Action? UnlockCallback { get; set; }

    private static EliteSystem Elite => AppEngine.GetSystem<EliteSystem>();

    public bool Unlocked() => !lockObj.Active;

    public override void OnShow()
    {
        base.OnShow();
        Node.Active = !UIManager.IsLater(EliteEnter.Window);
        ShowLockText();
        Elite.CheckRedPoint();
    }

    public override void OnEnter()
    {
        base.OnEnter();
        Elite.CheckRedPoint();
        ShowLockText();
        desText.Text = $"Vol.{Elite.GetTotalSubworld()} has been released";
        // Must be set before Unlocked is asked below, since that reads this node, and so does the
        // sorting behind the callback.
        lockObj.Active = Player.ClassicLevel.Value < Elite.GetUnLockLevel();
        // Runs at each entry while unlocked, not just when the level is first reached, so the
        // list's order is renewed each time.
        if (Unlocked())
            UnlockCallback?.Invoke();
        New.Active = Elite.CanShowNew();
    }

    public override void OnLeave()
    {
        base.OnLeave();
        Elite.CheckRedPoint();
    }

    public void ClickItem() => UIManager.OpenUIAsync(EliteEnter.Window);

    public void ClickUnlockLevel()
    {
        PlaySound("btn_normal.wav");
        LockNotice.Show($"Level {Const.UnlockLevel_elite}", Scripts_Game.Views.Type.elite);
    }

    protected override void WhenStarted() => Elite.RewardGiftStateAction += ShowGift;

    protected override void WhenDestroyed() => Elite.RewardGiftStateAction -= ShowGift;

    private void ShowGift(bool waits) => newGift.Active = waits;

    /// <summary>
    /// A card without this label is passed over by the null-conditional assignment.
    /// </summary>
    private void ShowLockText() => lockText?.Text = $"Unlock at Lv.{Const.UnlockLevel_elite}";
}
