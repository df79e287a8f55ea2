namespace Tovel.Game;

/// <summary>Writes any value to the log.</summary>
public static class LoggerHelper
{
    public static void Log(object? msg) => Engine.Log.Info($"{msg}");

    public static void Error(object? v) => Engine.Log.Error($"{v}");
}
