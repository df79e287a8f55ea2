/*
 * Checks the Style tab, where pets, titles, skins, avatars and frames are shown as tiles that open
 * a showcase window to page through and choose from. Tests hand out items with commands, tap tiles
 * and showcases, and then compare the tiles, the marks for new items and the player's stored
 * choice. Tile and Shown read the cells of a grid, IsMarked the mark on the tab itself. Several
 * tests end by checking that the machine is idle again, since a showcase keeps it busy while open.
 */
using static Tovel.Tests.HomeScreen;

namespace Tovel.Tests;

public class StyleTabTests
{
    static DecorationCell Tile(Driver game, string name) => game.Find(name).Get<DecorationCell>()!;

    // The tab in front hides its mark, which is there all the same.
    static bool IsMarked(Driver game) => game.Find("Tab_Style").Search("Mark")!.Active;

    /// <summary>
    /// Names the cells of the whole grid in their order on screen, found through the parent of one
    /// tile. Cells that are neither pet nor title give null, which OfType drops.
    /// </summary>
    static string Shown(Driver game, string tile) => string.Join(' ', game.Find(tile).Parent!.Children
        .Select(node => node.Get<DecorationCell>() switch
        {
            PetItemView pet => pet.petsData!.name,
            TitlesViewItem title => title.itemData!.Name,
            _ => null,
        }).OfType<string>());

    [Fact]
    public void What_is_new_stands_first_and_is_marked_from_its_tile_to_the_tab() => Play.Game(
        game =>
        {
            Arrive(game, 17);
            // New titles mark the same tab, so they are cleared first and the mark can only come
            // from the pets.
            TitleData.ClearNewTitleList();
            Assert.False(IsMarked(game));
            foreach (var pet in new[] { "1000002", "1000003" })
                game.Do("call give Pet 1 " + pet);
            Assert.True(IsMarked(game));
            game.Kill();
        },
        game =>
        {
            Arrive(game, 17);
            game.Tap("Tab_Style");
            game.Tap("Tab_Pets");
            // The two pets given come before Quill, which was not given, and the later one,
            // Fennel, leads. The marks have outlived the kill.
            Assert.Equal("Fennel Custard Quill", Shown(game, "PetsItem"));
            foreach (var (pet, marked) in new[] { ("PetsItem#2", true), ("PetsItem#1", false) })
            {
                game.Tap(pet);
                game.Wait("ShowPetDialog");
                game.Key("Escape");
                game.WaitGone("ShowPetDialog");
                // Looking at Custard clears its own tile, but Fennel is still new and keeps both
                // tabs marked; after Fennel nothing is left. The tiles keep their places
                // meanwhile, so the numbers stay valid.
                Assert.Equal((false, marked, marked), (Tile(game, pet).redImage!.Active, game.Shows("Tab_Pets/Mark"), IsMarked(game)));
            }
        });

    [Fact]
    public void What_is_worn_is_not_new_any_more_also_when_the_player_paged_to_it() => Play.Game(game =>
    {
        Arrive(game, 17);
        foreach (var pet in new[] { "1000002", "1000003" })
            game.Do("call give Pet 1 " + pet);
        game.Tap("Tab_Style");
        game.Tap("Tab_Pets");
        game.Tap("PetsItem#1");
        game.Wait("ShowPetDialog");
        // Opened on Fennel, the window is paged on to Custard. Its tile was never tapped, so its
        // mark has to go because it is chosen.
        game.Key("Right");
        game.Run(1);
        game.Tap("Choose");
        game.Key("Escape");
        game.WaitGone("ShowPetDialog");
        Assert.Equal("1000002", Player.Pets.Value.currentPetId);
        Assert.Equal((false, false), (Tile(game, "PetsItem#2").redImage!.Active, game.Shows("Tab_Pets/Mark")));
    });

    [Theory, InlineData("finger"), InlineData("arrow"), InlineData("key")]
    public void A_showcase_opens_on_the_tapped_pet_pages_and_dresses_the_whole_game(string way) => Play.Game(way, (game, way) =>
    {
        Arrive(game, 17);
        foreach (var pet in new[] { "1000002", "1000003" })
            game.Do("call give Pet 1 " + pet);
        game.Tap("Tab_Style");
        game.Tap("Tab_Pets");
        game.Tap("PetsItem#2");
        game.Wait("ShowPetDialog");
        game.Expect("Custard");
        Assert.False(Machine.themeRoot.IsIdle());

        // Past the last page nothing comes.
        for (int i = 0; i < 3; i++)
        {
            // Custard is second of three, so the first round reaches Quill and the other two try
            // to go beyond it. With the arrow those rounds do nothing, as there is no next page to
            // tap for.
            game.Do(way switch { "finger" => "drag 0,300 by:-500,0 0.2", "arrow" when i > 0 => "run 0", "arrow" => "tap Btn_Next", _ => "key Right" });
            game.Run(1.5);
        }
        game.Expect("Quill");
        // One step back leads to Custard, which also shows that the extra rounds did not count as
        // pages.
        game.Do(way == "key" ? "key Left" : "tap Btn_Previous");
        game.Run(0.5);
        game.Tap("Choose");
        game.Expect("In use");
        Assert.Equal("1000002", Player.Pets.Value.currentPetId);
        game.Key("Escape");
        game.WaitGone("ShowPetDialog");
        Assert.True(Tile(game, "PetsItem#2").selected!.Active && Machine.themeRoot.IsIdle());
        // The choice has to reach the figure on this tab and the one at home, not just the stored
        // id.
        Assert.Equal("pets/cat", game.Find("You/Pet").Get<Figure>()!.Art?.Name);
        game.Tap("Tab_Home");
        Assert.Equal("pets/cat", game.Find("Btn_Pet/Pet").Get<Figure>()!.Art?.Name);
        game.Kill();
    }, (game, _) => Assert.Equal("1000002", Player.Pets.Value.currentPetId));

    [Fact]
    public void The_tab_still_leads_to_the_showcases_after_the_window_of_the_same_grids_has_closed() => Play.Game(game =>
    {
        Arrive(game, 17);
        game.Tap("Btn_Profile");
        game.Tap("Btn_Styles");
        // This window shows the same kinds of tile as the tab. Closing it must not take away what
        // a tap on the tab's own tiles leads to, which the loop below tries for each of them.
        game.Wait("DecorationDialog");
        game.Tap("HeadShowItem#2");
        game.Tap("Choose");
        game.Key("Escape");
        game.WaitGone("ShowHeadDialog");
        Assert.True(Tile(game, "HeadShowItem#2").selected!.Active);
        game.Key("Escape");
        game.WaitGone("DecorationDialog");
        Assert.Equal("people/avatar-02", game.Find("Card/Avatar").Get<HeadDisplay>()!.headerImg.Art?.Name);
        game.Key("Escape");
        game.WaitGone("InformationCardDialog");

        game.Tap("Tab_Style");
        foreach (var (tab, tile, window) in new[]
        {
            ("Tab_Skins", "SkinShowItem#2", "ShowSkinDialog"), ("Tab_Avatars", "HeadShowItem#3", "ShowHeadDialog"),
            ("Tab_Frames", "FrameShowItem", "ShowFrameDialog"), ("Tab_Titles", "TitlesViewItem", "ShowTitleDialog"),
        })
        {
            game.Tap(tab);
            game.Tap(tile);
            game.Run(1);
            // Checks after a fixed second, with the window's name as message, so a failure tells
            // which tile led nowhere.
            Assert.True(game.Shows(window), window);
            game.Key("Escape");
            game.WaitGone(window);
        }
        Assert.True(Machine.themeRoot.IsIdle() && !Machine.IsPaused);
    });

    [Fact]
    public void A_lent_title_counts_down_and_leaves_the_player_when_its_time_is_up() => Play.Game(game =>
    {
        Arrive(game, 17);
        game.Do("call title 300023");
        game.Run(1);
        TitleData.ClearNewTitleList();
        // The time is kept as whole seconds of the UTC timestamp at which the title ends, here 65
        // seconds ahead.
        TitleData.title_time[300023] = (int)XUtils.UTCDateTimeToTimeStamp(Clock.UtcNow) + 65;
        game.Tap("Tab_Style");
        game.Tap("Tab_Titles");
        var name = TitleData.GetReceiveData(300023)!.Name;
        Assert.StartsWith(name, Shown(game, "TitlesViewItem"));
        game.Tap("TitlesViewItem#1");
        game.Wait("TakeOff");
        // Leaves the last digit open: the countdown starts at 00:01:05 and loses a few seconds on
        // the way to the window.
        game.Expect("00:01:0");
        // Longer than the 65 seconds, so the title runs out while its window is open. It must be
        // taken off, and neither button may remain for a title the player no longer has.
        game.Run(70);
        Assert.Equal(0, Player.currentTitleId.Value);
        Assert.False(game.Shows("Choose") || game.Shows("TakeOff"));
        game.Key("Escape");
        game.WaitGone("ShowTitleDialog");
        Assert.DoesNotContain(name, Shown(game, "TitlesViewItem"));
    });

    [Fact]
    public void The_guide_leads_from_the_first_title_to_wearing_it() => Play.Game(game =>
    {
        Arrive(game, 17);
        game.Do("call title 102");
        TitleData.ClearNewTitleList();
        // The player owns title 102 but wears none, so a title at the end can only come from the
        // steps of the guide.
        Player.currentTitleId.Value = 0;
        game.Tap("Tab_Style");
        game.Until(() => Machine.IsIdle());
        game.Do("call title-guide");
        game.Wait("TitleGui2");
        game.Run(0.5);
        game.Tap("TitlesViewItem#1");
        game.Wait("ShowTitleDialog/Hand");
        // Escape must not leave the window while the hand points at the button; the tap on Choose
        // would fail otherwise.
        game.Key("Escape");
        game.Tap("Choose");
        game.Wait("TitleGui4/GotBtn");
        game.Tap("TitleGui4/GotBtn");
        game.WaitGone("TitleGui4");
        // With the guide over, Escape closes the window again.
        game.Key("Escape");
        game.WaitGone("ShowTitleDialog");
        Assert.NotEqual(0, Player.currentTitleId.Value);
        game.Until(() => Machine.themeRoot.IsIdle() && !Machine.IsPaused);
    });
}
