namespace Tovel.Game;

/// <summary>The command of a coin flight. <see cref="FlyRewardView"/> plays the flights, so it has nothing to do.</summary>
public sealed class ExpFlyCommand : ICommand
{
    public object? Data { get; set; }

    public void Initilize() { }

    public void Execute() { }

    public void Release() { }
}
