namespace Tovel.Game;

/// <summary>A node on the track of tokens: a gift on the way, or the last one with its picture.</summary>
public sealed class PassLevelActivityProgressNode : Component
{
    public Animator ani = null!;
    public Picture rewardImg = null!;
    public Label countText = null!;

    public PassLevelProgressReward? nodeReward { get; private set; }

    public Action<PassLevelActivityProgressNode>? OnClick { get; set; }

    /// <summary>Stands at its share of the way.</summary>
    public void SetBoxReward(PassLevelProgressReward reward, int curToken, int total)
    {
        float width = Node.Parent!.Width;
        Node.LocalPosition = Node.LocalPosition with { X = width * reward.tokenCount / total - width / 2 };
        SetReward(reward, curToken);
    }

    public void SetLastReward(PassLevelProgressReward reward, int curToken)
    {
        if (reward.rewards is [var first, ..])
            rewardImg.ShowItem(new(first.type, 1, first.subId));
        SetReward(reward, curToken);
    }

    public PassLevelActivityProgressNode CloneNode() => Node.Copy(Node.Parent).Get<PassLevelActivityProgressNode>()!;

    public void OnClickBox() => OnClick?.Invoke(this);

    private void SetReward(PassLevelProgressReward reward, int curToken)
    {
        nodeReward = reward;
        countText.Text = $"{reward.tokenCount}";
        if (curToken >= reward.tokenCount)
            ani.Play("finish");
    }
}
