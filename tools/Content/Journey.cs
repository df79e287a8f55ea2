/*
 * Lays the levels out in order over the chapters of each world and turns the result into the files
 * of a pack. Files makes one pass over the worlds, in which a running chapter number ties together
 * level ids, packages and chest rows, and then adds an open-ended world behind the last. Text and
 * HardLevels go the other way and read such files back, for Level and OrdinaryDay among others.
 */
using System.Text;
using System.Text.Json;
using Tovel.Engine;

namespace Tovel.Content;

/// <summary>Writes worlds, chapters, chests and titles from the one list of worlds, so that they can't disagree.</summary>
public static class Journey
{
    public const int LevelsInChapter = 5;
    /// <summary>The chapter after which the way leads home for the first time, long before a world ends.</summary>
    public const int FirstWayHome = 2;
    public const string WorldsFile = "WorldAndroidA.txt";
    public const string HardLevelsFile = "AndroidHardLevel.txt";
    public const string ChestsFile = "SubwordRewardTable_Table.csv";
    public const string TitlesFile = "BigWorldReward_Sheet1.csv";

    const int FirstChapterReward = 2001, ChapterRewards = 12;
    const int FirstWorldReward = 2101, WorldRewards = 4;
    const int FiveCardPieces = 504;
    const int OpenEnded = -1;
    const string BoardMusic = "common_gm.mp3";

    /// <summary>
    /// As an iterator it does nothing until its result is enumerated. There must be five levels for
    /// each chapter of all worlds, or GetRange throws.
    /// </summary>
    public static IEnumerable<(string Name, byte[] Bytes)> Files(List<WorldLine> worlds, List<Level> levels)
    {
        var chests = new StringBuilder("ID,LevelIndex,RewardId,TreasureType,NextLevelType\n");
        List<object> entries = [];
        int chapter = 0, smallChests = 0;
        foreach (var world in worlds)
        {
            List<object> chapters = [];
            while (chapters.Count < world.Chapters)
            {
                // The chapter counts from 0 before the increment and from 1 after it: the second
                // chapter takes the levels at indexes 5 to 9 and gets the ID 2.
                int[] ids = [.. levels.GetRange(chapter++ * LevelsInChapter, LevelsInChapter).Select(level => level.ID)];
                var package = new
                {
                    ID = chapter,
                    CardID = $"{chapter}",
                    CardPieceMode = FiveCardPieces,
                    LevelIDs = ids[..^1],
                    CardLevelID = ids[^1],
                };
                chapters.Add(new { ID = chapter, Packages = new[] { package } });

                bool endsWorld = chapters.Count == world.Chapters;
                // Worlds and small chests count separately, and both start over: the fifth world
                // gives 2101 again, the thirteenth small chest 2001. The current world is not yet
                // in entries, so the first one gets 2101.
                int reward = endsWorld ? FirstWorldReward + entries.Count % WorldRewards : FirstChapterReward + smallChests++ % ChapterRewards;
                int treasure = endsWorld ? 1 : 0, leadsHome = endsWorld || chapter == FirstWayHome ? 1 : 0;
                chests.Append($"{chapter},{chapter * LevelsInChapter},{reward},{treasure},{leadsHome}\n");
            }
            entries.Add(Entry(world, 0, chapters));
        }
        // Picture and music stay those of the last world, so the list of worlds can't be empty.
        var beyond = worlds[^1]
            with { Number = worlds[^1].Number + 1, Name = "Beyond the Stars", Greeting = "Nobody has been farther. Enjoy the view." };
        entries.Add(Entry(beyond, OpenEnded, [new { ID = chapter + 1, Packages = Array.Empty<object>() }]));

        yield return (WorldsFile, JsonSerializer.SerializeToUtf8Bytes(new { ABTestBISymbel = "A1", dataList = entries }, Level.Format));
        // Each number ends in a semicolon, as in "3;6;", and HardLevels drops the empty piece
        // behind the last.
        yield return File(HardLevelsFile, string.Concat(levels.Where(level => level.Hard).Select(level => $"{level.Number};")));
        yield return File(ChestsFile, chests.ToString());
        // The titles of the journey are numbered like their worlds.
        yield return File(TitlesFile, "ID,TitleID\n" + string.Concat(worlds.Select(world => $"{world.Number},{world.Number}\n")));
    }

    public static string Text(Pack pack, string name) =>
        Encoding.UTF8.GetString(pack.Read(name) ?? throw new InvalidDataException($"The pack has no {name}."));

    public static HashSet<int> HardLevels(Pack pack) =>
        [.. Text(pack, HardLevelsFile).Split(';', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];

    static (string, byte[]) File(string name, string text) => (name, Encoding.UTF8.GetBytes(text));

    static object Entry(WorldLine world, int state, List<object> chapters) => new
    {
        ID = world.Number,
        world.Name,
        world.Greeting,
        WorldState = state,
        HomeImage = world.Picture,
        // No {0} in it: the windows make the locked look from the same picture.
        HomeSmall = world.Picture,
        HomeMusic = world.Music,
        BGMusic = BoardMusic,
        SubWorldList = chapters,
    };
}
