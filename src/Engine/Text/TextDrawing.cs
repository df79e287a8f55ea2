/*
 * Lays out its form with a TextBlock, cuts the letters into runs that can be painted in one go,
 * and paints them in layers. Each layer is finished for all runs before the next begins, so no rim
 * or shadow covers a neighbour's letters. Draw returns the area the text may touch, which also
 * sets the span of a sideways fade.
 */
using SkiaSharp;

namespace Tovel.Engine;

/// <summary>A text with its colours: marks at the back, then shadow and rim, then the letters.</summary>
sealed record TextDrawing(TextForm Form, Colour Top, Colour Bottom, Colour Rim, float RimWidth, float Drop, Colour Shadow, bool Sideways)
    : Drawing
{
    public override SKRect Draw(SKCanvas canvas, float pixelsPerUnit)
    {
        var block = new TextBlock(Form);
        float rim = Rim.IsClear ? 0 : RimWidth > 0 ? RimWidth : block.FontSize * 0.17f;
        var runs = Runs(block.Letters);
        var reach = default(SKRect);
        foreach (var run in runs)
        {
            var (first, last) = (run[0], run[^1]);
            var box = new SKRect(first.Left, first.Baseline - first.Size * 0.87f, last.Right, first.Baseline + first.Size * 0.21f);
            if (!first.Pen.Mark.IsClear)
            {
                canvas.Round(SKRect.Inflate(box, TextBlock.MarkMargin * block.FontSize, 0), first.Size / 3, Paints.Of(first.Pen.Mark));
            }
            // Makes room for what sticks out of the letters: at size 40 with a rim of 6, a drop of
            // 2 and a shadow, that is 7.2 + 3 + 2 + 14 = 26.2. Only half the rim counts, as a
            // stroke lies half inside its outline.
            box = box.Grown(first.Size * (first.Pen.Mark.IsClear ? 0.18f : 0.35f) + rim / 2 + Drop + (Shadow.IsClear ? 0 : 14));
            // An empty reach is replaced, not joined, or the corner at 0, 0 would count as
            // painted.
            reach = reach.IsEmpty ? box : SKRect.Union(reach, box);
        }
        foreach (var run in runs.Where(run => run[0].Picture is null))
        {
            if (!Shadow.IsClear) DrawRun(canvas, run, Math.Max(Drop, 3) + rim / 2, Paints.Soft(Shadow, 3));
            // DrawRun disposes of its paint, so each pass needs an Outline of its own.
            if (rim > 0 && Drop > 0) DrawRun(canvas, run, Drop, Outline(rim));
            if (rim > 0) DrawRun(canvas, run, 0, Outline(rim));
        }
        // Has to wait until reach covers all runs, since a sideways fade runs across the whole of
        // it.
        foreach (var run in runs) DrawFace(canvas, run, reach);
        return reach;
    }

    SKPaint Outline(float width)
    {
        var paint = Paints.Stroke(Rim, width);
        paint.Style = SKPaintStyle.StrokeAndFill;
        return paint;
    }

    void DrawFace(SKCanvas canvas, Letter[] run, SKRect whole)
    {
        var first = run[0];
        if (first.Picture is { } picture)
        {
            // A picture advances by 1.2 of its size and is drawn 1.1 wide, so 0.05 stays free on
            // either side.
            picture.Draw(canvas, SKRect.Create(first.Left + first.Size * 0.05f, first.Baseline - first.Size * 0.9f, first.Size * 1.1f, first.Size * 1.1f));
            return;
        }
        var (top, bottom) = (first.Pen.Colour.Or(Top), first.Pen.Colour.Or(Bottom));
        // Upright, each run fades over its own capitals' height, so every line shows the full
        // fade.
        var (from, to) = Sideways ? (whole.Left, whole.Right) : (first.Baseline - first.Size * 0.7f, first.Baseline);
        DrawRun(canvas, run, 0, Paints.Fade(top, bottom, from, to, Sideways));
        if (!first.Pen.Underline) return;
        canvas.Round(new(first.Left, first.Baseline + first.Size * 0.12f, run[^1].Right, first.Baseline + first.Size * 0.19f), 9, Paints.Of(bottom));
    }

    /// <summary>
    /// Takes over the paint and disposes of it. The run must have a face, so pictures may not come
    /// here.
    /// </summary>
    static void DrawRun(SKCanvas canvas, Letter[] run, float lower, SKPaint paint)
    {
        using var font = run[0].Face!.Sized(run[0].Size);
        using var builder = new SKTextBlobBuilder();
        var places = Array.ConvertAll(run, letter => new SKPoint(letter.Left, letter.Baseline));
        builder.AddPositionedRun(Array.ConvertAll(run, letter => letter.Glyph), font, places);
        using var blob = builder.Build();
        using (paint) canvas.DrawText(blob, 0, lower, paint);
    }

    /// <summary>Neighbours on one line with one pen and face; a picture is a run of its own.</summary>
    static List<Letter[]> Runs(Span<Letter> letters)
    {
        var runs = new List<Letter[]>();
        for (int from = 0, to; from < letters.Length; from = to)
        {
            var first = letters[from];
            to = from + 1;
            // Pens are records and compare by value, so equal tags written apart still join. The
            // baseline parts the lines, and line ends, having neither face nor picture, are left
            // out.
            while (to < letters.Length && first.Face is not null
                && (letters[to].Face, letters[to].Pen, letters[to].Baseline) == (first.Face, first.Pen, first.Baseline)) to++;
            if (first.Face is not null || first.Picture is not null) runs.Add(letters[from..to].ToArray());
        }
        return runs;
    }
}
