namespace Tovel.Game;

/// <summary>How many letters of a solved word fly to other words; only the first row counts.</summary>
public sealed class FlyLetter : BaseSheet<FlyLetter_Data>
{
    /// <summary>The letters that fly from a word of so many cells while that share of the words is unsolved.</summary>
    public static int CountFor(string ranges, string percentages, float unsolvedShare, int cells)
    {
        foreach (var (range, percentage) in ranges.Split(';').Zip(percentages.Split(';')))
        {
            var bounds = Array.ConvertAll(range.Split(','), float.Parse);
            if (unsolvedShare < bounds.Min() || unsolvedShare >= bounds.Max())
                continue;
            var percent = int.Parse(percentage);
            return percent == 0 ? 0 : Math.Max(1, (cells * percent + 50) / 100);
        }
        return 0;
    }
}

/// <summary>Ranges of the unsolved share ("0,0.5;0.5,1"), each with the percentage of letters that fly ("20;30").</summary>
public sealed class FlyLetter_Data : BaseExcelData
{
    public string problemVacancyrate = "";
    public string flyLetterpercentage = "";
    public int hintPriorityDistribution;
    public int rainbowDistribution;
    public int Theme1Distribution;
    public string DailyproblemVacancyrate = "";
    public string DailyflyLetterpercentage = "";
    public int DailyhintPriorityDistribution;
}
