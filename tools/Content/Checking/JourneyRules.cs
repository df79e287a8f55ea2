/*
 * Compares the worlds' JSON with the level files and with the sheets of chests and titles. Faults
 * walks the worlds, chapters and packages once, gathering the level ids in file order and the
 * chest row expected at the end of each chapter, and only then compares these lists with the rest.
 * The result is lazy, so nothing is parsed or checked until a caller enumerates it.
 */
using System.Text.Json.Nodes;
using Tovel.Engine;

namespace Tovel.Content;

/// <summary>What must hold between the worlds, the chests, the titles and the level files.</summary>
public static class JourneyRules
{
    public static IEnumerable<string> Faults(Bank bank, Pack pack, List<Level> levels)
    {
        var worlds = JsonNode.Parse(Journey.Text(pack, Journey.WorldsFile))!["dataList"]!.AsArray();
        List<int> ids = [];
        List<string> chests = [];
        // The open-ended last world adds no ids and no chests.
        foreach (var world in worlds.SkipLast(1))
        {
            var chapters = world!["SubWorldList"]!.AsArray();
            foreach (var chapter in chapters)
            {
                int before = ids.Count;
                foreach (var package in chapter!["Packages"]!.AsArray())
                    ids.AddRange([.. package!["LevelIDs"]!.AsArray().GetValues<int>(), (int)package["CardLevelID"]!]);
                if (ids.Count - before != 5) yield return $"Chapter {chapter["ID"]} has {ids.Count - before} levels";
                // Chapters are counted on through the worlds, and this one's chest is not added
                // yet, hence the + 1.
                bool endsWorld = chapter == chapters[^1], leadsHome = endsWorld || chests.Count + 1 == Journey.FirstWayHome;
                // If three chapters of five levels make up the first world, the third gives "15 1
                // 1", to match the sheet's columns 1, 3 and 4, counted from 0.
                chests.Add($"{ids.Count} {(endsWorld ? 1 : 0)} {(leadsHome ? 1 : 0)}");
            }
        }
        if (!ids.SequenceEqual(levels.Select(level => level.ID))) yield return "The worlds and the level files disagree";
        if (!worlds.Select(world => (int)world!["ID"]!).SequenceEqual(Enumerable.Range(1, bank.Worlds.Count + 1)))
            yield return "The worlds don't count from 1";
        if ((int)worlds[^1]!["WorldState"]! != -1) yield return "The last world is not open-ended";
        if (!Rows(pack, Journey.ChestsFile).Select(row => $"{row[1]} {row[3]} {row[4]}").SequenceEqual(chests))
            yield return "The chests don't stand at the ends of the chapters";
        if (!Rows(pack, Journey.TitlesFile).Select(row => row[0]).SequenceEqual(bank.Worlds.Select(world => $"{world.Number}")))
            yield return "Not every world has its title";
    }

    static IEnumerable<string[]> Rows(Pack pack, string sheet) =>
        Journey.Text(pack, sheet).Split('\n', StringSplitOptions.RemoveEmptyEntries).Skip(1).Select(line => line.Split(','));
}
