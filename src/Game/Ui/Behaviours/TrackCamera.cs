using System.Numerics;

namespace Tovel.Game;

/// <summary>Lets its node drift with the tilt of the device.</summary>
public sealed class TrackCamera : Component
{
    public float MoveSpeed = 50, XOffset = 20, YOffset = 20;
    public float AccelerometerUpdateInterval = 1 / 60f, LowPassKernelWidthInSeconds = 1;

    private Vector2 _lowPassValue;

    /// <summary>Which way is down, in shares of gravity. A desktop stands still.</summary>
    public static Func<Vector2> Acceleration { get; set; } = () => Vector2.Zero;

    protected override void WhenStarted() => _lowPassValue = Acceleration();

    protected override void WhenStepped(float seconds)
    {
        float filter = Math.Clamp(AccelerometerUpdateInterval / LowPassKernelWidthInSeconds, 0, 1);
        _lowPassValue = Vector2.Lerp(_lowPassValue, Acceleration(), filter);
        Node.WorldPosition = Vector2.Lerp(Node.WorldPosition, _lowPassValue * new Vector2(XOffset, YOffset), Math.Clamp(seconds * MoveSpeed, 0, 1));
    }
}

/// <summary>A background that may outlive its screen.</summary>
public sealed class LoginBgController : Component
{
    public bool IsDontDestroy;

    protected override void WhenCreated()
    {
        if (IsDontDestroy)
            AppEngine.AddDontGameObject(Node);
    }
}
