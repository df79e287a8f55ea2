/*
 * Plays the lesson on logic page 1 step by step, then shows page 30 partly solved, in both sizes
 * and with the game's popups over it. Open enters a page for both parts and waits until the
 * loading window is gone, so the taps that follow find the page. The steps of the lesson build on
 * one another and must keep their order.
 */
using Zumbrile;
using Zumbrile.Guide;

namespace Tovel.Sheet;

/// <summary>The lesson on the first logic page, and the largest page in both sizes.</summary>
static class LogicTour
{
    const int Largest = 30;

    public static void Play(Visit visit)
    {
        visit.GoHome(106);
        visit.Window("GameEntryPopup");
        visit.Window("GameCantPlayPopup");

        // Set before page 1 opens, so that the lesson starts at its first step even if the guide
        // had moved on.
        GuideMgr.logicGuideStep.Value = 0;
        Open(visit, 1);
        visit.Picture("AboutLogic");
        visit.Do("tap OK");
        visit.Picture("BeginLevel");
        visit.Do("tap GotBtn", "run 0.3", "tap GotBtn");
        visit.Picture("TapOnTheCell");
        visit.Do("tap B2");
        visit.Picture("FirstAnswer", 1.5);
        visit.Do("type NORTH", "key Enter");
        visit.Picture("UseHint", 1.5);
        visit.Do("tap Hint");
        visit.Picture("UseHintFinish", 1.5);
        visit.Do("tap GotBtn");

        visit.Do("field Coin 9876543");
        Open(visit, Largest);
        for (int i = 0; i < 9; i++)
            visit.Do("tap Hint", "run 1.2");
        // WRONG is entered as a full answer, while WR is left without Enter, so the picture shows
        // a word half typed.
        visit.Do("type WRONG", "key Enter", "run 1.2", "type WR");
        visit.Picture("logic page");
        visit.Do("tap Scale");
        visit.Picture("logic page, large");
        visit.Window("GetLifePopup");
        visit.Window("GameFailedPopup");
        visit.Window("GameCompletedPopup", 2.5);
        visit.Do("tap Scale");
    }

    static void Open(Visit visit, int page)
    {
        GameMgr.EnterGame(page);
        visit.Do("run 1", "gone GameLoadingWindow 10");
    }
}
