namespace Tovel.Game;

/// <summary>The device's id as the game first saw it.</summary>
public sealed class DeviceData : IData
{
    private const string Key = "DeviceId";

    public string DeviceId
    {
        get => Record.GetString(Key, "");
        set => Record.SetString(Key, value);
    }

    public void Initilize()
    {
        if (!Record.HasKey(Key))
            DeviceId = PlatformUtil.GetDeviceId();
    }
}
