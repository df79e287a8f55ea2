namespace Scripts_Game.Managers;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
public sealed class TriviaSystem : ISystem
{
    public TriviaConfigDetailData? CurConfig => null;

    public bool IsEnable => false;

    public bool IsTriviaChannel => false;
}
