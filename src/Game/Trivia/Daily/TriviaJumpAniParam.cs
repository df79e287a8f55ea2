namespace Trivia;

public enum JumpAniType
{
    None = 0,
    AddOneStep = 1,
    Fail = 2,
}

/// <summary>What an answer did to the field, for the window that shows it.</summary>
public sealed class TriviaJumpAniParam
{
    public JumpAniType Type;
    public int ProgressBeforeStep;
    public int RemainingPlayersBeforeStep;

    /// <summary>The rivals who leave the round.</summary>
    public List<FakePlayerInfo> PlayerDie = [];
}
