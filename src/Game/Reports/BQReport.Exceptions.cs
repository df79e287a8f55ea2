namespace Tovel.Game;

public static partial class BQReport
{
    /// <summary>The warehouse takes no rows about exceptions; the crash reporter has them.</summary>
    public static void LogException(string name, string details) { }
}
