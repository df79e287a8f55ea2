namespace Tovel.Game;

/// <summary>A keyboard with a button that reports a clue; a dot draws attention to it until its first use.</summary>
public sealed class ClassicKeyBoard : BaseKeyBoard
{
    private const int voiceRedDotstartLevel = 5;

    public Node redObj = null!;

    /// <summary>Shared with the microphone's dot.</summary>
    private readonly BoolPrefData clickRedDot = new("clickRedDot");

    public override void Init()
    {
        base.Init();
        RefreshRed();
    }

    public void RefreshRed() => redObj.Active = !clickRedDot.Value && Player.ClassicLevel.Value >= voiceRedDotstartLevel;

    public void ClickFeedback()
    {
        UIManager.OpenUIAsync("FeedBackDialog.prefab", OpenType.Stack, null, null, null,
            GameManager.GetEntity<BaseQuestionDisplay>()?.questionText?.PlainText);
        if (Player.ClassicLevel.Value < voiceRedDotstartLevel)
            return;
        clickRedDot.Value = true;
        RefreshRed();
    }
}
