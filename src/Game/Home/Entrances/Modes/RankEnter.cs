namespace Tovel.Game;

/// <summary>The older entrance to the rank lists, which keeps itself hidden.</summary>
public sealed class RankEnter : BaseEntranceBtn
{
    public const string Window = "RankThemeDialog.prefab";

    public Node lockObj = null!;

    public override void OnEnter() => Node.Active = false;

    public void OpenRankDialog()
    {
        if (lockObj.Active)
            LockNotice.ShowForRanks();
        else
            UIManager.OpenUIAsync(Window);
    }
}
