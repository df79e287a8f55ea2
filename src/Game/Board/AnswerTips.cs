namespace Tovel.Game;

/// <summary>When the pet gives an answer away.</summary>
public sealed class AnswerTips : BaseSheet<AnswerTips_Data>
{
    /// <summary>The wrong tries and the seconds for a level; without a row, numbers that nobody reaches.</summary>
    public int[] GetTargetLevelConfig(int level) =>
        dataList.Find(row => row.StartLevel <= level && level <= row.EndLevel) is { } tip ? [tip.ErrorTimes, tip.StayTime] : [9999, 99999];
}

/// <summary>For a range of levels: the wrong tries, or the seconds, on one word that bring its answer.</summary>
public sealed class AnswerTips_Data : BaseExcelData
{
    public int StartLevel;
    public int EndLevel;
    public int ErrorTimes;
    public int StayTime;
}
