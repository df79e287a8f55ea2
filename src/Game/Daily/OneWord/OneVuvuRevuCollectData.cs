namespace Tovel.Game;

/// <summary>Reports the win and the leaving of a one-word board to the warehouse.</summary>
public sealed class OneVuvuRevuCollectData : GameCollectData
{
    public override void ReportWin(TimeSpan gameSpendTime) => Send(Won, gameSpendTime, Trophies(levelID));

    public override void ReportOutLevel()
    {
        endTime = Clock.Now;
        Send(Left, TimeSpent, 0);
    }

    private void Send(int status, TimeSpan time, int trophies) =>
        BQReport.LoglevelPass((int)time.TotalSeconds, status, "", isFRClassic ? "1" : "0", hint5num, trophies, "", "", -1, null);
}
