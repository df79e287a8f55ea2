using System.Numerics;

namespace Tovel.Game;

public sealed partial class UITileGame
{
    /// <summary>Stands around the tile that the keys would pick.</summary>
    public Node keyFrame = null!;

    private FloorData? keyed;

    /// <summary>Arrows go from free tile to free tile, Enter and the space bar pick; 1 to 3 are the props.</summary>
    private bool OnRealKey(KeyPress press)
    {
        if (!Input.CanReach(backBtn.Node))
            return false;
        Vector2 way = press.Key switch
        {
            Key.Left => new(-1, 0),
            Key.Right => new(1, 0),
            Key.Up => new(0, 1),
            Key.Down => new(0, -1),
            _ => default,
        };
        if (way != default)
        {
            FrameNext(way);
            return true;
        }
        switch (press)
        {
            case { Key: Key.Enter or Key.Space } when keyFrame.Active && keyed != null:
                if (OnClickShowItem(keyed))
                    FrameNext(default);
                return true;
            case { Character: '1' }:
                UseRevocationProp();
                return true;
            case { Character: '2' }:
                UseHintProp();
                return true;
            case { Character: '3' }:
                UseShuffleProp();
                return true;
            default:
                return false;
        }
    }

    /// <summary>Frames the nearest free tile that way; without a way the nearest at all.</summary>
    private void FrameNext(Vector2 way)
    {
        var from = keyed == null ? extent.Middle : OffsetOf(keyed);
        var next = showItems.Values.Where(tile => !tile.iconFreeze && (way == default || tile.floorData != keyed)).Select(tile => tile.floorData!)
            .Where(cell => way == default || !keyFrame.Active || Vector2.Dot(OffsetOf(cell) - from, way) > 1)
            .MinBy(cell => FarFrom(OffsetOf(cell) - from, way));
        keyed = next ?? (way == default ? null : keyed);
        keyFrame.Active = keyed != null;
        if (keyed == null)
            return;
        keyFrame.SetScale(showRoot.Scale.X);
        keyFrame.LayoutPosition = showRoot.ToLayout(OffsetOf(keyed) + new Vector2(0, -8));
    }

    // What lies aside counts three times.
    private static float FarFrom(Vector2 step, Vector2 way) =>
        step.Length() + (way == default ? 0 : 2 * (step - way * Vector2.Dot(step, way)).Length());

    protected override void WhenStepped(float seconds)
    {
        // The pointer takes over.
        if (Input.Down)
            keyFrame.Active = false;
    }
}
