namespace Tovel.Game;

/// <summary>Reports the start, win and leaving of a crossword.</summary>
public class ClassicCrossGameCollectData : GameCollectData
{
    /// <summary>What the level is called in the reports: a day, or a number.</summary>
    public string levelSeq = "";

    /// <summary>"1" for a level that was opened with coins, else "0"; empty where levels are never sold.</summary>
    public string isPay = "";

    public override void Init(BaseGameManager gameManager)
    {
        GameManager = gameManager;
        startTime = Clock.Now;
        WrongTimesForTip = 0;
        Log.Guard(() => Send(Started, 0, 0));
    }

    public override void ReportWin(TimeSpan gameSpendTime) => Send(Won, (int)gameSpendTime.TotalSeconds, Trophies(levelID));

    public override void ReportOutLevel()
    {
        endTime = Clock.Now;
        Send(Left, (int)TimeSpent.TotalSeconds, 0);
    }

    private void Send(int status, int seconds, int trophies)
    {
        SendLevelRow(status, seconds, levelSeq, isPay: isPay);
        SendWarehouseRow(status, seconds, trophies, -1, kValue: 0);
    }
}
