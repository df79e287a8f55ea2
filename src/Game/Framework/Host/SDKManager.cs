namespace Tovel.Game;

/// <summary>Starts the app's settings and its outside services, in the order in which they need each other.</summary>
public sealed class SDKManager : IModule
{
    public override void Init()
    {
        GameSetting.Init();
        PlatformUtil.Init();
    }
}
