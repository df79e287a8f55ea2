/*
 * Tests components and helpers one at a time: screen fitting, frame animation, delayed showing,
 * object pools, the web help and a table of level modes. Those that need game time run inside Play
 * and move it with Step or Run, since components do their work as time passes; the table is plain
 * data and needs no game. Expected sizes and times are worked out from the values that each test
 * sets.
 */
namespace Tovel.Tests;

/// <summary>Small components that a template may carry.</summary>
public class BehaviourTests
{
    [Fact]
    public void Screens_are_told_apart_by_their_shape_and_cameras_show_what_fits() => Play.Game(game =>
    {
        // What decides is height divided by width: 1.59 is still a Pad, 1.78 and 1.85 are Normal,
        // 2.17 and 2.22 have types of their own.
        foreach (var (wide, high, type) in new[]
        {
            (1080, 1920, ScreenType.Normal), (1536, 2048, ScreenType.Pad), (1080, 2400, ScreenType.FullScree), (1080, 2340, ScreenType.SomeiOSDevice),
            (1000, 1590, ScreenType.Pad), (1000, 1850, ScreenType.Normal),
        })
        {
            Assert.Equal(type, UIFit.TypeOf(wide, high));
        }

        var camera = new Node("Camera").Add<UICamera>();
        var (view, frame) = (new Node("View"), new Node("Frame"));
        view.Add<CanvasRefiner>().isFullScreen = true;
        frame.Add<CanvasRefiner>();
        game.Step();
        // The full-screen view takes all the camera shows, while the frame keeps a width of 1080
        // and a height from 1920 to 2340. On the pad, 1536 x 2048 scaled to a height of 1920 is
        // 1440 wide.
        foreach (var (wide, high, whole, design) in new[]
        {
            (1080, 2400, new Vector2(1080, 2400), new Vector2(1080, 2340)), (1536, 2048, new(1440, 1920), new(1080, 1920)),
        })
        {
            camera.Look(wide, high);
            Assert.True(Vector2.Distance(view.Size, whole) < 0.1f && Vector2.Distance(frame.Size, design) < 0.1f, $"{view.Size} {frame.Size}");
        }

        // Each fit begins at the first place; the banner lifts only who has one.
        var node = new Node("Fitted") { Offset = new(0, 100) };
        var fit = node.Add<UIFit>();
        fit.m_HasBannerConfig = true;
        fit.normalBanner.screenFitChilds = [new() { screenfitvalue = ScreenFitValue.localposition }];
        fit.normalScreen.screenFitChilds = [new() { screenfitvalue = ScreenFitValue.Top, targetvalue = new(0, 40) }];
        game.Step();
        fit.FitScreen();
        // The banner fit starts from the offset of 100 and adds 50 and the banner's height.
        Assert.Equal(150 + AppEngine.SAdManager.BannerHeight, node.Offset.Y);
        Player.IsRemoveAd.Value = true;
        float height = node.Height;
        fit.FitScreen();
        // Without ads the other fit applies, again from 100 and not from the lifted place: the
        // height grows by 40 and the offset by half of that, to 120.
        Assert.Equal((120, height + 40), (node.Offset.Y, node.Height));
    });

    [Fact]
    public void Frames_follow_each_other_and_rest_before_they_begin_anew() => Play.Engine(game =>
    {
        var root = Sketch.Make("""
            <Node>
              <Picture name="Film" class="FrameAnimationUI" frames="items/coin, items/star" fps="10" loopPause="0.5"/>
              <Node name="Late" class="AutoShowObj" delay="1" objects="Hidden"><Node name="Hidden" active="false"/></Node>
            </Node>
            """);
        var picture = root.At("Film").Get<Picture>()!;
        List<string> seen = [];
        // At 10 frames a second the coin shows until 0.1 and the star until 0.2, then the star
        // rests 0.5 longer, until 0.7. The samples fall at 0.05, 0.15, 0.65 and 0.75.
        foreach (double seconds in new[] { 0.05, 0.1, 0.5, 0.1 })
        {
            game.Run(seconds);
            seen.Add(picture.Art!.Name);
        }
        Assert.Equal(["items/coin", "items/star", "items/star", "items/coin"], seen);

        // Hidden before its time, it waits the whole time again.
        root.At("Late").Active = false;
        game.Run(1);
        root.At("Late").Active = true;
        game.Run(0.9);
        Assert.False(root.At("Late/Hidden").Active);
        game.Run(0.2);
        Assert.True(root.At("Late/Hidden").Active);
    });

    [Fact]
    public void Pools_hand_out_what_came_back() => Play.Engine(game =>
    {
        PreLoadManager.PreLoadGameObject(PreLoadConst.preload_Prefab, ["KnowledgeCardItem.prefab"]);
        game.Until(() => PreLoadManager.HasPreLoad("KnowledgeCardItem.prefab"));
        var pool = SG.PoolManager.Instance;
        // A pool gives nothing before InitPool has set it up.
        Assert.Null(pool.GetObjectFromPool("cards"));
        pool.InitPool("cards", 2, SG.PoolInflationType.DOUBLE);
        var (first, second) = (pool.GetObjectFromPool("cards")!, pool.GetObjectFromPool("cards")!);
        pool.ReturnTransformToPool(first);
        pool.ReturnTransformToPool(first);
        Assert.False(first.Active);
        // The calls run from left to right: the first must hand out the returned object again, the
        // next must not hand out the second one, which is still in use.
        Assert.Equal([first, false], new object[] { pool.GetObjectFromPool("cards")!, second == pool.GetObjectFromPool("cards") });
    });

    [Theory, InlineData("normal", "How can we help?"), InlineData("offline", "Playing offline")]
    public void The_web_help_opens_its_page_and_goes_back(string network, string heading) => Play.Game((network, heading), (game, given) =>
    {
        HomeScreen.Arrive(game, 9);
        Outside.Set("network", given.network);
        game.Open("WebDialog");
        game.Expect(given.heading);
        var dialog = game.Find("WebDialog").Get<WebDialog>()!;
        dialog.aWebView.LoadUrl(given.network == "offline" ? "faqStart.html" : "faq404.html");
        // Said stands for a message from the page, so the test plays the page's part here.
        dialog.aWebView.webViewObject.Said!("getNetWorkStatus");
        game.Step();
        Assert.Equal(given.network == "offline", dialog.aWebView.webViewObject.Content.text.Contains("You are offline."));
        dialog.aWebView.webViewObject.Said!("event{\"eventName\":\"faq_open\",\"from\":\"home\"}");
        // An event without readable JSON must pass without an exception.
        dialog.aWebView.webViewObject.Said!("event no json");
        dialog.aWebView.webViewObject.Said!("hiddenContact");
        Assert.False(game.Shows("contactBtn"));
        // The first Escape goes back to the starting page, and only the second closes the window.
        game.Key("Escape");
        game.Expect(given.heading);
        game.Key("Escape");
        game.WaitGone("WebDialog");
    });

    [Fact]
    public void A_level_outside_all_rows_has_the_first_mode()
    {
        var hard = new TagHardLevel { dataList = [new() { Layer = 2, StartLevel = 5, EndLevel = 9, PosMode = 3 }] };
        // The end level belongs to the row, so 9 gives 3. Level 10 lies past it, and level 6 fits
        // the range but not the layer; both fall back to 1.
        Assert.Equal([3, 1, 1], [hard.GetLevelPosMode(2, 9), hard.GetLevelPosMode(2, 10), hard.GetLevelPosMode(1, 6)]);
    }
}
