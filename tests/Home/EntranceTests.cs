using static Tovel.Tests.HomeScreen;

namespace Tovel.Tests;

public class EntranceTests
{
    static readonly string[] Windows =
    [
        "TurntableDialog", "NewDailyChallengeDialog", "DailyChallengeWheelDialog", "FlashGame", "MagazineListDialog", "GameEntryPopup",
    ];

    static string At(string place) =>
        string.Join(' ', Stage.Find(place)!.Children.Where(entrance => entrance.Active).Select(entrance => entrance.Name));

    [Theory]
    [InlineData(8, "", "TrophyBox Wheel", "")]
    [InlineData(24, "", "TrophyBox Wheel OneWord DailyCrossword", "")]
    [InlineData(36, "", "TrophyBox Wheel DailyCrossword OneWord DailyTheme", "")]
    [InlineData(37, "", "TrophyBox Wheel DailyCrossword DailyTheme", "OneWord Elite LogicPages")]
    [InlineData(50, "guideDailyEnter", "TrophyBox Wheel DailyCrossword Elite", "OneWord DailyTheme LogicPages")]
    [InlineData(120, "guideDailyEnter guideElite", "TrophyBox Wheel DailyCrossword", "OneWord DailyTheme Elite LogicPages")]
    public void An_entrance_stands_at_home_until_the_events_tab_is_open_and_its_guide_was_shown(int level, string guides, string home, string cards) =>
        Play.Game((level, guides, home, cards), (game, expected) =>
        {
            Pretend(Windows);
            foreach (string guide in expected.guides.Split(' ', StringSplitOptions.RemoveEmptyEntries).Append("guideNewDaily"))
                game.Do($"field {guide} true");
            Player.ClassicLevel.Value = expected.level;
            Root.GetCurrentShowRoot()!.OnEnter();
            Assert.Equal((expected.home, expected.cards), (At("Entrances/Left"), At("Modes/Content")));
        });
}
