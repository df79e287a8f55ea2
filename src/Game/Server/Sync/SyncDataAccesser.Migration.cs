/*
 * Carries data from old store entries into the synced fields and keeps the version history. Init
 * first moves the old Bag items, then fills cup and reward level from older counters; that second
 * step runs again after each adopted server copy. CheckUpgrade works separately, comparing the
 * stored app version with the running one.
 */
namespace Tovel.Game;

// What older versions of the game stored in other places, and the history of the versions that the player has run.
public sealed partial class SyncDataAccesser
{
    /// <summary>The app's version at the last start.</summary>
    public StringPrefData AppVersion { get; } = new("sync_app_version", "");

    /// <summary>-1, 0 or 1, number by number; "4.7" is lower than "4.7.0".</summary>
    public static int CompareVer(string? ver1, string? ver2)
    {
        static int[] Numbers(string? version) =>
            string.IsNullOrEmpty(version) ? [] : Array.ConvertAll(version.Split('.'), piece => int.TryParse(piece, out var n) ? n : 0);

        // Compares numbers, not text, so "4.10" is above "4.9". Missing text gives no numbers and
        // ranks lowest.
        return Math.Sign(Numbers(ver1).AsSpan().SequenceCompareTo(Numbers(ver2)));
    }

    public void CheckUpgrade()
    {
        var current = PlatformUtil.GetVersionName();
        var old = AppVersion.Value;
        if (old == current)
            return;
        // Stored before the steps below, so they run once per change of version.
        AppVersion.Value = current;
        if (string.IsNullOrEmpty(old))
        {
            AppVersionQueue.Value = current;
            return;
        }

        if (string.IsNullOrEmpty(AppVersionQueue.Value))
            AppVersionQueue.Value = old;
        // From 4.2.0 to 4.3.0 with an empty queue, the result is "4.2.0|4.3.0". Entire entries are
        // compared, so "4.3" is not taken for "4.3.0".
        if (!AppVersionQueue.Value.Split('|').Contains(current))
            AppVersionQueue.Value += "|" + current;
        OnUserUpgrade(old);
    }

    private void OnUserUpgrade(string oldVer)
    {
        // CompareVer reads junk as 0, which would rank low, so three real numbers are required
        // first: "4.2.8" passes, "4.2" and "4.2.9" do not.
        var pieces = oldVer.Split('.');
        if (pieces.Length >= 3 && pieces.Take(3).All(piece => int.TryParse(piece, out _)) && CompareVer(oldVer, "4.2.9") < 0)
            ClassicUpgradeWordAB.Value = "A";
    }

    private void MoveOldData()
    {
        MoveOld<Bag.Coin>(old => Coin.InitValue(old.Count));
        MoveOldHint<Bag.Hint1>(Hint1, Hint1Unlock);
        MoveOldHint<Bag.Hint2>(Hint2, Hint2Unlock);
        MoveOldHint<Bag.Hint3>(Hint3, Hint3Unlock);
        MoveOldHint<Bag.Hint4>(Hint4, Hint4Unlock);
        MoveOld<Bag.PetItem>(old =>
            Pets.InitValue(new PetData { currentPetId = old.currentPetId, petItems = old.petItems, hasNewPet = old.hasNewPet }));
        MoveOld<Bag.KnowledgeCardItem>(MoveOldCards);
    }

    /// <summary>
    /// Must follow an adoption, which replaces the record and with it anything set here earlier.
    /// </summary>
    private void MoveOldDataNeedDoubleCheckWhenPullFromWeb()
    {
        if (Cup.Value < 1 && fansNumber.Value > 0)
            Cup.Value = RewardCup.Value = fansNumber.Value;
        if (RewardLevel.Value < 1)
            RewardLevel.Value = ClassicLevel.Value - 1;
    }

    private static void MoveOld<T>(Action<T> move) where T : Bag.BaseItem
    {
        // The key is the full type name, so renaming or moving a Bag class makes its old data
        // unfindable.
        var key = typeof(T).FullName!;
        if (!PrefUtil.HasKey(key))
            return;
        if (PrefUtil.GetObject<T?>(key, null) is { } old)
            move(old);
        // Deleted only after the move, so a move that throws is tried again.
        PrefUtil.DeleteKey(key);
    }

    private static void MoveOldHint<T>(IntSyncField count, BoolSyncField unlocked) where T : Bag.BaseHint => MoveOld<T>(old =>
    {
        count.InitValue(old.Count);
        unlocked.InitValue(old.IsUnlocked);
    });

    private static void MoveOldCards(Bag.KnowledgeCardItem old)
    {
        var cards = DataManager.PlayerData.KnowledgeCards;
        // The level is the card's place in the old collection, counted from 1.
        cards.Value.allCards.AddRange(old.LocalKnowledgeCards.Values.Select((card, index) => new KnowledgeCard
        {
            level = index + 1,
            cardID = card.cardID,
            count = card.count,
            creatTime = card.creatTime,
            praise = card.Praise_points,
            isNew = card.isNew,
            isClickHeart = card.isClickHeart,
            needSync = true,
        }));
        cards.ResetLastValue();
        cards.Save();
    }
}
