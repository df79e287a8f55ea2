/*
 * Keeps two files in the given folder: a line of text for the place, and a picture as an
 * eight-byte head followed by bare pixels. Reading gives null or false where a file is missing,
 * unreadable or doesn't fit, so the caller needs a fallback. Failed writes only log a warning.
 */
namespace Tovel.Desktop;

/// <summary>What the window remembers between runs: its place and its first picture. Plain files, since they are read before all else.</summary>
sealed class WindowMemory(string folder)
{
    readonly string placeFile = Path.Combine(folder, "window.txt"), pictureFile = Path.Combine(folder, "first-picture.bin");

    public (SDL_Rect Place, bool Full)? ReadPlace()
    {
        string[] words = [];
        Try(() => words = File.Exists(placeFile) ? File.ReadAllText(placeFile).Split(' ') : []);
        SDL_Rect place = default;
        // "100 50 540 960 window" is x, y, width, height and state. The position may be negative,
        // as on a display left of the main one, but the size must lie between 1 and 16383.
        return words.Length == 5 && int.TryParse(words[0], out place.x) && int.TryParse(words[1], out place.y)
            && int.TryParse(words[2], out place.w) && int.TryParse(words[3], out place.h) && place is { w: > 0 and < 16384, h: > 0 and < 16384 }
            ? (place, words[4] == "full")
            : null;
    }

    public void WritePlace(SDL_Rect place, bool full) =>
        Try(() => PrivateFiles.Write(placeFile, $"{place.x} {place.y} {place.w} {place.h} {(full ? "full" : "window")}"));

    /// <summary>False unless a picture of just this size was saved.</summary>
    public bool ReadPicture(int wide, int high, Span<byte> pixels)
    {
        try
        {
            if (!File.Exists(pictureFile)) return false;
            using var file = File.OpenHandle(pictureFile);
            var head = new byte[8];
            // The head is compared before any pixel is read. A file that ends too early also gives
            // false, but by then part of the span has been overwritten.
            return RandomAccess.Read(file, head, 0) == head.Length && head.AsSpan().SequenceEqual(Head(wide, high))
                && RandomAccess.Read(file, pixels, head.Length) == pixels.Length;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    public void WritePicture(int wide, int high, byte[] pixels) => Try(() => PrivateFiles.Write(pictureFile, [.. Head(wide, high), .. pixels]));

    /// <summary>
    /// Height in the upper half, width in the lower: 540 x 960 is stored as 1C 02 00 00 C0 03 00 00
    /// on a little-endian machine.
    /// </summary>
    static byte[] Head(int wide, int high) => BitConverter.GetBytes((long)high << 32 | (uint)wide);

    /// <summary>
    /// Swallows only trouble with files and access rights; any other exception goes on to the
    /// caller.
    /// </summary>
    static void Try(Action action)
    {
        try
        {
            action();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The window can't remember: {e.Message}");
        }
    }
}
