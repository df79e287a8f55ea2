/*
 * Make runs at build time: it opens the stage without a window, paints the loading scene once and
 * writes its rows of pixels to a file without any header. Draw runs at the start of the game and
 * stretches those pixels onto the window's surface. The two agree only through the constants for
 * size and pitch and through the file's path, so a change of size needs a new picture.
 */
namespace Tovel.Desktop;

/// <summary>The loading screen as bare pixels, saved by the build, so that the window can show it before anything is loaded.</summary>
static unsafe class FirstPicture
{
    const int Wide = 540, High = 960, Pitch = Wide * 4;

    static string FilePath => Path.Combine(Assets.MadeFolder, "first-picture.bin");

    public static int Make()
    {
        LogEntry? fault = null;
        // Listens before the stage opens, so that a fault on the way counts too. The first one is
        // kept, and then no picture is written.
        Log.Written += entry => fault ??= entry.Level >= LogLevel.Error ? entry : null;
        Stage.Open();
        Screen.Resize(Wide, High);
        Template.Find("LoadingScene.prefab")!.Make<Game.GameInitLoadBar>();
        using var image = Painter.Snapshot();
        if (fault is not null)
        {
            Console.Error.WriteLine(fault);
            return 1;
        }
        var pixels = new byte[Pitch * High];
        fixed (byte* start = pixels) image.ReadPixels(new(Wide, High, SkiaSharp.SKColorType.Bgra8888), (nint)start, Pitch);
        File.WriteAllBytes(FilePath, pixels);
        return 0;
    }

    /// <summary>In a window of another shape it lies in the middle, as the layout does, and its edges run on.</summary>
    public static void Draw(SDL_Surface* window)
    {
        // With no header to check, the length decides: anything but 540 x 960 x 4 = 2,073,600
        // bytes leaves the surface as it was.
        if (!File.Exists(FilePath) || File.ReadAllBytes(FilePath) is not { Length: Pitch * High } pixels) return;
        float scale = Math.Min((float)window->w / Wide, (float)window->h / High);
        int wide = (int)(Wide * scale), high = (int)(High * scale), left = (window->w - wide) / 2, top = (window->h - high) / 2;
        fixed (byte* start = pixels)
        {
            // The surface borrows the pinned array, so it must be destroyed before the fixed block
            // ends.
            var picture = SDL_CreateSurfaceFrom(Wide, High, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888, (nint)start, Pitch);
            void Copy(SDL_Rect from, SDL_Rect to) => SDL_BlitSurfaceScaled(picture, &from, window, &to, SDL_ScaleMode.SDL_SCALEMODE_LINEAR);
            Copy(Part(0, 0, Wide, High), Part(left, top, wide, high));
            // A window of 1080 x 960 has scale 1 and left = 270: the picture's two outermost
            // columns are stretched over 270 pixels on either side, and the strips above and below
            // have no height.
            Copy(Part(0, 0, 2, High), Part(0, top, left, high));
            Copy(Part(Wide - 2, 0, 2, High), Part(left + wide, top, window->w - left - wide, high));
            Copy(Part(0, 0, Wide, 2), Part(0, 0, window->w, top));
            Copy(Part(0, High - 2, Wide, 2), Part(0, top + high, window->w, window->h - top - high));
            SDL_DestroySurface(picture);
        }
    }

    static SDL_Rect Part(int x, int y, int w, int h) => new() { x = x, y = y, w = w, h = h };
}
