/*
 * Decides whether to offer bees for a video before play, and pays them out. Enter starts Offer,
 * which waits for a free screen and calls ShowDialog or NotShowDialog; the closed window comes
 * back through OnDialogClosed, which rewards or cancels. Each path on a living board must end in
 * one OnCompleted, or the level stops before play. With HintSwitch false, as here, no window opens
 * and the state passes straight through.
 */
using System.Numerics;
using static Tovel.Game.BoardShortcuts;

namespace Tovel.Game;

/// <summary>May offer bees for a video before a fresh level.</summary>
public class BasePreVideoState : BaseFSMState
{
    public enum VideoAction
    {
        none = 0,
        hint = 1,
        wheel = 2,
    }

    private const int disallowHours = 12;

    private static FloatPrefData? lastRefusal;

    protected InventoryInfo reward = new(InventoryType.Coin, 0);
    protected Beeprops_Data? config;
    protected int classicLevel;
    protected VideoAction videoAction;
    protected int wheelIndex;

    /// <summary>When, in Unix seconds, a paying player last asked not to be offered this.</summary>
    public static FloatPrefData disallowTime => lastRefusal ??= new("PreVideoDisallowTime", 0);

    protected virtual GameMode GameMode => GameMode.Classic;
    protected virtual AdManager.RewardVideoCallPlace CallPlace => AdManager.RewardVideoCallPlace.ClassicPre;
    /// <summary>
    /// Zero when the sheet is missing or empty.
    /// </summary>
    protected virtual int RewardCount => config?.ClassicBeeReward ?? 0;
    protected virtual string ChanceType => "ClassicBeforeGameVideo";
    /// <summary>
    /// A mode turns the offer on by overriding this; GetVideoReward then yields bees instead of
    /// nothing.
    /// </summary>
    protected virtual bool HintSwitch => false;
    protected virtual bool WheelSwitch => false;

    public override void Enter()
    {
        // Read before DealEnter, so that an override can already use the level and the
        // configuration.
        classicLevel = Player.ClassicLevel.Value;
        config = PreLoadManager.GetPreLoadConfig<Beeprops>("Beeprops_Config.asset")?.dataList.FirstOrDefault();
        base.Enter();
        if (!DealEnter())
            StartCoroutine(Offer());
    }

    /// <summary>True when the mode has handled the entry itself.</summary>
    protected virtual bool DealEnter() => false;

    protected bool CanShowVideo()
    {
        // A float holds present Unix time in steps of 128 seconds, which matters little against
        // twelve hours, or 43200 seconds. The default refusal time of 0 lies far enough back to
        // allow the offer.
        float now = (float)(Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds;
        return !Const.AutoPlay
            && now - disallowTime.Value >= disallowHours * 3600
            && AdManager.CanShowRewardVideo(AdManager.RewardVideoCallPlace.ClassicPre);
    }

    protected void GetVideoReward(int count)
    {
        reward = HintSwitch ? new(InventoryType.Bee, count) : new(InventoryType.Coin, 0);
        videoAction = HintSwitch ? VideoAction.hint : VideoAction.none;
    }

    protected virtual void ShowDialog()
    {
        GetVideoReward(RewardCount);
        // Anything but hint means there is nothing to give, so the state completes without a
        // window.
        if (videoAction != VideoAction.hint)
        {
            NotShowDialog();
            return;
        }
        // A paying player gets another window and needs no video ready at CallPlace.
        bool pays = Player.PlayerPay.Value >= 1;
        if (!pays && !AdManager.CanShowRewardVideo(CallPlace))
        {
            ADAnalyze.ADBtnShow(CallPlace.ToString(), "fail");
            NotShowDialog();
            return;
        }
        string window = pays ? "ClassicPreVideoDialog_Paied.prefab" : "ClassicPreVideoDialog.prefab";
        UIManager.OpenUIAsync(window, OpenType.Over, OnDialogClosed, null, null, reward, CallPlace);
        LogChance("1", ChanceType);
        // UiType affects just this report, not whether the window opens.
        if (config?.UiType == 1)
            ADAnalyze.ADBtnShow(CallPlace.ToString(), "success");
    }

    protected virtual void NotShowDialog() => OnCompleted();

    protected virtual void OnDialogClosed(UIWindowBase? window)
    {
        // The window can outlive the board. Then nothing is paid or completed, and the case is
        // only reported.
        if (!GameManager.Exists())
        {
            ReportLateAnswer();
            return;
        }
        MainSceneDirector.Instance?.GetVisibleRoot()?._imageMask.Hide();
        // For a missing window or one of another kind this is null: neither reward nor cancel
        // runs, but the state still completes.
        var offer = window as IPreLevelOffer;
        if (offer is { VideoReward: true })
            OnVideoComplete(coin: false);
        else if (offer is { CoinReward: true })
            OnVideoComplete(coin: true);
        else if (offer != null)
            OnVideoCancel();
        // FlyBees completes the state itself, so the two branches must stay exclusive, or the
        // machine would be moved on twice.
        if (offer is { VideoReward: true, IsWheel: false } && reward.type == InventoryType.Bee)
            Load<Art>("Gift_Bee.png", FlyBees);
        else
            OnCompleted();
    }

    protected virtual void OnVideoComplete(bool coin)
    {
        if (reward.type == InventoryType.Ball)
        {
            GameManager.BallHintCount = reward.count;
        }
        else if (reward.type == InventoryType.Bee)
        {
            GameManager.ExtraBeeCount = reward.count;
            // The bees are booked before they fly, so they don't depend on the flight reaching its
            // end.
            DataManager.Inventory.RewardInventory("", InventoryType.Bee, reward.count, RewardLocation.ClassicBeeVideo);
            Store.Flush();
        }
    }

    protected virtual void OnVideoCancel()
    {
    }

    protected void LogChance(string status, string chanceType) =>
        GameAnalyze.LogChanceType(reward.type.ToString(), reward.count, status, chanceType, GameMode.ToString());

    private bool IsOfferDue => GameManager.IsStartPlay() && CanShowVideo();

    private static bool IsScreenFree() => UIManager.isEmpty() && !AdManager.IsAdRunning;

    /// <summary>The offer never opens over another window or under an ad: it waits for its turn.</summary>
    private IEnumerator Offer()
    {
        // Without HintSwitch no window will open, so there is nothing to wait for.
        if (IsOfferDue && HintSwitch && !IsScreenFree())
            yield return Wait.Until(IsScreenFree);
        // Asked again because the wait may have been long: the video may no longer be ready.
        if (IsOfferDue)
            ShowDialog();
        else
            NotShowDialog();
    }

    private static string Whereabouts =>
        $"BasePreVideoState.OnDialogClosed scene=={MainSceneDirector.Instance?.currentUI},level=={Player.ClassicLevel.Value}";

    private static void ReportLateAnswer() => CrashReporter.LogException(new InvalidOperationException(Whereabouts));

    /// <summary>The boosters begin while the bees still fly to their counter; that state lifts the ban on taps when they are done.</summary>
    private void FlyBees(Art? bee)
    {
        CrashReporter.Log(Whereabouts);
        GameManager.BanClick(true);
        FlyRewardView.instance?.FlyItems(reward.type, reward.count, bee, Vector2.Zero, () =>
        {
            PlaySound("flyKey.wav");
            // The flight can end after the player has left the board.
            if (!GameManager.Exists())
                ReportLateAnswer();
        }, 1.5f, RewardLocation.unknown);
        OnCompleted();
    }
}
