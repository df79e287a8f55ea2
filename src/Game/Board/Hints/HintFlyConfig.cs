namespace Tovel.Game;

/// <summary>Shares a level's flying letters among its solved words.</summary>
public sealed class HintFlyConfig() : WebABConfig<HintFlyConfigData>(ServerCode.HintFlyRule)
{
    /// <summary>The share, from 0 to 1, of the seq-th solved word in a level of queCount words.</summary>
    public float GetPercent(int queCount, int seq)
    {
        // The last word has nobody left to send letters to.
        var senders = queCount - 1;
        if (senders < 1)
            return 0;
        if (data?.items?.Find(row => row.queCount == queCount) is not { } item)
            return 1f / senders;
        if (seq == senders && item.seqLast > 0)
            return item.seqLast / 100f;

        int[] firstFive = [item.seq1, item.seq2, item.seq3, item.seq4, item.seq5];
        if (seq is >= 1 and <= 5 && firstFive[seq - 1] > 0)
            return firstFive[seq - 1] / 100f;

        var given = firstFive.Append(item.seqLast).Where(share => share > 0).ToList();
        var others = senders - given.Count;
        return others < 1 ? 0 : (100f - given.Sum()) / others / 100;
    }
}

/// <summary>The shares by the number of words.</summary>
public sealed class HintFlyConfigData
{
    public List<HintFlyConfigItem>? items;
}

/// <summary>Shares in percent of the first five solved words and of the last that sends.</summary>
public sealed class HintFlyConfigItem
{
    public int queCount;
    public int seq1;
    public int seq2;
    public int seq3;
    public int seq4;
    public int seq5;
    public int seqLast;
}
