/*
 * Checks what the player wears and owns: avatars, frames, titles, pets and board skins, and the
 * marks on new ones. The tests change things through commands or through the systems of the game,
 * then read the result from the screen, the stored lists or the red dot. Where storage matters, a
 * second function checks the state after a restart.
 */
using Scripts_Game.Managers;
using static Tovel.Tests.HomeScreen;

namespace Tovel.Tests;

public class DecorationTests
{
    static GameSkinSystem Skins => AppEngine.GetSystem<GameSkinSystem>();

    static HeadSystem Heads => AppEngine.GetSystem<HeadSystem>();

    static DecorationSystem Marks => AppEngine.GetSystem<DecorationSystem>();

    [Fact]
    public void The_home_screen_shows_what_the_player_wears() => Play.Game(
        game =>
        {
            Arrive(game);
            Assert.Equal(("people/avatar-01", "people/frame-01", "Newcomer", "pets/owl"), Worn(game));
            // Each command changes one of the four parts that Worn reads, so a change that fails
            // to reach the header shows up in its own place in the tuple.
            foreach (var command in new[] { "avatar 6", "frame 4", "title 102", "pet 1000002" })
                game.Do("call " + command);
            game.Run(1);
            Assert.Equal(("people/avatar-06", "people/frame-04", "Hyphen Matchmaker", "pets/cat"), Worn(game));
        },
        game =>
        {
            game.Wait("Btn_Play");
            Assert.Equal(("people/avatar-06", "people/frame-04", "Hyphen Matchmaker", "pets/cat"), Worn(game));
            // Deleted only after Worn has been read, since Worn needs the badge to be on screen.
            TitleData.DeleteTitle(102, null);
            Assert.False(game.Shows("TitleBadge"));
        });

    [Fact]
    public void The_worn_skin_changes_the_next_board() => Play.Game(game =>
    {
        // Goes home and opens a board afresh on each call, so the colour comes from a board made
        // after the skin was changed. Waiting for a cell first keeps the last-item index from
        // meeting an empty list.
        Colour SquareOfNextBoard()
        {
            Arrive(game);
            game.Tap("Btn_Play");
            game.Until(() => Stage.Find<BaseCell>() != null);
            game.Run(3);
            return Stage.FindAll<BaseCell>()[^1].bgImage.Fill;
        }

        var plain = SquareOfNextBoard();
        game.Do("call skin 9");
        Assert.NotEqual(plain, SquareOfNextBoard());
        // An unknown skin falls back to the plain look instead of keeping skin 9.
        Skins.ApplySkin("no such skin");
        Assert.Equal(plain, SquareOfNextBoard());
    });

    /// <summary>
    /// The stored list of new frames is unreadable before the game starts. It must count as empty,
    /// so that frame 7 is the only entry afterwards.
    /// </summary>
    [Fact]
    public void Everyone_owns_the_basics_and_only_a_new_thing_is_marked() => Play
        .Before(() => Store.SetText(DecorationSystem.frameNewKey, "{broken"))
        .Game(
            game =>
            {
                Assert.Equal(["1", "3"], Player.OwnSkinIDs.StrArray);
                Assert.Equal(["1", "2", "9", "11"], Heads.GetVisibleHeads().Select(row => row.ID));
                int badge = 0;
                AppEngine.GetSystem<RedDotSystem>().SetRedPointNodeCallBack(RedDotConst.Decoration, node => badge = node.pointNum);
                // Skin 3 is a basic, 5 is new, the second 5 is a repeat and 2 is new: two marks.
                // Heads 3 and 5 are new, the repeat and the basic 2 are not: two more. Frame 7
                // makes five.
                foreach (var id in new[] { "3", "5", "5", "2" })
                {
                    Skins.GotSkin(id, RewardLocation.unknown);
                    Heads.GotHead(id, RewardLocation.unknown);
                }
                Heads.GotHeadFrame("7", RewardLocation.unknown);
                Assert.Equal(5, badge);
                game.Step();
                game.Kill();
            },
            _ =>
            {
                Assert.Equal(["1", "3", "5", "2"], Player.OwnSkinIDs.StrArray);
                Assert.Equal([["5", "2"], ["3", "5"], ["7"]], new[] { Marks.SkinNewList, Marks.HeadNewList, Marks.FrameNewList });
                // Looking at the last new frame leaves an empty list in storage, which also
                // replaces the unreadable text.
                Marks.UpdateNews(DecorationType.frame, "7");
                Assert.Equal("[]", Store.GetText(DecorationSystem.frameNewKey));
            });

    [Fact]
    public void The_showcase_opens_on_the_tapped_skin_and_wears_only_an_owned_one() => Play.Game(game =>
    {
        Arrive(game);
        // Opened without naming a skin, the window does not stay and must not leave the browsing
        // flag set.
        UIManager.OpenUIAsync("ShowSkinDialog.prefab");
        game.Run(1);
        Assert.False(game.Shows("ShowSkinDialog") || ShowSkinDialog.isBrowsing);

        Skins.GotSkin("4", RewardLocation.unknown);
        game.Do("call skins 4");
        game.Wait("ShowSkinDialog");
        game.Tap("Choose");
        Assert.Equal("4", Player.CurSkinID.Value);
        // Wearing the skin also takes away its mark as new.
        Assert.Empty(Marks.SkinNewList);
        var pages = game.Find("ShowSkinDialog").Get<ShowSkinDialog>()!.list;
        Assert.Equal(["4"], pages.Where(page => page.selected.Active).Select(page => page.id));

        game.Tap("Btn_Next");
        game.Run(1);
        // Selecting a skin that is not owned leaves the worn one as it is.
        pages[4].Select();
        Assert.Equal("4", Player.CurSkinID.Value);
        game.Tap(pages[4].notBuy!);
        game.WaitGone("ShowSkinDialog");
        Assert.False(ShowSkinDialog.isBrowsing);
    });

    /// <summary>
    /// Serves pictures locally and notes each request, so the test can tell a refused address from
    /// a failed download.
    /// </summary>
    [Fact]
    public void A_picture_from_another_player_is_fetched_once_and_only_if_it_is_safe() => Play.Game(game =>
    {
        const string Host = "https://pictures.example.test/of/", Ftp = "ftp://pictures.example.test/of/me.png";
        var file = Path.Combine(Store.Folder, "picture.png");
        // A small screen gives a small picture, so that only the "huge" answer, with 2,097,152
        // bytes added, is too large.
        game.Do("size 108x192");
        game.Shot(file);
        var png = File.ReadAllBytes(file);
        List<string> asked = [];
        foreach (var prefix in new[] { Host, Ftp })
        {
            Web.Serve(prefix, async request =>
            {
                asked.Add(request.Url);
                await Clock.Delay(0.2f);
                return WebAnswer.Of(request.Url.EndsWith("huge") ? [.. png, .. new byte[2 << 20]] : png);
            });
        }

        var head = Template.Find("Avatar")!.Make<HeadDisplay>();
        (string? Source, string? Shown)[] cases =
        [
            (Host + "me", "downloaded"), (Ftp, "pp_1.png"), (Host + "huge", "pp_1.png"), (Host + "me", "downloaded"),
            ("head_3", "championships_head_3.png"), ("head_../../x", "pp_1.png"), (null, "pp_1.png"),
        ];
        // The second "me" must appear without a new request. The ftp address is served too, so its
        // absence from the list shows that it was never asked for. Whatever cannot be used falls
        // back to pp_1.png, and an unknown frame to the first one.
        foreach (var (source, shown) in cases)
        {
            head.SetData(source, null, "no such frame");
            game.Run(0.5);
            Assert.Equal((source, shown, "people/frame-01"), (source, head.headerImg.Art?.Name, head.headerFrameImg.Art?.Name));
        }
        Assert.Equal([Host + "me", Host + "huge"], asked);

        // The answer takes 0.2 s and arrives when the avatar has already been given another
        // picture; it must not replace that one.
        head.SetData(Host + "late", null, "1");
        head.SetData("head_3", null, "1");
        game.Run(0.5);
        Assert.Equal("championships_head_3.png", head.headerImg.Art?.Name);
    });

    /// <summary>
    /// Reads the home header in a fixed order: picture, frame, title, pet. The game must be at
    /// home, with a title badge showing.
    /// </summary>
    static (string?, string?, string?, string?) Worn(Driver game)
    {
        var head = game.Find("Header/Avatar").Get<HeadDisplay>()!;
        var title = game.Find("Header/TitleBadge").Get<TitleItem>()!;
        return (head.headerImg.Art?.Name, head.headerFrameImg.Art?.Name, title.nameText?.Text, game.Find("Btn_Pet/Pet").Get<Figure>()!.Art?.Name);
    }
}
