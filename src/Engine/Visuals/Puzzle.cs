/*
 * Draws jigsaw pieces, either one by one in a plain hue or as the present parts of a whole
 * picture. Both shapes hand their settings to a drawing record, and both records take their
 * outlines from PuzzleCut.Outline, which walks clockwise round a piece and asks Knob about each
 * inner edge. Neighbours ask with the same row, column and side, and one of them flips the sign,
 * so a knob meets a matching gap. Whoever calls Outline must dispose the path.
 */
using SkiaSharp;

namespace Tovel.Engine;

/// <summary>A piece of a square picture that is cut into as many rows as columns. Its knobs fit those of its neighbours.</summary>
public class PuzzlePiece : Shape
{
    /// <summary>Its number, row by row from 0.</summary>
    public int Piece { get; set => Restyle(ref field, value); }

    /// <summary>
    /// At least 1, because Outline divides by it; at 1 all four sides are flat.
    /// </summary>
    public int Across { get; set => Restyle(ref field, value); } = 1;

    public string Hue { get; set => Restyle(ref field, value); } = "sky";

    private protected override Drawing Describe(Vector2 size) => new PieceDrawing(size, Piece, Across, Hue);

    sealed record PieceDrawing(Vector2 Size, int Piece, int Across, string Hue) : Drawing
    {
        const float Depth = 10;

        public override SKRect Draw(SKCanvas canvas, float pixelsPerUnit)
        {
            // Hue is the stem of three colour names: "sky" needs sky.light, sky.base and sky.foot.
            Colour light = Colour.Parse(Hue + ".light"), side = Colour.Parse(Hue + ".base"), foot = Colour.Parse(Hue + ".foot");
            using var shape = PuzzleCut.Outline(default, Size, Piece, Across);
            using (var paint = Paints.Of(foot))
            {
                // The foot goes first and 10 lower, so that the face leaves only its lower rim to
                // be seen. The shift is taken back by hand, as there is no Save here.
                canvas.Translate(0, Depth);
                canvas.DrawPath(shape, paint);
                canvas.Translate(0, -Depth);
            }
            using (var paint = Paints.Fade(light, side, 0, Size.Y)) canvas.DrawPath(shape, paint);
            using (var paint = Paints.Stroke(foot, 3)) canvas.DrawPath(shape, paint);

            // For a piece of 100 by 100 this is 10: the streak bends from (10, 21) to (21, 10) and
            // runs on to (25, 10).
            float bend = Math.Min(Size.X, Size.Y) * 0.1f;
            using var gloss = new SKPathBuilder();
            gloss.MoveTo(bend, 2.1f * bend);
            gloss.CubicTo(bend, 1.5f * bend, 1.5f * bend, bend, 2.1f * bend, bend);
            gloss.LineTo(2.5f * bend, bend);
            using (var path = gloss.Detach())
            using (var paint = Paints.Stroke(Colour.White.WithAlpha(0.7f), bend * 0.38f)) canvas.DrawPath(path, paint);
            // Knobs reach past Size, so the bounds come from the path, with room for the outline
            // and the foot.
            return shape.Bounds.Grown(3).Lowered(Depth);
        }
    }
}

/// <summary>A picture of which only some pieces are there. Their seams stay to be seen.</summary>
public class PuzzlePicture : Shape
{
    public Art? Art { get; set => Restyle(ref field, value); }

    public int Across { get; set => Restyle(ref field, value); } = 1;

    /// <summary>A bit for each piece that is there, the first for piece 0.</summary>
    public ulong Mask { get; set => Restyle(ref field, value); }

    private protected override Drawing? Describe(Vector2 size) => Art is null || Mask == 0 ? null : new MaskedDrawing(Art, size, Across, Mask);

    sealed record MaskedDrawing(Art Art, Vector2 Size, int Across, ulong Mask) : Drawing
    {
        public override SKRect Draw(SKCanvas canvas, float pixelsPerUnit)
        {
            var whole = new SKRect(0, 0, Size.X, Size.Y);
            // Bit n stands for piece n, so the mask reaches up to 8 by 8 pieces; a shift by 64
            // would read bit 0 again. With 3 across and a size of 300 by 300, piece 5 starts at
            // (200, 100). The list keeps one set of paths, which is walked several times and then
            // disposed.
            var pieces = Enumerable.Range(0, Across * Across).Where(piece => (Mask >> piece & 1) == 1)
                .Select(piece => PuzzleCut.Outline(new(piece % Across * Size.X / Across, piece / Across * Size.Y / Across), Size / Across, piece, Across)).ToList();
            foreach (var piece in pieces)
            {
                // Clips only narrow, so without Restore the next piece would be cut down to its
                // overlap with this one.
                canvas.Save();
                canvas.ClipPath(piece, antialias: true);
                new PictureDrawing(Art, Size, Colour.White, Fit: Fit.Cover).Draw(canvas, pixelsPerUnit);
                canvas.Restore();
            }
            // Seams wait until the pieces are painted, or a neighbour's picture would cover half
            // of them. A complete picture has none.
            if (pieces.Count < Across * Across)
            {
                using var seam = Paints.Stroke(Colour.White.WithAlpha(0.4f), 5);
                foreach (var piece in pieces) canvas.DrawPath(piece, seam);
            }
            foreach (var piece in pieces) piece.Dispose();
            return whole;
        }
    }
}

/// <summary>Where the pieces of a picture part.</summary>
static class PuzzleCut
{
    const float Neck = 0.405f, Rise = 0.08f, Radius = 0.125f;
    const int Corners = 24;

    /// <summary>From the piece's upper left corner, with y pointing down.</summary>
    public static SKPath Outline(Vector2 corner, Vector2 size, int piece, int across)
    {
        int row = piece / across, column = piece % across;
        using var path = new SKPathBuilder();
        path.MoveTo(corner.X, corner.Y);
        // Side 0 is a piece's bottom and side 1 its right. The top is therefore asked of the piece
        // above and the left of the piece before, both negated. Outer edges get 0 and stay flat.
        Side(0, 0, 1, 0, row > 0 ? -Knob(row - 1, column, 0) : 0);
        Side(1, 0, 0, 1, column < across - 1 ? Knob(row, column, 1) : 0);
        Side(1, 1, -1, 0, row < across - 1 ? Knob(row, column, 0) : 0);
        Side(0, 1, 0, -1, column > 0 ? -Knob(row, column - 1, 1) : 0);
        path.Close();
        return path.Detach();

        // Clockwise; a knob of 1 stands out, one of -1 is cut in.
        void Side(float x, float y, float dx, float dy, int knob)
        {
            // Both are shares of the piece's size: along runs from 0 to 1 down the side, away
            // points out of the piece, or into it when knob is -1.
            SKPoint At(float along, float away) => new(
                corner.X + (x + dx * along + dy * away * knob) * size.X, corner.Y + (y + dy * along - dx * away * knob) * size.Y);

            if (knob != 0)
            {
                path.LineTo(At(0.34f, 0));
                path.CubicTo(At(0.43f, 0), At(0.43f, 0.04f), At(Neck, Rise));
                // Sets the circle so that it passes through both ends of the neck: half is 0.095,
                // so middle is 0.08 + 0.081 = 0.161 and the knob's top lies 0.286 out.
                float half = 0.5f - Neck, middle = Rise + MathF.Sqrt(Radius * Radius - half * half);
                // From the near end of the neck, at about -139 degrees, the arc goes back some 261
                // degrees over the top to the far end, at 0.595. What it leaves out is the neck's
                // opening.
                float start = MathF.Atan2(Rise - middle, -half), turn = -(MathF.Tau - 2 * MathF.Asin(half / Radius));
                for (int i = 1; i <= Corners; i++)
                {
                    float angle = start + turn * i / Corners;
                    path.LineTo(At(0.5f + Radius * MathF.Cos(angle), middle + Radius * MathF.Sin(angle)));
                }
                path.CubicTo(At(0.57f, 0.04f), At(0.57f, 0), At(0.66f, 0));
            }
            path.LineTo(At(1, 0));
        }
    }

    // The same for both neighbours, and without a pattern that the eye would find.
    static int Knob(int row, int column, int side) => ((row * 73 + column * 151 + side * 37 + 11) * 2654435761u >> 13 & 1) == 0 ? -1 : 1;
}
