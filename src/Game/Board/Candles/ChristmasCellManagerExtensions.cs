namespace Tovel.Game;

/// <summary>Lays an event's items on the squares of a board.</summary>
public static class ChristmasCellManagerExtensions
{
    private const int ItemsALevel = 3;
    private const float FirstAfter = 0.2f, FlightSeconds = 0.4f, GlowSeconds = 0.5f, NextAfter = 0.2f;

    /// <summary>Chooses the squares, notes them in the saved board, and calls back when the last item lies there.</summary>
    public static void FlyChristmasFly(this BaseCellManager board, Action callback)
    {
        var cells = board.GetTargetCells(ItemsALevel);
        foreach (var key in cells.Select(cell => cell.PlaceKey))
        {
            if (board.GameManager.EventItems?.TryAdd(key, false) == false)
                Log.Error($"The {key} has bee added");
        }
        board.GameManager.SaveLocal();
        board.StartRoutine(board.FlyChristmasAnimation(cells, callback));
    }

    /// <summary>Open squares; those that are in view come first.</summary>
    public static List<BaseCell> GetTargetCells(this BaseCellManager board, int flyCount)
    {
        var view = board.scrollViewport.LayoutBox;
        var open = board.GetNotCompleteWord().SelectMany(word => word.GetNotFillCells()).Distinct()
            .OrderBy(_ => BoardShortcuts.Chance.Next()).OrderByDescending(cell => board.IsFullyVisibleFrom(cell.Node, view)).Take(flyCount).ToList();
        Log.Info($"FlyCells.Count = {open.Count}");
        return open;
    }

    private static IEnumerator FlyChristmasAnimation(this BaseCellManager board, List<BaseCell> cells, Action callback)
    {
        yield return Wait.Seconds(FirstAfter);
        foreach (var cell in cells)
        {
            board.StartRoutine(Fly(board, cell));
            yield return Wait.Seconds(NextAfter);
        }
        // A square that was filled before its item arrived would keep it for ever.
        yield return Wait.Until(() => cells.TrueForAll(cell => cell.HasChristmas));
        callback();
    }

    private static IEnumerator Fly(BaseCellManager board, BaseCell cell)
    {
        var item = Template.Find("AnniversaryCandle.prefab")!.Make(board.Node);
        PlaySound("candyAppear.wav");
        yield return item.TweenLayout(cell.TouchBox.Middle, FlightSeconds);
        PlaySound("extra_collect.wav");
        item.At("Ani/StarCircleLight_UIParticle").Active = true;
        yield return Wait.Seconds(GlowSeconds);
        item.At("Ani/Candle").Active = false;
        cell.SetChristmas(true);
        yield return Wait.Seconds(GlowSeconds);
        item.Destroy();
    }
}
