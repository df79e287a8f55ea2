namespace Tovel.Game;

/// <summary>Whether and when the spring event runs.</summary>
public sealed class SpringAwakeningConfig
{
    public int Id;
    public string EventName = "";
    public bool IsOpen;
    public DateTime StartTime;
    public DateTime EndTime;
}
