/*
 * Finds letters that are too small or too pale by painting the screen twice, with the labels and
 * with their alpha at 0. A pixel that differs between the two paintings is ink, and the second
 * painting gives the ground behind it. Each label is judged by its worst letter, and each letter
 * by its strongest pixel.
 */
using SkiaSharp;

namespace Tovel.Sheet;

/// <summary>Measures the texts in front on the painted screen: their size, and each letter's contrast with its rim or its ground.</summary>
static class Legibility
{
    /// <summary>
    /// The size is compared after rounding, so 27.6 passes and 27.4 is a fault; the contrast is
    /// compared unrounded.
    /// </summary>
    const float LeastSize = 28, LeastContrast = 4.5f;

    /// <summary>
    /// Light for each byte of an sRGB channel, from 0 for 0 to 1 for 255, worked out once because
    /// it is looked up for every pixel.
    /// </summary>
    static readonly float[] Linear = [.. Enumerable.Range(0, 256).Select(value => value / 255f)
        .Select(share => share <= 0.04045f ? share / 12.92f : MathF.Pow((share + 0.055f) / 1.055f, 2.4f))];

    public static List<(Label Label, string Fault)> Faults()
    {
        Screen.Resize(Screen.Width, Screen.Height);
        // With a window open only its labels are judged; without one, those of the whole stage.
        var front = (UIManager.GetTopUI() ?? Stage.Find<UIWindowBase>())?.Node;
        var labels = (front?.AllBelow<Label>(hiddenToo: false) ?? Stage.FindAll<Label>()).FindAll(label => label.Enabled && IsMeantToBeRead(label.Node));
        using var written = Paint();
        labels.ForEach(label => label.Node.Alpha = 0);
        using var blank = Paint();
        // Setting 1 restores the former state, because IsMeantToBeRead has let through only labels
        // whose alpha was exactly 1.
        labels.ForEach(label => label.Node.Alpha = 1);

        List<(Label, string)> faults = [];
        foreach (var label in labels)
        {
            var letters = Enumerable.Range(0, label.PlainText.Length).Where(index => char.IsLetterOrDigit(label.PlainText[index]));
            // Min passes over null letters and is null if none is left, so a label without a
            // measurable letter is not checked for size either.
            if (letters.Min(index => Contrast(label, index, written, blank)) is not { } contrast) continue;
            float size = label.ShownSize * Math.Abs(label.Node.TotalScale.X);
            if (MathF.Round(size) < LeastSize) faults.Add((label, $"is only {size:0} high"));
            if (contrast < LeastContrast) faults.Add((label, $"has a contrast of {contrast:0.0#}"));
        }
        return faults;
    }

    /// <summary>What is fading or switched off may be pale.</summary>
    static bool IsMeantToBeRead(Node? node) =>
        node is null || (node.Alpha == 1 && node.Get<Button>() is not { Interactive: false } && IsMeantToBeRead(node.Parent));

    static SKBitmap Paint()
    {
        using var image = Painter.Snapshot();
        return SKBitmap.FromImage(image);
    }

    /// <summary>Null for a letter that is hidden, or cut by an edge.</summary>
    static float? Contrast(Label label, int index, SKBitmap written, SKBitmap blank)
    {
        var box = label.CharacterBox(index);
        var from = Screen.ToPixel(label.Node.ToLayout(new(box.Left, box.Top)));
        var to = Screen.ToPixel(label.Node.ToLayout(new(box.Right, box.Bottom)));
        // A letter that crosses the edge of the screen would be read outside the bitmap.
        if (from.X < 0 || from.Y < 0 || to.X >= written.Width || to.Y >= written.Height || IsCut(label.Node)) return null;
        float best = 0, lightest = 0, darkest = 1;
        for (int y = (int)from.Y; y < to.Y; y++)
        {
            for (int x = (int)from.X; x < to.X; x++)
            {
                // The strongest pixel counts because the smoothed edges of a letter blend into the
                // ground and would make it seem paler.
                float ink = Luminance(written, x, y), ground = Luminance(blank, x, y);
                if (ink != ground) (best, lightest, darkest) = (Math.Max(best, Ratio(ink, ground)), Math.Max(lightest, ink), Math.Min(darkest, ink));
            }
        }
        // A ratio is at least 1, so 0 means that no pixel differed. With a rim or changing hue the
        // letter may also stand out against its own ink: 0.9 beside 0.1 gives 0.95 / 0.15, about
        // 6.3.
        return best == 0 ? null : label.FollowsHue || !label.Rim.IsClear ? Math.Max(best, Ratio(lightest, darkest)) : best;
    }

    /// <summary>
    /// Compares the label's whole box, not one letter, with every clipping ancestor, by height
    /// alone; layout heights grow upwards.
    /// </summary>
    static bool IsCut(Node node)
    {
        for (var above = node.Parent; above is not null; above = above.Parent)
        {
            if (above.Clips && (node.LayoutBox.Top > above.LayoutBox.Top || node.LayoutBox.Bottom < above.LayoutBox.Bottom)) return true;
        }
        return false;
    }

    static float Luminance(SKBitmap picture, int x, int y)
    {
        var pixel = picture.GetPixel(x, y);
        return 0.2126f * Linear[pixel.Red] + 0.7152f * Linear[pixel.Green] + 0.0722f * Linear[pixel.Blue];
    }

    /// <summary>
    /// Runs from 1 for equal light to 21 for white on black, whichever comes first.
    /// </summary>
    static float Ratio(float one, float other) => (Math.Max(one, other) + 0.05f) / (Math.Min(one, other) + 0.05f);
}
