/*
 * Checks how a player is shown: the guide from home to the titles, a changed name and picture, the
 * card of another player, and the photo of a list row. The first two tests go through the windows
 * as a player would. The other two serve pictures from made-up addresses through Web.Serve, with a
 * delay on the game's clock, and look at the picture before and after the answer comes.
 */
using static Tovel.Tests.HomeScreen;

namespace Tovel.Tests;

public class PlayerCardTests
{
    [Fact]
    public void The_guide_at_home_leads_over_the_card_to_the_titles() => Play.Game(game =>
    {
        Arrive(game, 17);
        // The guide runs for a player who has seen neither part, so both marks are taken back
        // before home is entered again.
        Player.GuideTitle.Value = Player.GuideHomeProfile.Value = false;
        MainSceneDirector.Instance!.SwitchUi(GameUI.Home);
        game.Wait("HomeProfileGui/GotBtn");
        game.Tap("HomeProfileGui/GotBtn");
        game.Wait("ProfileEditeGui/GotBtn");
        game.Tap("ProfileEditeGui/GotBtn");
        game.Wait("DecorationDialog/Titles");
        game.Key("Escape");
        game.WaitGone("DecorationDialog");
        // The titles were opened from the card, which is still there below them and needs an
        // Escape of its own.
        game.Key("Escape");
        game.Until(() => Machine.IsIdle() && UIManager.isEmpty());
    });

    [Fact]
    public void A_new_name_and_picture_show_at_once_and_stay_while_a_blank_name_changes_nothing() => Play.Game(
        game =>
        {
            Arrive(game, 17);
            game.Tap("Btn_Profile");
            foreach (var (typed, name) in new[] { ("Tessa", "Tessa"), ("   ", "Tessa") })
            {
                game.Tap("Btn_Name");
                game.Tap("clearBtn");
                Assert.False(game.Shows("clearBtn"));
                game.Type(typed);
                // The button to clear shows for blanks too, so it goes by the length of the text;
                // saving them still keeps the old name.
                Assert.True(game.Shows("clearBtn"));
                game.Tap("Btn_Save");
                game.WaitGone("PlayerChangeNameDialog");
                Assert.Equal(name, game.Find("NameRow/Name").Get<Label>()!.Text);
            }
            game.Tap("Btn_Picture");
            game.Tap("AvatarChoice#3");
            game.Tap("Btn_Done");
            game.WaitGone("ChangeHeadDialog");
            Assert.Equal("9", Player.CurHeadID.Value);
            // Killed right after the change, so the next run shows what had been stored by then.
            game.Kill();
        },
        game =>
        {
            Arrive(game, 17);
            game.Expect("Tessa");
            Assert.Equal("people/avatar-09", game.Find("Header/Avatar").Get<HeadDisplay>()!.headerImg.Art?.Name);
        });

    [Fact]
    public void The_card_of_another_player_has_a_face_before_the_picture_comes_and_no_row_without_a_title() => Play.Game(game =>
    {
        const string Address = "https://pictures.example.test/of/somebody";
        Arrive(game, 17);
        // Answers after two seconds, and then with a failure, so this picture never comes.
        Web.Serve(Address, async _ =>
        {
            await Clock.Delay(2);
            return WebAnswer.Failed("gone");
        });
        var card = new UserInfoDialog.UserInfo { userName = "<b>Zoë</b>", headUrl = Address, headFrameId = "4", level = 61, trophy = 300, signDays = 9 };
        // A stranger's card shows its own title and trophies: with title 0 there is no badge,
        // although the player wears 200. The player's own card takes both from the player instead,
        // so it has a badge despite title 0, and 7 trophies instead of 300.
        foreach (var (title, self, shown, trophies) in new[] { (102, false, true, "300"), (0, false, false, "300"), (0, true, true, "7") })
        {
            Player.Cup.Value = 7;
            Player.currentTitleId.Value = 200;
            (card.titleId, card.isSelf, card.trophy) = (title, self, 300);
            UIManager.OpenUIAsync("UserInfoDialog.prefab", null, card);
            game.Wait("UserInfoDialog");
            Assert.Equal(shown, game.Shows("UserInfoDialog/Badge"));
            Assert.Equal(trophies, game.Find("UserInfoDialog/Trophies/Value").Get<Label>()!.Text);
            // Looks once after 0.5 seconds, while the answer is still under way, and once 3
            // seconds later, when it has failed.
            foreach (var wait in new[] { 0.5, 3 })
            {
                game.Run(wait);
                Assert.NotNull(game.Find("UserInfoDialog/Avatar").Get<HeadDisplay>()!.headerImg.Art);
            }
            game.Key("Escape");
            game.WaitGone("UserInfoDialog");
        }
    });

    [Fact]
    public void A_photo_that_comes_late_is_not_shown_for_the_next_player_of_the_row() => Play.Game(game =>
    {
        const string Late = "https://pictures.example.test/of/late";
        var file = Path.Combine(Store.Folder, "picture.png");
        game.Do("size 108x192");
        // A small shot of the game itself supplies the bytes of a real picture.
        game.Shot(file);
        int asked = 0;
        Web.Serve(Late, async _ =>
        {
            asked++;
            await Clock.Delay(1);
            return WebAnswer.Of(File.ReadAllBytes(file));
        });

        // One Photo is loaded again and again, as a row is that a list uses for several players.
        var photo = new Node("Row").Add<Photo>();
        photo.photo = photo.Node.Add<Picture>();
        foreach (var (url, wait, shown) in new[]
        {
            (Late, 0.5, "championships_head_21.png"), ("head_3", 2, "championships_head_3.png"), (Late, 0, "downloaded"),
            ("head_../../x", 0.5, "championships_head_21.png"), ("ftp://pictures.example.test/x", 0.5, "championships_head_21.png"),
        })
        {
            photo.url = url;
            photo.Load(false);
            game.Run(wait);
            // The address is on both sides so that a failure names its row.
            Assert.Equal((url, shown), (url, photo.photo.Art?.Name));
        }
        // The second load of the late address was served from what the first had fetched.
        Assert.Equal(1, asked);
    });
}
