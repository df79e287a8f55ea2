namespace Tovel.Game;

/// <summary>Holds the candles of a win until they fly to the sprint.</summary>
public interface ICandleBar
{
    IEnumerator PlayFlyToIconAnim(Node target, int flyCount);
}
