/*
 * Write stores position, size and state as five words, and Read takes them back only if all of
 * them make sense. Neither lets a file error out, so a bad file can't keep the window from opening
 * or closing.
 */
namespace Tovel.Desktop;

/// <summary>Where the window was when it closed. One line in a plain file, since it is read before the store is open.</summary>
static class WindowPlace
{
    public static (SDL_Rect Place, bool Full)? Read(string file)
    {
        try
        {
            string[] words = File.Exists(file) ? File.ReadAllText(file).Split(' ') : [];
            SDL_Rect place = default;
            // "100 50 540 960 full" passes. A sixth word, a fraction or a width of 0 gives null,
            // and the window then opens at its usual place.
            return words.Length == 5 && int.TryParse(words[0], out place.x) && int.TryParse(words[1], out place.y)
                && int.TryParse(words[2], out place.w) && int.TryParse(words[3], out place.h) && place is { w: > 0 and < 16384, h: > 0 and < 16384 }
                ? (place, words[4] == "full")
                : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public static void Write(string file, SDL_Rect place, bool full)
    {
        try
        {
            PrivateFiles.Write(file, $"{place.x} {place.y} {place.w} {place.h} {(full ? "full" : "window")}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The window's place can't be kept: {e.Message}");
        }
    }
}
