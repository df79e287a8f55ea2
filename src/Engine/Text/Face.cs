/*
 * Finds a face for a letter and measures its glyphs for text layout. The game's weights load on
 * first use; a letter they lack is looked up among the machine's fonts and the answer is
 * remembered. Shape uses HarfBuzz for faces with a shaper and measures letter by letter for the
 * others. Both give advances as shares of the font size, so one result serves different sizes.
 */
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;

namespace Tovel.Engine;

/// <summary>The three weights of the game's typeface.</summary>
public enum Weight { Medium, Bold, Heavy }

/// <summary>A typeface: ours in three weights, or one of the machine's for a letter that ours lacks.</summary>
sealed class Face
{
    /// <summary>
    /// Measuring and shaping happen at this size and are divided by it: an advance of 550 becomes
    /// 0.55.
    /// </summary>
    const int Em = 1000;

    /// <summary>
    /// Of uses the weight as an index, so the enum must count up from zero without gaps. Its names
    /// are also the endings of the font files.
    /// </summary>
    static readonly Lazy<Face>[] own = [.. Enum.GetNames<Weight>().Select(weight => new Lazy<Face>(() => Load(weight)))];
    static readonly Lazy<Face[]> others = new(() =>
    [
        .. SKFontManager.Default.FontFamilies
            .OrderBy(family => !family.EndsWith("Sans"))
            .Select(family => SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold))
            .OfType<SKTypeface>().Select(face => new Face(face, null)),
    ]);
    /// <summary>
    /// Remembers failures as null, which spares another search of the machine's fonts. The weight
    /// is not in the key, as fallback faces are asked for in bold regardless.
    /// </summary>
    static readonly Dictionary<Rune, Face?> fallbacks = [];
    /// <summary>
    /// Shared by the calls of Shape, which therefore have to take turns.
    /// </summary>
    static readonly Lazy<HarfBuzzSharp.Buffer> buffer = new(() => new());

    readonly SKTypeface typeface;
    readonly SKFont measure;
    readonly Font? shaper;

    Face(SKTypeface typeface, Font? shaper)
    {
        (this.typeface, this.shaper) = (typeface, shaper);
        measure = Sized(Em);
    }

    /// <summary>As a share of the size.</summary>
    public float CapHeight => measure.Metrics.CapHeight is > 0 and var height ? height / Em : 0.7f;

    public static Face Of(Weight weight) => own[(int)weight].Value;

    /// <summary>
    /// Loads the own weights ahead of need; the machine's fonts still wait until a letter is
    /// missing.
    /// </summary>
    public static void Warm() => Array.ForEach(own, face => _ = face.Value);

    /// <summary>The face that has this letter; null when no face on the machine does.</summary>
    public static Face? With(Rune letter, Weight weight)
    {
        if (Of(weight).Has(letter)) return Of(weight);
        return fallbacks.TryGetValue(letter, out var known) ? known : fallbacks[letter] = Array.Find(others.Value, face => face.Has(letter));
    }

    public bool Has(Rune letter) => measure.ContainsGlyph(letter.Value);

    /// <summary>
    /// Without hinting and with linear metrics, widths grow in step with the size, which is what
    /// makes shares of it valid.
    /// </summary>
    public SKFont Sized(float size) => new(typeface, size) { Subpixel = true, Hinting = SKFontHinting.None, LinearMetrics = true };

    /// <summary>Gives each letter its glyph and, with kerning, its advance as a share of the size.</summary>
    public void Shape(Span<Letter> letters)
    {
        if (shaper is null)
        {
            foreach (ref var letter in letters)
            {
                (letter.Glyph, letter.Advance) = (measure.GetGlyph(letter.Rune.Value), measure.MeasureText(letter.Rune.ToString()) / Em);
            }
            return;
        }
        var run = buffer.Value;
        // Clearing also resets content type and direction, so both are set again for each run.
        run.ClearContents();
        run.ContentType = ContentType.Unicode;
        // The index goes along as the cluster, which leads each glyph back to its letter below.
        for (int i = 0; i < letters.Length; i++) run.Add(letters[i].Rune.Value, i);
        run.Direction = HarfBuzzSharp.Direction.LeftToRight;
        run.GuessSegmentProperties();
        shaper.Shape(run);
        var glyphs = run.GetGlyphInfoSpan();
        var places = run.GetGlyphPositionSpan();
        // There can be fewer glyphs than letters, as when "fi" becomes one; a letter without a
        // glyph is left untouched.
        for (int i = 0; i < glyphs.Length; i++)
        {
            ref var letter = ref letters[(int)glyphs[i].Cluster];
            (letter.Glyph, letter.Advance) = ((ushort)glyphs[i].Codepoint, places[i].XAdvance / (float)Em);
        }
    }

    static Face Load(string weight)
    {
        string? path = Directory.GetFiles(Path.Combine(Assets.Folder, "fonts"), $"*-{weight}.ttf").FirstOrDefault();
        if (path is null || SKTypeface.FromFile(path) is not { } typeface)
        {
            Log.Error($"The typeface's weight {weight} is missing or damaged.");
            // Medium must end at the system's default: falling back to itself would ask its own
            // Lazy while that is still loading.
            return weight == nameof(Weight.Medium) ? new(SKTypeface.Default, null) : Of(Weight.Medium);
        }
        using var blob = Blob.FromFile(path);
        using var face = new HarfBuzzSharp.Face(blob, 0);
        var shaper = new Font(face);
        shaper.SetScale(Em, Em);
        shaper.SetFunctionsOpenType();
        return new(typeface, shaper);
    }
}
