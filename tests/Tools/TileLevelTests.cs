/*
 * Tests the drawn tile levels, the game's reading of them, and the dealer that puts pictures on
 * tiles without one. The first two tests use the real drawings. The others copy these to a scratch
 * folder, spoil or strip a part of the copy, and then run the dealer or the checker there.
 */
extern alias content;

using content::Tovel.Content;

namespace Tovel.Tests;

/// <summary>The drawn tile levels, the players that prove them, and the dealer.</summary>
public sealed class TileLevelTests : IDisposable
{
    readonly string scratch = Directory.CreateTempSubdirectory("tovel-tiles-").FullName;

    public void Dispose() => Directory.Delete(scratch, recursive: true);

    [Fact]
    public void Every_level_can_be_won_without_a_prop_and_is_as_hard_as_it_should_be()
    {
        var levels = TileLevel.ReadAll(Assets.Folder);
        Assert.Empty(TileRules.Faults(levels, TileCurve.Measure(levels)));
    }

    [Fact]
    public void The_game_reads_the_levels_as_they_are_drawn() => Play.Game(_ =>
    {
        foreach (var level in TileLevel.ReadAll(Assets.Folder))
        {
            // The level is asked for by number alone, so the mode that tells event levels from the
            // others must be set before each load.
            TileGameManager.TileMode = level.Line.Name == "event" ? TileGameMode.Activity : TileGameMode.Normal;
            var floors = TileGameDataModule.Instance.GetLevelData(level.Number)!;
            Assert.Equal(level.Floors.Length, floors.Count);
            // Pictures count from one: A is 1, B is 2. Cells with 0 hold no picture and have no
            // letter to match.
            Assert.Equal(level.Letters.Select(letter => letter - 'A' + 1),
                floors.SelectMany(floor => floor.floorDatas).Where(cell => cell.iconIndex > 0).Select(cell => cell.iconIndex));
        }
    });

    [Fact]
    public void Only_a_level_with_tiles_without_a_picture_is_dealt_anew()
    {
        Copy();
        string file = Path.Combine(scratch, "words", "tiles", "journey.tiles");
        string[] before = File.ReadAllLines(file), drawn = [.. before];
        int head = Array.FindIndex(drawn, line => line.StartsWith("= 5 |"));
        // The five rows under the heading of level 5 lose their letters but keep their shape:
        // "..A.B" becomes "..#.#".
        for (int row = head + 1; row <= head + 5; row++) drawn[row] = Bare(drawn[row]);
        File.WriteAllLines(file, drawn);

        Assert.Equal(5, Assert.Single(TileDealer.Publish(scratch)).Number);
        string[] after = File.ReadAllLines(file);
        // With the letters blanked, the two files must be alike, so the dealer has moved no tile.
        // The next check leaves out level 5, from its heading to its fifth row, and wants all
        // other lines unchanged, letters too.
        Assert.Equal(before.Select(Bare), after.Select(Bare));
        Assert.Equal(Without(before), Without(after));
        Assert.Empty(Faults());

        static string Bare(string line) => string.Concat(line.Select(sign => char.IsLetter(sign) ? '#' : sign));
        IEnumerable<string> Without(string[] lines) => [.. lines[..head], .. lines[(head + 6)..]];
    }

    [Theory]
    [InlineData("....A....", "....B....", "no multiple of three")]
    [InlineData("....A....", "....#....", "without a picture")]
    [InlineData("....A....", "....A...", "9 letters or dots")]
    [InlineData("= 2 |", "= 3 |", "levels 1 to 60")]
    [InlineData("....A....", "....D....", "three tiles like the first one")]
    public void The_checker_names_what_is_wrong_with_a_drawing(string right, string wrong, string fault)
    {
        Copy();
        string file = Path.Combine(scratch, "words", "tiles", "journey.tiles"), text = File.ReadAllText(file);
        // Only the first place is changed, which Replace would not do. With one A turned into a B,
        // for instance, the count of A is one short of a multiple of three.
        int at = text.IndexOf(right);
        File.WriteAllText(file, text[..at] + wrong + text[(at + right.Length)..]);
        Assert.Contains(Faults(), found => found.Contains(fault));
    }

    IEnumerable<string> Faults()
    {
        try
        {
            // The empty list stands where the first test passes the measured curve, so difficulty
            // is not measured here. ToList makes the checker run to its end inside the try, so
            // that what it throws on the way is caught as well.
            return TileRules.Faults(TileLevel.ReadAll(scratch), []).ToList();
        }
        catch (InvalidDataException error)
        {
            return [error.Message];
        }
    }

    void Copy()
    {
        string folder = Directory.CreateDirectory(Path.Combine(scratch, "words", "tiles")).FullName;
        // Takes only the files directly in this folder. File.Copy throws if the target exists, so
        // a test can call this just once.
        foreach (string file in Directory.GetFiles(Path.Combine(Assets.Folder, "words", "tiles")))
            File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));
    }
}
