using System.Numerics;
using Framework;

namespace Trivia;

/// <summary>A stone in the lava: a step of the round.</summary>
public sealed class TriviaPlatform : Component
{
    private const float RewardRise = 3 * Screen.UnitsPerWorld, RewardLift = 110;

    public Template headDisplayPrefab = null!, triviaRewardItemPrefab = null!;
    public Animator animator = null!;
    public Node Content = null!, ArrowTarget = null!, rewardRoot = null!;

    /// <summary>Where the rivals stand, and where the player does.</summary>
    public Node FakeHeadParent = null!, SelfHeadParent = null!;

    /// <summary>Where those who fall land.</summary>
    public List<Node> LavaPoints = [];

    public Label mark = null!;

    public event Action<TriviaPlatform>? OnClick;

    public int Step { get; private set; }

    public FakePlayerHead? SelfHeadDisplay { get; private set; }

    public TriviaRewardItem? TriviaRewardItem { get; private set; }

    public void Init(int step, TriviaStepReward? reward)
    {
        Step = step;
        if (step > 0)
            mark.Text = $"{step}";
        if (reward == null)
            return;
        TriviaRewardItem = triviaRewardItemPrefab.Make<TriviaRewardItem>(rewardRoot);
        TriviaRewardItem.Init(reward.ToItemData());
    }

    public void Explain() => OnClick?.Invoke(this);

    /// <summary>It has sunk before.</summary>
    public void Hide()
    {
        animator.Play("sunk");
        rewardRoot.Active = false;
    }

    /// <summary>Makes room for the crowd, over which its reward floats.</summary>
    public void Carry()
    {
        animator.Play("carry");
        if (TriviaRewardItem is { } item)
            item.Node.TweenOffset(item.Node.Offset + new Vector2(0, RewardLift), 0.3f);
    }

    /// <summary>Everybody is about to leave it.</summary>
    public void PlaySinkAnimation() => animator.Play("LavaPlatform_Sink_Water");

    public void SetFakeHeads(List<FakePlayerInfo> fakePlayerInfos)
    {
        var points = GetFakePlayerHeadsPoints(fakePlayerInfos.Count);
        List<FakePlayerHead> heads = [];
        foreach (var player in fakePlayerInfos)
        {
            var head = headDisplayPrefab.Make<FakePlayerHead>(FakeHeadParent);
            head.Node.LocalPosition = Util.RandomOneFromList(points);
            head.SetHead(int.TryParse(player.PlayerAvatarInfo, out int id) ? id : 0);
            player.HeadDisplay = head;
            heads.Add(head);
        }
        // Whoever stands further down stands further in front.
        foreach (var head in heads.OrderByDescending(head => head.Node.LocalPosition.Y))
            head.Node.ToFront();
    }

    public void SetSelfHead()
    {
        SelfHeadDisplay = headDisplayPrefab.Make<FakePlayerHead>(SelfHeadParent);
        SelfHeadDisplay.SetSelf();
        SelfHeadDisplay.SetSize();
    }

    public void ClearAllHead()
    {
        Util.DestroyAllChildren(FakeHeadParent);
        Util.DestroyAllChildren(SelfHeadParent);
        SelfHeadDisplay = null;
    }

    /// <summary>Measured from the middle of <see cref="FakeHeadParent"/>.</summary>
    public List<Vector2> GetFakePlayerHeadsPoints(int numberOfPoints) => GeneratePoints(numberOfPoints, FakeHeadParent.Width, FakeHeadParent.Height);

    /// <summary>They fan out from the middle to both sides by turns, and come down from the top edge to the bottom.</summary>
    public static List<Vector2> GeneratePoints(int numberOfPoints, float width, float height)
    {
        float column = width / 2 / numberOfPoints, band = height / numberOfPoints;
        return [.. Enumerable.Range(0, numberOfPoints).Select(i => new Vector2(
            column * (i + CusRandom.Shared.NextSingle()) * (i % 2 == 0 ? 1 : -1),
            (height / 2) - (band * (i + CusRandom.Shared.NextSingle()))))];
    }

    /// <summary>The reward that was reached rises, and is gone.</summary>
    public IEnumerator PlayRewardFlyUpAnimation()
    {
        if (TriviaRewardItem is not { } item)
            yield break;
        TriviaRewardItem = null;
        yield return new Sequence(item)
            .Append(item.Node.TweenOffset(item.Node.Offset + new Vector2(0, RewardRise), 0.7f))
            .Join(item.Node.TweenScale(1.2f, 0.7f))
            .Insert(0.4f, item.Node.TweenAlpha(0, 0.3f));
        item.Node.Destroy();
    }
}
