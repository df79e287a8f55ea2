using System.Numerics;

namespace Tovel.Game;

/// <summary>Turns its node all the time.</summary>
public sealed class Rotate : Component
{
    /// <summary>Z is a turn on the screen; X and Y turn the picture's back to the player.</summary>
    public Vector3 rotateAxis = Vector3.UnitY;

    public float degreesPerSecond = 45;

    private float angle;

    protected override void WhenStepped(float seconds)
    {
        angle = (angle + degreesPerSecond * seconds) % 360;
        Node.Turn = angle * rotateAxis.Z;
        Node.Scale = new(Cos(angle * rotateAxis.Y), Cos(angle * rotateAxis.X));
    }

    internal static float Cos(float degrees) => MathF.Cos(float.DegreesToRadians(degrees));
}

/// <summary>Turns its node about its upright axis as a finger pulls it.</summary>
public sealed class ModelRotate : Component, IDragged
{
    public float rotateSpeed = 1;

    /// <summary>Kept between drags, so that the next goes on from there.</summary>
    private Vector2? mousePos;

    public float Angle { get; private set; }

    public void DragBegan(Pointer pointer) { }

    public void Dragged(Pointer pointer)
    {
        Angle -= (pointer.Position.X - (mousePos ?? pointer.Position).X) * rotateSpeed;
        mousePos = pointer.Position;
        Node.Scale = new(Rotate.Cos(Angle), 1);
    }

    public void DragEnded(Pointer pointer) { }
}
