namespace Tovel.Game;

/// <summary>Spaces the sheet's interstitials by levels: each of three bands of levels has its own step.</summary>
public sealed class LevelBands
{
    public enum Term { none, prophase, mid, late }

    /// <summary>The level at which an interstitial was first due but missing, and by how much that shifts the next band.</summary>
    private record struct MixedLevel(int levels, int checkRegionBegin);

    private Term interstitialTerm;
    private MixedLevel mixedLevel = new(0, -1);

    public int inLastWatchLevel { get; set; } = -1;

    public void Missed(int level)
    {
        if (mixedLevel.checkRegionBegin == -1)
            mixedLevel.checkRegionBegin = level;
    }

    /// <summary>To be asked once for each finished level.</summary>
    public bool IsDue(Ads_Data sheet, int level)
    {
        var (term, begin, step) =
            Holds(sheet.inEarlyBL, sheet.inEarlyEL) ? (Term.prophase, sheet.inEarlyBL, sheet.inEarlyCD)
            : Holds(sheet.inMidBL, sheet.inMidEL) ? (Term.mid, sheet.inMidBL, sheet.inMidCD)
            : Holds(sheet.inLateBL, sheet.inLateEL) ? (Term.late, sheet.inLateBL, sheet.inLateCD)
            : (interstitialTerm, sheet.inEarlyBL, sheet.inEarlyCD);
        bool entered = term != interstitialTerm;
        interstitialTerm = term;
        if (mixedLevel.checkRegionBegin != -1)
            mixedLevel.levels += level - mixedLevel.checkRegionBegin;

        int distance = entered ? level - begin - mixedLevel.levels : level - inLastWatchLevel;
        return (entered || distance >= 1) && (step == 0 ? distance == 0 : distance % step == 0);

        bool Holds(int first, int last) => first <= level && level <= last;
    }
}
