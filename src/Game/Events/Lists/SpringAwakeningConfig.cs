namespace Tovel.Game;

/// <summary>Whether and when the spring event runs.</summary>
[ListFile("android_marketingactivitieseventcontrolconfig_default.json")]
public sealed class SpringAwakeningConfig
{
    public int Id;
    public string EventName = "";
    public bool IsOpen;
    public DateTime StartTime;
    public DateTime EndTime;
}
