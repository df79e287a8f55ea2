/*
 * Lays the pictures of a folder out in a grid of fixed width and saves it as a JPEG beside that
 * folder. The first picture in ordinal order sets the cell shape for the whole sheet, so a folder
 * must hold at least one picture, and others of a different shape are stretched.
 */
using SkiaSharp;

namespace Tovel.Sheet;

/// <summary>Pastes the pictures of each sub-folder on one sheet, with their names below them.</summary>
static class Paste
{
    /// <summary>Of upright pictures.</summary>
    public const int Columns = 14;

    const int SheetWidth = 3840, Gap = 16, Caption = 28;

    /// <summary>
    /// Each sub-folder writes a sheet of its own name, so they can be pasted in parallel; a missing
    /// folder gives none.
    /// </summary>
    public static void All(string folder) => Parallel.ForEach(Directory.Exists(folder) ? Directory.GetDirectories(folder) : [], One);

    public static void Write(SKImage image, string file)
    {
        using var data = image.Encode(SKEncodedImageFormat.Jpeg, 92);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, data.ToArray());
    }

    static void One(string folder)
    {
        string[] files = [.. Directory.GetFiles(folder).Order(StringComparer.Ordinal)];
        var shape = SKBitmap.DecodeBounds(files[0]);
        int columns = shape.Width > shape.Height ? Columns / 2 : Columns;
        // For upright pictures 3824 / 14 - 16 is 257 wide, and 540x960 then becomes 456 high.
        int wide = (SheetWidth - Gap) / columns - Gap, high = wide * shape.Height / shape.Width;
        // Rounds up: 15 pictures in 14 columns need 2 rows.
        int rows = (files.Length + columns - 1) / columns;
        using var sheet = SKSurface.Create(new SKImageInfo(SheetWidth, rows * (high + Caption + Gap) + Gap));
        using var typeface = SKTypeface.FromFile(Directory.GetFiles(Path.Combine(Assets.Folder, "fonts"), "*Bold*")[0]);
        using var font = new SKFont(typeface, 18);
        using var ink = new SKPaint { Color = new(0x2B, 0x3A, 0x67), IsAntialias = true };
        sheet.Canvas.Clear(SKColors.White);
        foreach (var (i, file) in files.Index())
        {
            var place = SKRect.Create(Gap + i % columns * (wide + Gap), Gap + i / columns * (high + Caption + Gap), wide, high);
            using var picture = SKImage.FromEncodedData(file);
            sheet.Canvas.DrawImage(picture, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            // Drops all up to the first space, so "03 typing" is captioned "typing"; a name
            // without a space throws.
            sheet.Canvas.DrawText(Path.GetFileNameWithoutExtension(file).Split(' ', 2)[1], place.MidX, place.Bottom + 22, SKTextAlign.Center, font, ink);
        }
        using var whole = sheet.Snapshot();
        Write(whole, folder + ".jpg");
    }
}
