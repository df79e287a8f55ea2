/*
 * Checks which entrances stand at home and which on the events tab, when that tab is marked, and
 * whether every entrance has room and can be touched. The bodies run in another process, so
 * expected values go in as the argument. At and CheckRoom both look at the active children of a
 * place on the stage: one compares their names, the other their layout.
 */
using static Tovel.Tests.HomeScreen;

namespace Tovel.Tests;

public class EntranceTests
{
    static readonly string[] Windows =
    [
        "NewDailyChallengeDialog", "DailyChallengeWheelDialog", "FlashGame", "MagazineListDialog", "GameEntryPopup",
    ];

    /// <summary>
    /// Names come in child order, so a wrong order fails like a missing entrance. A place with
    /// nothing active gives "", as expected of the events tab up to level 36.
    /// </summary>
    static string At(string place) =>
        string.Join(' ', Stage.Find(place)!.Children.Where(entrance => entrance.Active).Select(entrance => entrance.Name));

    /// <summary>
    /// DailyTheme is at home at 37 and among the cards at 50, where guideDailyEnter is set. Elite
    /// is at home at 50 and among the cards at 120, where guideElite is set.
    /// </summary>
    [Theory]
    [InlineData(8, "", "TrophyBox Wheel", "")]
    [InlineData(24, "", "TrophyBox Wheel OneWord DailyCrossword", "")]
    [InlineData(36, "", "TrophyBox Wheel DailyCrossword OneWord DailyTheme", "")]
    [InlineData(37, "", "TrophyBox Wheel DailyCrossword DailyTheme", "OneWord Elite Race Tiles Quiz LogicPages")]
    [InlineData(50, "guideDailyEnter", "TrophyBox Wheel DailyCrossword Elite", "OneWord DailyTheme Race Tiles Quiz LogicPages")]
    [InlineData(120, "guideDailyEnter guideElite", "TrophyBox Wheel DailyCrossword Quiz", "OneWord DailyTheme Elite LogicPages")]
    public void An_entrance_stands_at_home_until_the_events_tab_is_open_and_its_guide_was_shown(
        int level, string guides, string home, string cards) => Play.Before(() => Outside.Set("ads", "fill")).Game((level, guides, home, cards), (game, expected) =>
    {
        game.Until(AdManager.HasRewardAd);
        Pretend(Windows);
        // Splitting "" must give no names, or the command would go out without a field;
        // guideNewDaily is then the one guide set.
        foreach (string guide in expected.guides.Split(' ', StringSplitOptions.RemoveEmptyEntries).Append("guideNewDaily"))
            game.Do($"field {guide} true");
        Player.ClassicLevel.Value = expected.level;
        Root.GetCurrentShowRoot()!.OnEnter();
        Assert.Equal((expected.home, expected.cards), (At("Entrances/Left"), At("Content/Modes")));
    });

    [Fact]
    public void The_events_tab_is_marked_before_the_first_look_until_all_that_is_new_has_been_tried() => Play.Game(game =>
    {
        bool Marked() => game.Shows("Tab_Events/Mark");
        // With these four tried beforehand, opening LogicPages is enough to clear the mark at
        // level 120.
        VideZozadazor.Record.SetBool("entrance_tried_DailyTheme", true);
        VideZozadazor.Record.SetBool("entrance_tried_OneWord", true);
        VideZozadazor.Record.SetBool("entrance_tried_Elite", true);
        VideZozadazor.Record.SetBool("entrance_tried_Tiles", true);
        Player.ToadyFinished.Value = true;
        game.Until(() => AppEngine.GetSystem<DailyOneWordSystem>().IsReady);
        AppEngine.GetSystem<DailyOneWordSystem>().CompleteCurLevel(AppEngine.GetSystem<DailyOneWordSystem>().curLevel!.QuestionId);
        Arrive(game, 105);
        Assert.False(Marked());

        Arrive(game, 120);
        game.Run(0.1);
        Assert.True(Marked());

        game.Tap("Tab_Events");
        game.Run(1);
        game.Tap("LogicPages");
        game.Wait("GameEntryPopup");
        game.Run(1);
        game.Key("Escape");
        game.Until(() => UIManager.isEmpty() && Machine.IsIdle());
        game.Tap("Tab_Home");
        game.Run(1);
        Assert.False(Marked());
    });

    [Fact]
    public void There_is_room_for_every_entrance_at_home_and_on_the_events_tab() => Play.Develop.Before(() => Outside.Set("ads", "fill")).Game(game =>
    {
        game.Until(AdManager.HasRewardAd);
        Arrive(game, 200);
        DataManager.PlayerData.AutoRecommendIndex.Value = 3;
        PublishRecommendation(game);
        game.PublishEvent("Summer2026");
        game.Do("call entrances");
        game.Run(0.5);
        int seen = CheckRoom("Entrances/Left") + CheckRoom("Entrances/Right");
        game.Tap("Tab_Events");
        game.Run(1);
        seen += CheckRoom("Content/Season") + CheckRoom("Content/Modes");
        // Hidden ones are counted too, so an entrance that is inactive, or stands outside the four
        // places, makes the numbers differ.
        Assert.Equal(Stage.FindAll<EntrancePlace>(hiddenToo: true).Count, seen);
    });

    static int CheckRoom(string place)
    {
        var entrances = Stage.Find(place)!.Children.Where(entrance => entrance.Active).ToList();
        foreach (var one in entrances)
        {
            one.Above<ScrollView>()?.Reveal(one, 0);
            // An active lock takes the touch in place of its entrance, so it is the lock that must
            // be reachable.
            Assert.True(Input.CanReach(one.At("Lock").Active ? one.At("Lock") : one), one.Path);
        }
        // Pairs neighbours only: A, B, C gives A with B and B with C. A single entrance gives no
        // pair.
        foreach (var (one, next) in entrances.Zip(entrances.Skip(1)))
            Assert.False(one.LayoutBox.Overlaps(next.LayoutBox), $"{one.Name} lies on {next.Name}");
        return entrances.Count;
    }
}
