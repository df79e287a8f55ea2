/*
 * Sets up five volumes in different states and opens the shelf and its dialogs over them. Several
 * dialogs take no argument and go by the shelf's current volume and level, so these are set just
 * before the window opens. LongestTitled searches the volumes again at each read.
 */
namespace Tovel.Sheet;

/// <summary>The shelf with books in every state, a volume halfway and one that is finished, and the dialogs on the way.</summary>
static class ShelfTour
{
    const int HalfRead = 13, Finished = 11;

    static EliteSystem Shelf => AppEngine.GetSystem<EliteSystem>();

    static EliteWorld_Data LongestTitled => Shelf.GetAllSubWorld()!.MaxBy(volume => TitleData.config[volume.rewardTittle].Name.Length)!;

    public static void Play(Visit visit)
    {
        visit.GoHome(60);
        visit.Do("field eliteTicket 1234", $"call volume {Finished} 222222222222 111", "call volume 12 222222222222 110", "call volume 10 222222222220 000",
            "call volume 9 222222200000 000", $"call volume {HalfRead} 222222100000 100");
        visit.Window("MagazineListDialog");
        visit.Window("HappinessSelectLevelDialog");
        visit.Window("EliteLevelUnlockDialog");
        visit.Window("EliteLevelContinueDialog");
        // Sets the start time of the volume with the longest reward title to 0 before the start
        // dialog is shown.
        LongestTitled.startTime = 0;
        visit.Window("EliteLevelStartDialog", 1.6);
        Shelf.currentWordID = LongestTitled.id;
        Shelf.currentLevelID = 12;
        visit.Window("CrossWinDialog", 2, 104);
        // Opens the level window a second time, now with the finished volume as the current one.
        Shelf.currentWordID = Finished;
        visit.Window("HappinessSelectLevelDialog", 1.2);
    }
}
