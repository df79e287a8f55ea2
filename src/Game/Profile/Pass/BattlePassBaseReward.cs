namespace Tovel.Game;

/// <summary>
/// The cell of a pass reward. A step's cells show the step's state, and open by themselves once it is reached; without a step's id
/// a cell only shows its item.
/// </summary>
public abstract class BattlePassBaseReward : Component
{
    /// <summary>The looks of its face: to come, waiting to be opened, opened.</summary>
    public string[] looks = ["pass-later", "pass-ready", "pass-owned"];

    public Panel? Face;
    public Node? lockImage, owenImage;
    public Animator? ani;

    public string id { get; private set; } = "";
    public bool islock { get; private set; }
    public bool isOwend { get; private set; }

    protected static BattlePassData Progress => Player.BattlePassData.Value;

    public void Init(List<InventoryInfo> items, string id = "")
    {
        this.id = id;
        Show(items);
        RefreshState();
    }

    public void RefreshState()
    {
        if (id == "")
            return;
        isOwend = Progress.ownedList.Contains(id);
        islock = !isOwend && !Progress.rewardList.Contains(id);
        lockImage?.Active = islock;
        owenImage?.Active = isOwend;
        Face?.Look = looks[isOwend ? 2 : islock ? 0 : 1];
        ani?.Play(isOwend || islock ? "idle" : "get");
    }

    public void Click()
    {
        if (id == "" || isOwend)
            return;
        if (islock)
            ClickLocked();
        else
            Pass.Claim(id);
    }

    protected abstract void Show(List<InventoryInfo> items);

    protected virtual void ClickLocked()
    {
        if (!Progress.IsPay && Pass.PlayerIsPay(id))
            UIManager.OpenUIAsync(BattlePassBuyDialog.Template, OpenType.Over);
        else
            UIManager.OpenUIAsync("BattlePassNotice.prefab");
    }
}
