namespace Tovel.Game;

/// <summary>How strong the device is.</summary>
public enum DevicePerformanceLevel { none, Low, Mid, High }

/// <summary>Rates the device once per run, so that weak ones can do without effects.</summary>
public static class DevicePerformanceUtil
{
    private const int SlowGraphicsVendor = 0x8086;

    private static DevicePerformanceLevel _devicePerformanceLevel;

    public static DevicePerformanceLevel GetDevicePerformanceLevel()
    {
        if (_devicePerformanceLevel == DevicePerformanceLevel.none)
        {
            // The processor does the drawing, so the system's memory is the graphics memory too.
            var memory = Device.MemoryMegabytes;
            _devicePerformanceLevel = Rate(0, Device.ProcessorCount, memory, memory);
        }
        return _devicePerformanceLevel;
    }

    public static DevicePerformanceLevel Rate(int graphicsVendor, int processors, int graphicsMegabytes, int systemMegabytes) =>
        (graphicsMegabytes, systemMegabytes) switch
        {
            _ when graphicsVendor == SlowGraphicsVendor || processors <= 4 => DevicePerformanceLevel.Low,
            ( >= 1500, >= 5500) => DevicePerformanceLevel.High,
            ( >= 1000, >= 2800) => DevicePerformanceLevel.Mid,
            _ => DevicePerformanceLevel.Low,
        };
}
