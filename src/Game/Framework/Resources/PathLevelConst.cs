/*
 * Builds the content server's addresses from the kind of build and the platform, anew at each
 * read, so a change of the kind shows in the next address.
 */
namespace Tovel.Game;

/// <summary>The folders of the content server.</summary>
public static class PathLevelConst
{
    public const string BundleEnding = ".bundle";

    public static string debugOrRelease => PlatformUtil.GetAppIsRelease() ? "Release" : "Debug";

    public static string ServerLevelURL => $"{FolderUrl(debugOrRelease)}Level/{Const.Platform}/EN";

    public static string ServerBundleURL => $"{FolderUrl(debugOrRelease)}ImageBundle/{Const.Platform}/";

    public static string TriviaLevelSeverUrl => ServerLevelURL + "/TriviaDaily/";

    /// <summary>
    /// The name is lower-cased and escaped before the ending is added: "Cat 1" becomes
    /// "cat%201.bundle".
    /// </summary>
    public static string BundleUrlOf(string name) => ServerBundleURL + Uri.EscapeDataString(name.ToLowerInvariant()) + BundleEnding;

    internal static string FolderUrl(string build) => $"{AppSettings.ContentServer}/activityfiles/TovelLevel/{build}/";
}
