namespace Scripts_Game.Managers;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
public sealed class ChainGiftSystem : ISystem
{
    public Action<string>? timerLoop { get; set; }

    public bool ISChainValid() => false;

    public bool CanPopPoster() => false;
}
