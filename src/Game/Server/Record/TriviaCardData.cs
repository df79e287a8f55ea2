namespace Tovel.Game;

/// <summary>The trivia cards that the player owns, and how often.</summary>
public sealed class TriviaCardData : SubCountData
{
    public TriviaCardData()
    {
    }

    public TriviaCardData(bool init)
    {
        if (init)
            idCountDic["xxx"] = 1;
    }

    public override BaseSyncHandData Clone()
    {
        var copy = new TriviaCardData();
        copy.SetCloneData(this);
        return copy;
    }
}
