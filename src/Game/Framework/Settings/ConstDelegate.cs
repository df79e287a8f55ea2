namespace Tovel.Game;

/// <summary>Callbacks that windows are given.</summary>
public static class ConstDelegate
{
    public delegate void RewardCallBack();

    /// <summary>False when the player retries, true when the player gives up.</summary>
    public delegate void NetErrorCallBack(bool dismissed);

    public delegate void PlayerSelect(bool yes);
}
