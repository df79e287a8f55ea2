/*
 * Flies won item cards to their counters and a letter from the pet to its square. FlyItems handles
 * the cases that need no card, then takes a card from the pool and hands it to FlyItemsAnimation,
 * which grows it, picks the target, flies it, returns it to the pool and only then raises the
 * refresh events and the callback. HomeTarget and BoardTarget choose where a card lands.
 * ThrowLetter is separate: it saves the board before the flight and again after the square is
 * filled.
 */
namespace Tovel.Game;

// The flights of item cards and of letters.
public sealed partial class FlyRewardView
{
    private const string Card = "ItemFly.prefab";

    private static readonly Vector2 JustAbove = new(0, 0.2f);

    private static bool InHome => MainSceneDirector.Instance?.IsInHome() == true;

    /// <summary>A scale of 0 leaves the card its own size.</summary>
    public void FlyItems(InventoryType type, int number, Art? sprite, Vector2 from, Action? callback, float scale, RewardLocation rewardLocation)
    {
        // Rewards from these two places show no card, so a bee's refresh event is raised here
        // instead of after a landing.
        if (rewardLocation is RewardLocation.ActivityChainedGiftPack or RewardLocation.ActivityTileChainedGiftPack)
        {
            if (type == InventoryType.Bee)
                EventDispatcher.TriggerEvent(GlobalEvents.RefreshItems, type, number);
            return;
        }
        // A hint raises this event before its flight; in game, RefreshItems follows once the card
        // has landed.
        if (IsHint(type))
            EventDispatcher.TriggerEvent(GlobalEvents.RecoverItems, type, number);

        // The card is pooled, so its art, number, scale and position are all set before each
        // flight.
        var card = AppEngine.SObjectPoolManager.Spawn(Card, Find(Card), Node);
        card.At("BG").Get<Picture>()!.Art = sprite;
        card.At("Number").Get<Label>()!.Text = $"+{number}";
        card.SetScale(scale == 0 ? 1 : scale);
        card.WorldPosition = from;
        StartRoutine(FlyItemsAnimation(type, card, number, from, callback));
    }

    public IEnumerator FlyItemsAnimation(InventoryType type, Node items, int number, Vector2 from, Action? callback)
    {
        yield return null;
        PlaySound("flyKey.wav");
        bool bee = type == InventoryType.Bee;
        // In the tile and logic games this is false, and so neither target method is asked and the
        // card flies to the world origin.
        bool onWordBoard = !InHome && DataManager.ProcessData._GameMode is not (GameMode.TileGame or GameMode.Logic);
        if (bee && onWordBoard)
        {
            EventDispatcher.TriggerEvent(GlobalEvents.MoveBeeCountBar, true);
            yield return Wait.Seconds(0.3f);
        }

        items.WorldPosition = from;
        // A card at scale 0.8 swells to 1.2 here, then shrinks to 1 during its flight.
        yield return items.TweenScale(items.Scale * 1.5f, 0.5f).Ease(Curve.OutBack);
        // Aimed only now, when the bees' bar has slid in.
        var target = (InHome ? HomeTarget(type) : onWordBoard ? BoardTarget(type) : null) ?? Vector2.Zero;
        // Not awaited, so that the shrinking runs alongside the flight of the same length.
        items.TweenScale(1, 1);
        yield return items.TweenArc(target * Screen.UnitsPerWorld, Lift, 1).Ease(Curve.InOutCubic);
        AppEngine.SObjectPoolManager.Despawn(items);

        // The number is refreshed after landing, and the bar stays for a second more; the callback
        // waits for that too.
        if (bee)
        {
            EventDispatcher.TriggerEvent(GlobalEvents.RefreshItems, type, number);
            if (AppEngine.InGame())
            {
                yield return Wait.Seconds(1);
                EventDispatcher.TriggerEvent(GlobalEvents.MoveBeeCountBar, false);
            }
        }
        callback?.Invoke();
        if (IsHint(type) && AppEngine.InGame())
            EventDispatcher.TriggerEvent(GlobalEvents.RefreshItems, type, number);
    }

    /// <summary>The pet throws a square's letter into it.</summary>
    public void FlyVideoLetter(BaseCell cell) => StartRoutine(ThrowLetter(cell));

    /// <summary>
    /// Compares enum values, so Hint1 to Hint4 must stay in order with no other kind between them.
    /// </summary>
    private static bool IsHint(InventoryType type) => type is >= InventoryType.Hint1 and <= InventoryType.Hint4;

    private static Vector2? HomeTarget(InventoryType type)
    {
        if (type == InventoryType.Coin)
            return CoinTarget;
        if (type == InventoryType.Bee && Stage.Find<LevelPlayButton>()?.beeCountBar is { } bees)
        {
            // Put back first, because the next line reads the icon's position as the aim.
            bees.ResetToOriginalPosition();
            return bees.beeImg.WorldPosition + JustAbove;
        }
        return IsHint(type) || type == InventoryType.Bee ? LevelPlayButton.position : null;
    }

    /// <summary>
    /// A missing target node makes the whole sum null, offset included, and the caller then falls
    /// back to the origin. Coins aim at the counter without the offset.
    /// </summary>
    private static Vector2? BoardTarget(InventoryType type) => type == InventoryType.Coin ? CoinTarget : (type switch
    {
        InventoryType.Hint1 => Stage.Find<SpecificCellHint>()?.Node,
        InventoryType.Hint2 => Stage.Find<KeyboardHint>()?.Node,
        InventoryType.Hint3 => Stage.Find<MultiCellsHint>()?.Node,
        InventoryType.Hint4 => Stage.Find<SpecificWordHint>()?.Node,
        InventoryType.Bee => Stage.Find<BeeCountBar>()?.beeImg,
        _ => null,
    })?.WorldPosition + JustAbove;

    private static IEnumerator ThrowLetter(BaseCell cell)
    {
        var board = cell.CellManager;
        var pet = Stage.Find<BasePet>()?.Node ?? cell.Node;
        // Promised, saved and flushed before the first wait, so that the saved state does not hang
        // on the animation reaching its end.
        BaseCell.Promise([cell]);
        board.SaveProgress();
        Store.Flush();
        var copy = cell.Clone();
        copy.Node.Order = FlyMgr.Order;
        copy.ShowTrailEffect();
        copy.Node.WorldPosition = pet.WorldPosition;
        yield return copy.Node.TweenWorld((pet.Find("FlyMiddle") ?? pet).WorldPosition, 0.3f);
        yield return Wait.Seconds(0.3f);
        yield return copy.Node.TweenWorld(cell.Node.WorldPosition, 0.5f);
        copy.cellAnimator?.Play("flydown");
        yield return Wait.Seconds(0.5f);
        // The copy can vanish during the waits, for instance with its board; the square is then
        // left alone.
        if (copy.Gone)
            yield break;

        copy.Node.DestroyNow();
        cell.PlayCorrectAni(null);
        cell.SetFilled();
        // The answer is checked here only if no ball was triggered, and after SetFilled, so that
        // the check sees the letter.
        if (!board.CheckTriggerBall([cell], null))
            cell.CheckAnswer();
        cell.FocusToNextCell(true);
        board.SaveProgress();
    }
}
