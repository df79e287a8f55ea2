/*
 * Loads crosswords of three sorts and gathers the row count of each board in one list. That list
 * is compared at the end with the tables for flying letters, so a level of a new size needs a row
 * in both sheets.
 */
namespace Tovel.Tests;

/// <summary>The crosswords as the game finds them.</summary>
public class CrosswordFileTests
{
    [Fact]
    public void Days_volumes_and_events_open_with_their_pictures_and_a_row_for_their_flying_letters() => Play.Game(game =>
    {
        var calendar = AppEngine.GetSystem<NewDailySystem>();
        List<int> sizes = [];
        foreach (string day in new[] { "20210801", "20261221", "20261226", "20261227", "20361231" })
        {
            // Null stands for "no answer yet", so the wait also ends on a failed load and the
            // assertion can name the day.
            bool? loaded = null;
            calendar.LoadLevel(day, done => loaded = done);
            game.Until(() => loaded != null);
            Assert.True(loaded, day);
            var level = calendar.GetLevel(day)!;
            Assert.Equal((int.Parse(day), "COMMON"), (level.ID, level.Theme));
            sizes.Add(level.SizeRow);
        }

        int pictures = 0;
        for (int volume = 1; volume <= 27; volume++)
        {
            var level = Json.Read<CrossLevelEntity>(Catalog.Text($"Elite_{volume}_2.txt")!)!;
            bool? loaded = null;
            level.LoadOnLineImage(done => loaded = done);
            game.Until(() => loaded != null);
            Assert.True(loaded, $"The pictures of volume {volume}");
            pictures += level.Questions.Count(clue => clue.ImageSprite != null);
            sizes.Add(level.SizeRow);
        }
        // Clues are counted by the sprites present after loading, so a load that reports success
        // without bringing pictures is noticed too.
        Assert.InRange(pictures, 20, 27);
        sizes.Add(Json.Read<ClassicCrossLevel>(Catalog.Text("SummerLevel_330280.txt")!)!.SizeRow);

        // Except leaves the sizes that have no row in the sheet. Sizes that occur several times
        // count once.
        foreach (string sheet in new[] { "CrossFlyHint_Classic.asset", "CrossFlyHint_Daily.asset" })
            Assert.Empty(sizes.Except(PreLoadManager.GetPreLoadConfig<CrossFlyHint>(sheet)!.dataList.Select(row => row.Size)));
    });
}
