/*
 * Shows the event coin count and plays the flight of newly won coins. RefreshCount hears of
 * changed items, updates the text and notes the gain in two static properties. The flight waits
 * until the reward window closes or this component is enabled again, whichever finds the flag set
 * first; OnRewardDialogClose then plays it and clears the flag. Burst spawns the coins, and Fly
 * takes each one to the icon in a routine of its own.
 */
using Framework;

namespace Tovel.Game;

/// <summary>Counts the player's event coins. What a reward window has brought flies into it when that closes.</summary>
public sealed class SummerCoinItem : Component
{
    private const int MostCoins = 5;
    private const float FirstShrinksAt = 0.8f, Rise = 50;

    public Node? Root, BirthPlace, CoinIconTransfrom, coinPrefab;
    public Label TextCount = null!;
    public float animationDuration = 1, pauseAfterSpawn = 0.5f, delayBetweenCoins = 0.1f;
    public Vector2 spawnAreaSize = new(200, 200);

    /// <summary>Set while coins have come that have not been seen to fly.</summary>
    public static bool SummerCoinGainAnimationFlag { get; set; }

    /// <summary>
    /// Holds the latest gain only: a second one before the flight replaces the first and is not
    /// added to it.
    /// </summary>
    public static int SummerCoinGainCount { get; set; }

    public void PlayCoinGainAnimation(int coinAmount)
    {
        if (coinAmount <= 0)
            return;
        // Names the first missing reference. The routines below use these nodes without checking,
        // so they must start only from here.
        string missing = Root == null ? "Root transform"
            : BirthPlace == null ? "BirthPlace transform"
            : coinPrefab == null ? "Coin prefab"
            : CoinIconTransfrom == null ? "CoinIconTransform"
            : "";
        if (missing != "")
            Log.Warning($"SummerCoinItem: {missing} not set!");
        else
            StartRoutine(Burst(Math.Min(coinAmount, MostCoins)));
    }

    /// <summary>
    /// The text is read afresh from the saved total, so a count of zero or less still updates it
    /// but leaves no flight to play.
    /// </summary>
    public void RefreshCount(EItemType type, int count)
    {
        if (type != MarketingActivityControl.CurrentActivityCoinType)
            return;
        ShowCount();
        if (count <= 0)
            return;
        SummerCoinGainCount = count;
        SummerCoinGainAnimationFlag = true;
    }

    public void OnRewardDialogClose()
    {
        if (SummerCoinGainAnimationFlag)
            PlayCoinGainAnimation(SummerCoinGainCount);
        SummerCoinGainAnimationFlag = false;
    }

    public void SetCoinPrefab(Node prefab) => coinPrefab = prefab;

    protected override void WhenStarted()
    {
        SummerCoinGainAnimationFlag = false;
        ShowCount();
        // Heard for the component's whole life, unlike the closing callback, which is heard only
        // while enabled. Coins that come while it is hidden are therefore noted and fly later.
        EventDispatcher.AddEventListener<EItemType, int>(GlobalEvents.OnItemNumChanged, RefreshCount);
    }

    // The window comes back into view as the reward window leaves.
    protected override void WhenEnabled()
    {
        CommonRewardDialog.OnCloseCallback += OnRewardDialogClose;
        if (SummerCoinGainAnimationFlag)
            OnRewardDialogClose();
    }

    protected override void WhenDisabled() => CommonRewardDialog.OnCloseCallback -= OnRewardDialogClose;

    protected override void WhenDestroyed() => EventDispatcher.RemoveEventListener<EItemType, int>(GlobalEvents.OnItemNumChanged, RefreshCount);

    /// <summary>
    /// Taking off half the width spreads the coins around the birth place instead of to one side of
    /// it.
    /// </summary>
    private static float Around(float width) => Dice.Next((int)width) - width / 2;

    private void ShowCount() => TextCount.Text = $"{SummerTaskManager.GetSummerCoin():N0}";

    private IEnumerator Burst(int count)
    {
        var coins = new List<Node>();
        for (int i = 0; i < count; i++)
        {
            var coin = coinPrefab!.Copy(Root);
            coin.Active = true;
            coin.Offset = BirthPlace!.Offset + new Vector2(Around(spawnAreaSize.X), Around(spawnAreaSize.Y));
            coin.SetScale(0);
            coin.TweenScale(1, 0.2f).Ease(Curve.OutBack);
            coins.Add(coin);
            yield return Wait.Seconds(0.05f);
        }
        yield return Wait.Seconds(pauseAfterSpawn);
        foreach (var (i, coin) in coins.Index())
        {
            // With a duration of 1, the first coin flies for 1 second and the fifth for 1 / 2.2,
            // about 0.45. The flights overlap, as this loop waits only for the delay between
            // starts.
            StartRoutine(Fly(coin, animationDuration / (1 + 0.3f * i), i == 0));
            yield return Wait.Seconds(delayBetweenCoins);
        }
    }

    // Later coins are faster.
    private IEnumerator Fly(Node coin, float seconds, bool sounds)
    {
        if (sounds)
            PlaySound("Tile_Coin_Fly.mp3");
        var to = CoinIconTransfrom!.Offset;
        coin.TweenTurn(720, seconds).Ease(Curve.InQuad);
        // For a flight of 1 second the shrinking starts at 0.8 and lasts 0.2, so the coin vanishes
        // just as it arrives.
        coin.TweenScale(0, (1 - FirstShrinksAt) * seconds).Ease(Curve.InQuad).Delay(FirstShrinksAt * seconds);
        // The first 30% of the time leads to a point 50 above the middle of the way, the other 70%
        // on to the icon.
        coin.TweenOffset((coin.Offset + to) / 2 + new Vector2(0, Rise), 0.3f * seconds).Ease(Curve.OutQuad);
        yield return Wait.Seconds(0.3f * seconds);
        coin.TweenOffset(to, 0.7f * seconds).Ease(Curve.InQuint);
        yield return Wait.Seconds(0.7f * seconds);
        coin.Destroy();
        PlaySound("Tile_Coin_Fly.mp3");
    }
}
