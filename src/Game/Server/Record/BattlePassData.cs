namespace Tovel.Game;

/// <summary>The player's way through the pass's season.</summary>
public sealed class BattlePassData : BaseSyncHandData
{
    private const string PayKey = "BP_isPay", CanGetRewardKey = "BP_isCanGetReward";

    /// <summary>The steps that are reached and not yet claimed.</summary>
    public List<string> rewardList = [];
    public List<string> ownedList = [];

    private bool? isPay, isCanGetReward;

    public bool IsPay
    {
        get => isPay ??= PrefUtil.GetBool(PayKey, false);
        set => Change(ref isPay, value);
    }

    public bool IsCanGetReward
    {
        get => isCanGetReward ??= PrefUtil.GetBool(CanGetRewardKey, false);
        set => Change(ref isCanGetReward, value);
    }

    /// <summary>The count from which the repeating box counts.</summary>
    public int BoxValue { get; set => Change(ref field, value); }

    /// <summary>When the player's season ends, in Unix seconds: a paid track that a newer season cuts short goes on in that one.</summary>
    public int SeasonEnd { get; set => Change(ref field, value); }

    public bool IsNewSeason { get; set => Change(ref field, value); }

    public int GetBoxCount { get; set => Change(ref field, value); }

    /// <summary>The paid track belongs to the account, so another account must not find it on the device.</summary>
    public static void ForgetDeviceFlags()
    {
        PrefUtil.DeleteKey(PayKey);
        PrefUtil.DeleteKey(CanGetRewardKey);
    }

    public void AddRewardID(string id) => Add(rewardList, id);

    public void AddOwend(string id) => Add(ownedList, id);

    public void RemoveRewardID(string id)
    {
        rewardList.Remove(id);
        DataChange();
    }

    /// <summary>Starts a season: what was left unclaimed is dropped.</summary>
    public void ClearRewardList()
    {
        rewardList.Clear();
        ownedList.Clear();
        Player.BattlePass.Value = 0;
        BoxValue = GetBoxCount = 0;
        IsPay = false;
    }

    public void DataChange()
    {
        StoreDeviceFlags();
        OnDataChange();
    }

    public override void SetChangeListener(Action? onChange)
    {
        base.SetChangeListener(onChange);
        StoreDeviceFlags();
    }

    public override BaseSyncHandData Clone()
    {
        var copy = (BattlePassData)MemberwiseClone();
        copy.SetChangeListener(null);
        copy.rewardList = [.. rewardList];
        copy.ownedList = [.. ownedList];
        return copy;
    }

    // Only the player's own record writes them: a cloud copy that is merely looked at must not.
    private void StoreDeviceFlags()
    {
        if (IsHeld && isPay is { } pay)
            PrefUtil.SetBool(PayKey, pay);
        if (IsHeld && isCanGetReward is { } canGet)
            PrefUtil.SetBool(CanGetRewardKey, canGet);
    }

    private void Add(List<string> steps, string id)
    {
        if (!steps.Contains(id))
            steps.Add(id);
        DataChange();
    }

    private void Change<T>(ref T member, T value)
    {
        member = value;
        DataChange();
    }
}
