namespace Tovel.Desktop;

/// <summary>The game's window: the engine paints straight into its pixels.</summary>
sealed unsafe class Window
{
    const int NarrowestWidth = 360, LowestHeight = 640;

    readonly SDL_Window* window;
    readonly string placeFile;
    SDL_Rect place;
    SDL_Surface* surface, canvas;
    SDL_Rect[] changed = new SDL_Rect[16];

    public Window(string folder)
    {
        StartVideo();
        placeFile = Path.Combine(folder, "window.txt");
        (place, bool full) = WindowPlace.Read(placeFile) is { } kept && IsOnADisplay(kept.Place) ? kept : (UsualPlace(), false);
        window = SDL_CreateWindow("Tovel"u8, place.w, place.h,
            SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        if (window is null) throw new NoDesktopException($"Tovel can't open its window: {SDL_GetError()}.");
        SDL_SetWindowMinimumSize(window, NarrowestWidth, LowestHeight);
        SDL_SetWindowPosition(window, place.x, place.y);
        if (full) SDL_SetWindowFullscreen(window, true);
        FetchSurface();
    }

    public bool FullScreen
    {
        get => Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set => SDL_SetWindowFullscreen(window, value);
    }

    public bool TakesText
    {
        get => SDL_TextInputActive(window);
        set => _ = value ? SDL_StartTextInput(window) : SDL_StopTextInput(window);
    }

    /// <summary>Fills the hidden window, then shows it: shown empty, it would be black for a moment.</summary>
    public void Show()
    {
        FirstPicture.Draw(canvas);
        SDL_ShowWindow(window);
        ShowAll();
    }

    /// <summary>Paints and shows what has changed; false if nothing has.</summary>
    public bool Paint()
    {
        var parts = Painter.Paint(canvas->pixels, canvas->pitch);
        if (parts.Count == 0) return false;
        if (changed.Length < parts.Count) changed = new SDL_Rect[parts.Count];
        for (int i = 0; i < parts.Count; i++) changed[i] = new() { x = parts[i].Left, y = parts[i].Top, w = parts[i].Width, h = parts[i].Height };
        if (canvas != surface) SDL_BlitSurface(canvas, null, surface, null);
        fixed (SDL_Rect* rectangles = changed) SDL_UpdateWindowSurfaceRects(window, rectangles, parts.Count);
        return true;
    }

    public void ShowAll()
    {
        if (canvas != surface) SDL_BlitSurface(canvas, null, surface, null);
        SDL_UpdateWindowSurface(window);
    }

    public void Resized()
    {
        FetchSurface();
        Screen.Resize(canvas->w, canvas->h);
        Painter.Invalidate();
        Moved();
    }

    /// <summary>Notes the place to come back to, which is never that of the full screen.</summary>
    public void Moved()
    {
        if (Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) return;
        SDL_Rect now;
        if (SDL_GetWindowPosition(window, &now.x, &now.y) && SDL_GetWindowSize(window, &now.w, &now.h)) place = now;
    }

    public Vector2 ToLayout(float x, float y) => Screen.ToLayout(new Vector2(x, y) * SDL_GetWindowPixelDensity(window));

    public void SetIcon()
    {
        using var bitmap = Art.Named("app-icon").ToBitmap(128, 128);
        var icon = SDL_CreateSurfaceFrom(bitmap.Width, bitmap.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, bitmap.GetPixels(), bitmap.RowBytes);
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }

    public void Close()
    {
        WindowPlace.Write(placeFile, place, FullScreen);
        SDL_HideWindow(window);
    }

    bool Has(SDL_WindowFlags any) => (SDL_GetWindowFlags(window) & any) != 0;

    // The engine paints blue, green, red; the rare desktop with another order gets a copy.
    void FetchSurface()
    {
        if (canvas != surface) SDL_DestroySurface(canvas);
        canvas = surface = SDL_GetWindowSurface(window);
        if (surface is null) throw new NoDesktopException($"Tovel can't draw into its window: {SDL_GetError()}.");
        if (surface->format is not (SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888))
            canvas = SDL_CreateSurface(surface->w, surface->h, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
    }

    static void StartVideo()
    {
        SDL_SetAppMetadata("Tovel"u8, (string?)null, "tovel"u8);
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);

        // With XInput2 a quick click arrives twice under window managers that replay it. X11 still reports a finger as the mouse.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2"u8, "0"u8);

        // Without a desktop SDL falls back on drivers that show nothing.
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO) || SDL_GetCurrentVideoDriver() is "offscreen" or "dummy" or "evdev")
        {
            bool hasDesktop = (Environment.GetEnvironmentVariable("DISPLAY") + Environment.GetEnvironmentVariable("WAYLAND_DISPLAY")) != "";
            throw new NoDesktopException(
                !OperatingSystem.IsLinux() ? $"Tovel can't open a window: {SDL_GetError()}."
                : hasDesktop ? "Tovel can't reach the desktop: it needs a running X11 or Wayland and their libraries "
                    + "(on Debian and Ubuntu: libx11-6 and libxext6)."
                : "Tovel needs a desktop, but neither DISPLAY nor WAYLAND_DISPLAY is set.");
        }

        // SDL would send the pixels through OpenGL, which is slow without a card; only Wayland has no other way.
        if (SDL_GetCurrentVideoDriver() != "wayland") SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
    }

    static bool IsOnADisplay(SDL_Rect place)
    {
        SDL_Rect display;
        return SDL_GetDisplayBounds(SDL_GetDisplayForRect(&place), &display) && SDL_HasRectIntersection(&place, &display);
    }

    static SDL_Rect UsualPlace()
    {
        SDL_Rect free;
        var display = SDL_GetPrimaryDisplay();
        if (!SDL_GetDisplayUsableBounds(display, &free)) free = new() { w = 1920, h = 1080 };
        float wanted = Math.Min(960 * Math.Max(1, SDL_GetDisplayContentScale(display)), free.h * 0.92f);
        int high = Math.Max(LowestHeight, (int)wanted / 16 * 16), wide = high * 9 / 16;
        return new() { x = free.x + (free.w - wide) / 2, y = free.y + Math.Max(0, free.h - high) / 2, w = wide, h = high };
    }
}
