/*
 * Puts one stamp on the target, row by row. Draw maps each target row back into the sprite, takes
 * the pixels straight from the source or through Sample into a line buffer, lets RoundOff thin
 * them near rounded corners, and copies them or hands them to Blend. Pixels are premultiplied and
 * factors run from 0 to 256, so 256 means unchanged and a shift by 8 does the division. Pointers
 * are not checked: the area must lie within the target, and for an upright stamp within the source
 * too.
 */
using System.Numerics;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using SkiaSharp;

namespace Tovel.Engine;

/// <summary>Rows of premultiplied pixels in memory.</summary>
readonly record struct Pixels(nint Start, int Pitch, int Width, int Height)
{
    public unsafe uint* Row(int y) => (uint*)(Start + (nint)y * Pitch);
}

/// <summary>
/// Lays a stamp's pixels over the window's. Skia can do the same, but takes five times as long for what is turned or
/// stretched, and a win has half the window of that.
/// </summary>
static unsafe class Blitter
{
    const int One = 1 << 16;

    /// <summary>Its loops are compiled for this very processor, which takes longer than a frame.</summary>
    public static void Warm()
    {
        // Each name must belong to a single method here, since GetMethod throws when it finds
        // overloads.
        foreach (string name in new[] { nameof(Draw), nameof(Sample), nameof(Blend) })
        {
            var method = typeof(Blitter).GetMethod(name, BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)!;
            RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization), SkipLocalsInit]
    public static void Draw(in Stamp stamp, Pixels source, Pixels target, SKRectI area)
    {
        var corner = new Vector2(stamp.Sprite.Bounds.Left, stamp.Sprite.Bounds.Top);
        // A matrix squeezed flat has no inverse and covers no pixels.
        if (!Matrix3x2.Invert(Matrix3x2.CreateTranslation(corner) * stamp.Matrix, out var back)) return;
        int count = area.Width;
        // Not zeroed, because of SkipLocalsInit; Sample or RoundOff fills it before it is read.
        uint* line = stackalloc uint[count];
        for (int y = area.Top; y < area.Bottom; y++)
        {
            // The first half aims at the middle of the target pixel; the second makes whole
            // numbers mean the middles of source pixels. A move by whole pixels thus needs no
            // mixing.
            var at = Vector2.Transform(new(area.Left + 0.5f, y + 0.5f), back) - new Vector2(0.5f);
            uint* from = stamp.Upright ? source.Row((int)at.Y) + (int)at.X : line;
            uint* to = target.Row(y) + area.Left;
            if (!stamp.Upright) Sample(source, at, new(back.M11, back.M12), line, count);

            float fromEdge = Math.Min(y + 0.5f - stamp.Cut.Top, stamp.Cut.Bottom - y - 0.5f);
            if (stamp.CutRadius > 0 && fromEdge < stamp.CutRadius)
            {
                RoundOff(from, line, area.Left, count, stamp.Cut, stamp.CutRadius, fromEdge);
                from = line;
            }
            float fade = stamp.CutFade > 0 ? Math.Clamp(fromEdge / stamp.CutFade, 0, 1) : 1;
            // Alpha 255 without a fade gives exactly 256, which the copy below asks for.
            uint strength = (uint)(stamp.Alpha * fade * 256 / 255 + 0.5f);
            if (strength == 256 && stamp.Sprite.Opaque && from != line) Buffer.MemoryCopy(from, to, 4L * count, 4L * count);
            else Blend(from, to, count, strength);
        }
    }

    /// <summary>Reads a line through the source, smoothly; beyond its edges all is clear.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Sample(Pixels source, Vector2 start, Vector2 step, uint* line, int count)
    {
        // Fixed point with 16 bits of fraction. The shift rounds down, also below zero: -0.25
        // becomes pixel -1 with a share of 192 out of 256.
        long u = (long)(start.X * One), v = (long)(start.Y * One), du = (long)(step.X * One), dv = (long)(step.Y * One);
        for (int i = 0; i < count; i++, u += du, v += dv)
        {
            int x = (int)(u >> 16), y = (int)(v >> 16);
            ulong upper = 0, lower = 0;
            // As unsigned numbers negatives turn huge, so one comparison checks both ends. Here
            // all four neighbours exist, and each row's two are read at once, the left one in the
            // low half.
            if ((uint)x < (uint)(source.Width - 1) && (uint)y < (uint)(source.Height - 1))
            {
                byte* pair = (byte*)(source.Row(y) + x);
                (upper, lower) = (Unsafe.ReadUnaligned<ulong>(pair), Unsafe.ReadUnaligned<ulong>(pair + source.Pitch));
            }
            else if ((uint)(x + 1) <= (uint)source.Width && (uint)(y + 1) <= (uint)source.Height)
            {
                (upper, lower) = (PairAtEdge(source, x, y), PairAtEdge(source, x, y + 1));
            }
            bool even = upper == lower && (uint)upper == (uint)(upper >> 32);
            line[i] = even ? (uint)upper : Between(upper, lower, (ushort)(u >> 8 & 255), (ushort)(v >> 8 & 255));
        }
    }

    /// <summary>
    /// A neighbour outside the source counts as clear, which softens the edges of turned stamps.
    /// </summary>
    static ulong PairAtEdge(Pixels source, int x, int y) => (uint)y >= (uint)source.Height ? 0
        : (x < 0 ? 0 : source.Row(y)[x]) | (x + 1 < source.Width ? (ulong)source.Row(y)[x + 1] << 32 : 0);

    /// <summary>Mixes two pixels above and two below; the shares are out of 256.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static uint Between(ulong upper, ulong lower, ushort right, ushort down)
    {
        var (above, below) = Vector128.Widen(Vector128.Create(upper, lower).AsByte());
        // A negative difference wraps round in 16 bits, but the sum is right again: 200 above and
        // 100 below with a share of 64 give 51200 - 6400 = 44800, and so 175.
        var left = ((above << 8) + (below - above) * down) >> 8;
        var beside = Vector128.Shuffle(left.AsUInt64(), Vector128.Create(1UL, 0)).AsUInt16();
        var mixed = ((left << 8) + (beside - left) * right) >> 8;
        return Vector128.Narrow(mixed, mixed).AsUInt32().ToScalar();
    }

    static void RoundOff(uint* from, uint* line, int left, int count, SKRect cut, float radius, float fromEdge)
    {
        radius = Math.Min(radius, Math.Min(cut.Width, cut.Height) / 2);
        for (int i = 0; i < count; i++)
        {
            float fromSide = Math.Min(left + i + 0.5f - cut.Left, cut.Right - left - i - 0.5f);
            // Distance past the corner's arc, negative inside it. With radius 8, a pixel 2.5 from
            // both edges is 7.78 from the arc's centre, so beyond is -0.22 and the factor 184.
            float beyond = Vector2.Max(new Vector2(radius - fromSide, radius - fromEdge), Vector2.Zero).Length() - radius;
            line[i] = Times(from[i], (uint)(256 * Math.Clamp(0.5f - beyond, 0, 1)));
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Blend(uint* from, uint* to, int count, uint strength)
    {
        int i = 0;
        for (; i <= count - Vector<uint>.Count; i += Vector<uint>.Count)
        {
            var front = Vector.Load(from + i);
            if (front == Vector<uint>.Zero) continue;
            if (strength < 256) front = Times(front, new(strength));
            (front + Times(Vector.Load(to + i), new Vector<uint>(256) - (front >> 24))).Store(to + i);
        }
        for (; i < count; i++)
        {
            uint front = Times(from[i], strength);
            // No byte can spill into the next, as long as no colour in front exceeds its alpha.
            // Alpha 255 leaves a factor of 1, which takes whatever lay below to 0.
            to[i] = front + Times(to[i], 256 - (front >> 24));
        }
    }

    /// <summary>Each of the four bytes times a factor out of 256.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static uint Times(uint pixel, uint factor) => ((pixel & 0xFF00FF) * factor >> 8 & 0xFF00FF) | ((pixel >> 8 & 0xFF00FF) * factor & 0xFF00FF00);

    /// <summary>
    /// Works on 16-bit halves, low and high bytes apart; 255 * 256 still fits. The factor is copied
    /// into both halves.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Vector<uint> Times(Vector<uint> pixels, Vector<uint> factors)
    {
        Vector<ushort> halves = Vector.AsVectorUInt16(pixels), by = Vector.AsVectorUInt16(factors | factors << 16), low = new(255);
        return Vector.AsVectorUInt32((halves & low) * by >> 8 | Vector.AndNot((halves >> 8) * by, low));
    }
}
