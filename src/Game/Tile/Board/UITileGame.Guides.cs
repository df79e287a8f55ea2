/*
 * Leads a new player through a tile line: one walk has three equal tiles picked, another hands out
 * props and points at their buttons. TryShowGuide runs at the screen's start, after Replay has
 * built the tiles that the circles point to. Both walks clear their flag in TileGameManager only
 * once they go ahead, so until then a later start can try again.
 */
namespace Tovel.Game;

public sealed partial class UITileGame
{
    private const string GuideTemplate = "UITileGameGuideRules.prefab";
    private const float GuideRadius = 200;

    /// <summary>The first level of a line shows how to clear three; the next one brings the props, and tells what they do.</summary>
    private void TryShowGuide(int level)
    {
        // The props walk comes on whichever later level is opened while its flag is set, not just
        // on the second.
        if (TileGameManager.CanGuideRules && level == TileGameManager.BeginLevelId)
            ShowRulesGuide();
        else if (TileGameManager.CanGuideProps && level > TileGameManager.BeginLevelId)
            ShowPropsGuide();
    }

    private void ShowRulesGuide()
    {
        var top = tileGameController.showList[^1].floorDatas.FindAll(cell => cell.HasTile);
        // With no tile on the top floor the predicate never runs, so top[0] can't throw; three
        // stays empty and the walk is skipped with its flag still set.
        var three = top.FindAll(cell => cell.iconIndex == top[0].iconIndex).Take(3).ToList();
        // A board that was left in the middle may have none.
        if (three.Count < 3 || tileGameController.selectedCount > 0)
            return;
        TileGameManager.CanGuideRules = false;
        var guide = UITileGameGuide.Over(Node, GuideTemplate);
        string[] words =
        [
            "Match <color=#dd30f7>3 Tiles</color> with the <color=#dd30f7>same pattern</color>. \r\nNow tap the 1st one!",
            "Well done! Tap another one!",
            "This time, the <color=#dd30f7>3rd</color> one!",
        ];
        // The nodes are looked up now, while all three tiles lie on the board, because a pick
        // takes its tile out of showItems.
        foreach (var (cell, text) in three.Zip(words))
            guide.AddCircleGuideStep(text, showItems[PlaceOf(cell)].Node, GuideRadius, () => OnClickShowItem(cell), false, true);
        guide.AddFullScreenGuideStep("Awesome! 3 tiles are cleared! \r\nNow try <color=#dd30f7>clear the rest</color>. :-)", null);
        guide.StartGuide();
    }

    private void ShowPropsGuide()
    {
        // One of each makes three props on the Activity line, two of each make six elsewhere.
        int each = TileGameManager.TileMode == TileGameMode.Activity ? 1 : 2;
        foreach (int prop in (int[])[TilePropManager.Undo, TilePropManager.Magnet, TilePropManager.Shuffle])
            TilePropManager.Instance.AddProp(prop, each);
        TileGameManager.CanGuideProps = false;
        RefreshPropBtn();
        var guide = UITileGameGuide.Over(Node, GuideTemplate);
        guide.AddFullScreenGuideStep("Hooray! \r\nYou get <color=#dd30f7>3 free hints</color>!", null);
        guide.AddCircleGuideStep("This is <color=#dd30f7>Recall</color>. \r\nIt recalls your latest step.", backBtn.Node, GuideRadius, null, true, true);
        guide.AddCircleGuideStep("This is <color=#dd30f7>Magnet</color>. \r\nIt clears a set of tiles.", hintBtn.Node, GuideRadius, null, true, true);
        guide.AddCircleGuideStep("This is <color=#dd30f7>Shuffle</color>. \r\nIt rearranges the board.", shuffleBtn.Node, GuideRadius, null, true, true);
        guide.AddFullScreenGuideStep("That's it! \r\nRemember to <color=#dd30f7>use these items</color> when you get stuck.", null);
        guide.StartGuide();
    }
}
