using System.Numerics;

namespace Tovel.Game;

/// <summary>Works out which part of a picture a window of any shape shows, within a range of shapes that the picture is made for.</summary>
public class CCamera : Component
{
    private const float PixelsPerUnit = 200;

    public bool landscape;
    public float minWidth = Screen.Width, minHeight = Screen.Height, maxWidth = Screen.Width, maxHeight = 2340;

    private (int Wide, int High) screen;

    /// <summary>Runs after every change of the window's size.</summary>
    public event Action? onScreenSizeChanged;

    /// <summary>The whole view, in pixels of the picture.</summary>
    public Vector2 VirtualSize { get; private set; }

    /// <summary>The part that the picture is made for.</summary>
    public Vector2 DesignSize => new(GetWidth() * PixelsPerUnit, GetHeight() * PixelsPerUnit);

    /// <summary>Half the height of the view, in world units.</summary>
    public float OrthographicSize { get; private set; }

    private float width, height;

    public float GetWidth() => width;

    public float GetHeight() => height;

    public void UpdateCamera() => Look(Screen.PixelWidth, Screen.PixelHeight);

    /// <summary>Looks as from a window of that many pixels.</summary>
    public void Look(int wide, int high)
    {
        screen = (wide, high);
        if (landscape)
            SetUpForLandscape(wide / (float)high);
        else
            SetUpForPortrait(high / (float)wide);
        float virtualHeight = OrthographicSize * PixelsPerUnit;
        VirtualSize = new(virtualHeight * wide / high, virtualHeight);
        onScreenSizeChanged?.Invoke();
    }

    protected override void WhenCreated() => UpdateCamera();

    protected override void WhenStepped(float seconds)
    {
        if (screen != (Screen.PixelWidth, Screen.PixelHeight))
            UpdateCamera();
    }

    private void SetUpForPortrait(float aspect)
    {
        float tallest = maxHeight / Math.Min(minWidth, maxWidth);
        float shape = Math.Clamp(aspect, minHeight / Math.Max(minWidth, maxWidth), tallest);
        (width, height) = minWidth == maxWidth ? (minWidth, shape * minWidth) : (minHeight / shape, minHeight);
        (width, height) = (width / PixelsPerUnit, height / PixelsPerUnit);
        OrthographicSize = aspect < tallest ? height : aspect * width;
    }

    private void SetUpForLandscape(float aspect)
    {
        float narrowest = minWidth / Math.Min(minHeight, maxHeight);
        float shape = Math.Clamp(aspect, narrowest, maxWidth / Math.Max(minHeight, maxHeight));
        (width, height) = minWidth == maxWidth ? (minWidth, minWidth / shape) : (minHeight * shape, minHeight);
        (width, height) = (width / PixelsPerUnit, height / PixelsPerUnit);
        OrthographicSize = aspect < narrowest ? width / aspect : height;
    }
}

/// <summary>The camera of the windows.</summary>
public sealed class UICamera : CCamera
{
    public static UICamera? instance { get; private set; }

    protected override void WhenCreated()
    {
        instance = this;
        base.WhenCreated();
    }
}

/// <summary>Makes its node as large as the camera's whole view, or as the part that the picture is made for.</summary>
public sealed class CanvasRefiner : Component
{
    public bool isFullScreen;

    protected override void WhenEnabled()
    {
        UICamera.instance?.onScreenSizeChanged += OnScreenSizeChanged;
        OnScreenSizeChanged();
    }

    protected override void WhenDisabled() => UICamera.instance?.onScreenSizeChanged -= OnScreenSizeChanged;

    private void OnScreenSizeChanged()
    {
        if (UICamera.instance is { } camera)
            Node.Size = isFullScreen ? camera.VirtualSize : camera.DesignSize;
    }
}
