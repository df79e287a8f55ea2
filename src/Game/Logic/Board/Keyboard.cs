using Place = Tovel.Game.AdManager.RewardVideoCallPlace;

namespace Zumbrile;

/// <summary>The keys of the logic page, and its hint with three ways to pay: free on the first page, a video, or coins.</summary>
public sealed class Keyboard : Component
{
    private const float SecondLookSeconds = 5;

    public Button Hint = null!;

    /// <summary>The badges of the hint: a film, or coins with their number.</summary>
    public Node Ads = null!, Coin = null!;

    public Label CoinCount = null!;

    public Dictionary<KeyBoard, KeyboardOneKey> keyDic { get; } = [];

    public void Init()
    {
        foreach (var key in Node.AllBelow<KeyboardOneKey>())
            keyDic.Add(key.key, key);
        CoinCount.Text = $"{GameMgr.GetHintCoin()}";
        CheckADs();
        EventDispatcher.AddEventListener<KeyBoard>(GlobalEvents.OnKeyboardOneKeyClick, KeyInput);
    }

    /// <summary>Presses a key from the real keyboard. While the keys still slide in, no finger could, but the player types already.</summary>
    public bool Strike(KeyBoard wanted, bool free)
    {
        var key = keyDic[wanted];
        if (!free && !Input.CanReach(key.Node))
            return false;
        Input.Focused = null;
        key.Dip();
        key.Click();
        return true;
    }

    /// <summary>Finds out how the next hint is paid.</summary>
    public void CheckADs()
    {
        bool free = Player.LogicCurLevel.Value == 1, video = !free && ZumbrileADMgr.CanShowRewardAD(Place.LogicPuzzleIngameRewardVedio);
        Ads.Active = video;
        Coin.Active = !free && !video;
        Hint.Click.Clear();
        Hint.Click.Add(free ? OnFreeHintClick : video ? OnAdHintClick : OnCoinHintClick);
    }

    public void OnFreeHintClick()
    {
        if (CanTakeHint())
            TakeHint();
    }

    public void OnAdHintClick()
    {
        if (!CanTakeHint())
            return;
        AdManager.ShowRewardVideo(Place.LogicPuzzleIngameRewardVedio, () =>
        {
            ZumbrileADMgr.LogicPuzzleIngameRewardCount.Value++;
            TakeHint();
        }, CheckADsAfter);
    }

    public void OnCoinHintClick()
    {
        if (!CanTakeHint())
            return;
        CheckADs();
        GameMgr.Buy(GameMgr.GetHintCoin(), BQConsumeLocation.Logicpuzzle_bulb, TakeHint);
    }

    protected override void WhenDestroyed() => EventDispatcher.RemoveEventListener<KeyBoard>(GlobalEvents.OnKeyboardOneKeyClick, KeyInput);

    private static bool CanTakeHint() => GameMgr.currentLevelWrapper != null && !GameMgr.GameWin() && !Board.BlockHint;

    private static void TakeHint() => EventDispatcher.TriggerEvent(GlobalEvents.OnZumbrileHintUsed);

    private static void KeyInput(KeyBoard key) => PlaySound("game_keyboard_sound_letter.wav");

    // Another video may have loaded a little later. The keys may be hidden by then, the hint is not.
    private void CheckADsAfter()
    {
        if (Gone)
            return;
        CheckADs();
        Tovel.Game.Timer.Schedule(Hint, SecondLookSeconds, CheckADs);
    }
}
