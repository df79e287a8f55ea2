/*
 * Tests what the store keeps across restarts, kills, damaged files, unwritable folders and a
 * second program. Most tests hand Play.Engine one or more phases, and a later phase finds the
 * store as the earlier one left it. The damage tests change the files by hand between Store.Close
 * and Store.Open. TakeNotice then tells whether the store noticed.
 */
namespace Tovel.Tests;

public class StoreTests
{
    /// <summary>
    /// Serves as key and as value, so that quotes, a null character and letters beyond ASCII must
    /// come through in both places.
    /// </summary>
    const string Odd = "é 转盘 \0 '\";--";

    [Fact]
    public void Values_keep_their_type_across_a_restart_and_only_the_owner_can_read_them() => Play.Engine(
        _ =>
        {
            Store.SetInt("wiped", 1);
            Store.Flush();
            Store.DeleteAll();
            Store.SetInt("whole", int.MinValue);
            Store.SetFloat("real", 3);
            Store.SetText("digits", "007");
            Store.SetText("empty", "");
            Store.SetText(Odd, Odd);
            Store.SetInt("deleted", 1);
            Store.Flush();
            // Deleted after the last Flush, so the count of five keys in the next phase fails if
            // the deletion was not carried over, or if "wiped" came back.
            Store.Delete("deleted");
        },
        _ =>
        {
            Assert.Equal<object?>([int.MinValue, 3f, "007", "", Odd], new[] { "whole", "real", "digits", "empty", Odd }.Select(Store.Get));
            Assert.Equal(5, Store.Keys.Count());
            // Text made of digits is not parsed as a number: the caller's default comes back
            // instead of 7.
            Assert.Equal(-1, Store.GetInt("digits", -1));
            Assert.Null(Store.TakeNotice());
            if (OperatingSystem.IsWindows()) return;
            foreach (string file in Directory.GetFiles(Store.Folder))
                Assert.Equal((file, UnixFileMode.UserRead | UnixFileMode.UserWrite), (file, File.GetUnixFileMode(file)));
        });

    [Fact]
    public void A_kill_loses_nothing_older_than_a_fifth_of_a_second_nor_anything_before_a_pause() => Play.Engine(
        game =>
        {
            Store.SetInt("early", 1);
            game.Run(0.2);
            // Nothing runs between this write and the kill, so the next phase must find "early"
            // alone.
            Store.SetInt("late", 1);
            game.Kill();
        },
        game =>
        {
            Assert.Equal(["early"], Store.Keys);
            // The value is set while the pause is being announced, so the store has to save after
            // the listeners have run, not before.
            Stage.PauseChanged += _ => Store.SetInt("on leaving", 1);
            game.Pause();
            game.Kill();
        },
        _ => Assert.True(Store.Has("on leaving")));

    [Theory]
    [InlineData("head", 5), InlineData("middle", 5), InlineData("emptied", 5), InlineData("cut", 5), InlineData("copy too", 0)]
    public void A_damaged_file_is_set_aside_and_the_last_whole_copy_is_used(string damage, int coins) => Play.Engine((damage, coins), (_, test) =>
    {
        Store.SetInt("coins", 5);
        // The 500 texts of 100 characters make the file far longer than the 20000 bytes that "cut"
        // keeps and the 17192 that "middle" reaches.
        for (int i = 0; i < 500; i++) Store.SetText($"level {i}", new string('x', 100));
        Store.Close();
        string file = Path.Combine(Store.Folder, "store.db");
        byte[] bytes = File.ReadAllBytes(file);
        // Overwrites 9000 bytes, from 0 for a damaged head or from 8192 for the middle. For
        // "emptied" and "cut" the span has length zero, and the next line shortens the file
        // instead.
        bytes.AsSpan(test.damage is "head" or "copy too" ? 0 : 8192, test.damage is "emptied" or "cut" ? 0 : 9000).Fill(0xEE);
        File.WriteAllBytes(file, bytes[..(test.damage == "emptied" ? 0 : test.damage == "cut" ? 20000 : bytes.Length)]);
        if (test.damage == "copy too") File.WriteAllBytes(Path.Combine(Store.Folder, "store.copy.db"), bytes);

        Store.Open(Store.Folder);
        Assert.Equal(test.coins, Store.GetInt("coins"));
        Assert.Contains("damaged", Store.TakeNotice());
        Assert.True(File.Exists(file + ".damaged-1"));

        Store.SetInt("coins", 6);
        Store.Open(Store.Folder);
        // The null shows that a damage once reported is not reported again after the next opening.
        Assert.Equal((6, null), (Store.GetInt("coins"), Store.TakeNotice()));
    });

    [Fact]
    public void The_player_is_told_of_the_damage() => Play
        .Before(() =>
        {
            Store.Close();
            File.WriteAllText(Path.Combine(Store.Folder, "store.db"), new string('?', 5000));
            // Without the copy there is nothing to fall back on. The notice from the Open below is
            // not taken here, so it is left for the game to show.
            File.Delete(Path.Combine(Store.Folder, "store.copy.db"));
            Store.Open(Store.Folder);
        })
        .Game(game => game.Wait("Your saved game was damaged and could not be loaded."));

    [Fact]
    public void A_folder_that_cannot_be_written_leaves_a_store_in_memory_and_a_notice() => Play.Engine(_ =>
    {
        string usual = Store.Folder;
        // The path goes through device-id.txt as if it were a folder, so no folder can be made
        // there while that file exists.
        Store.Open(Path.Combine(usual, "device-id.txt", "below a file"));
        Store.SetInt("coins", 1);
        Store.Flush();
        Assert.Equal(1, Store.GetInt("coins"));
        Assert.Contains("can't be saved", Store.TakeNotice());
        Store.Open(usual);
    });

    [Fact]
    public void A_second_program_is_refused_and_harms_nothing() => Play.Engine(_ =>
    {
        var start = Again.StartInfo(typeof(Driver).Assembly, "--store", Store.Folder);
        start.RedirectStandardInput = start.RedirectStandardOutput = true;
        using var second = System.Diagnostics.Process.Start(start)!;
        // The second program gets the end of its input at once, and ReadToEnd below returns when
        // its output is closed.
        second.StandardInput.Close();
        Assert.Contains("in use", second.StandardOutput.ReadToEnd());
        Assert.Empty(Directory.GetFiles(Store.Folder, "*damaged*"));
    });
}
