using VideZozadazor.Prefs;
using Record = VideZozadazor.Record;

namespace Tovel.Tests;

/// <summary>Stored values, queues, loads, downloads and sound, on the running engine.</summary>
public class FrameworkServicesTests
{
    public sealed class Notes : PrefObject
    {
        public List<int> pages = [];
    }

    sealed class Listener : IDownloadListener
    {
        public string? Outcome;

        public void OnError(int transactionId, string errorMessage) => Outcome = errorMessage;

        public void OnUpdate(int transactionId, float progress) { }

        public void OnSuccess(int transactionId, byte[] bytes) => Outcome = System.Text.Encoding.UTF8.GetString(bytes);
    }

    [Fact]
    public void The_last_set_of_a_key_wins_and_survives() => Play.Engine(
        game =>
        {
            new IntPrefData("untouched", 4).Value = 4;
            Store.SetInt("shared", 5);
            var (first, second) = (new IntPrefData("shared"), new IntPrefData("shared"));
            second.Value = 6;
            first.Value = 5;

            var notes = new ObjectPrefData<Notes>("notes", new Notes()) { Value = new Notes() };
            notes.Value.pages.Add(7);
            notes.Value.OnDataChange();
            Store.SetText("damaged", "{\"pages\":[");

            Record.SetInt("vanishing", 1);
            Record.SaveCacheKey();
            Store.Delete("vanishing");
        },
        game =>
        {
            Record.Init();
            Assert.Equal((false, 5), (Store.Has("untouched"), Store.GetInt("shared")));
            Assert.Equal([7], new ObjectPrefData<Notes>("notes", new Notes()).Value.pages);
            Assert.Empty(new ObjectPrefData<Notes>("damaged", new Notes()).Value.pages);
            Assert.Equal((false, 9), (Record.HasKey("vanishing"), Record.GetInt("vanishing", 9)));
        });

    [Fact]
    public void No_file_name_leads_out_of_its_folder() => Play.Engine(game =>
    {
        File.WriteAllText(Path.Combine(Store.Folder, "secret"), "x");
        Directory.CreateDirectory(FileUtils.TextPathName);
        foreach (var name in new[] { "../../secret", Path.Combine(Store.Folder, "secret"), "" })
        {
            Assert.Null(CommUtil.LoadCacheCard(name));
            Assert.False(Record.HasFile(name));
            Assert.Throws<ArgumentException>(() => Record.SaveStringInFileAnsy("y", name));
            CommUtil.SaveCacheText(name, [1]);
            FileUtils.DeleteFile(FileUtils.TextPathName, name);
        }
        Assert.Equal("x", Record.LoadFile("secret"));
    });

    [Fact]
    public void A_failing_queued_action_is_logged_and_drops_no_other() => Play.Engine(game =>
    {
        var ran = "";
        Loom.AddFrameQueue(() => ran += "frame1 ");
        Loom.AddFrameQueue(() => ran += "frame2");
        Loom.QueueOnMainThread(() => throw new InvalidOperationException(), -1);
        Loom.QueueOnMainThread(() => ran += "delayed ", -1);
        Loom.QueueOnMainThread(() => Loom.QueueOnMainThread(() => ran += "next "));
        game.Step();
        Assert.Equal("delayed frame1 ", ran);
        game.Step();
        Assert.Equal("delayed frame1 next frame2", ran);
        Assert.Single(game.Errors());
    });

    [Fact]
    public void A_change_of_screen_releases_only_what_the_screen_took() => Play.Engine(game =>
    {
        const string name = "LoadingScene.prefab";
        game.Await(Task.WhenAll(ResourceManager.LoadAsync<Template>(name), ResourceManager.LoadAsync<Template>(name)));
        Assert.Equal(1, Catalog.References(name));
        game.Await(ResourceManager.LoadAsync<Template>(name, persistent: true));
        ResourceManager.ReleaseAll();
        Assert.Equal(1, Catalog.References(name));

        var called = false;
        ResourceManager.Preload<Template>([], _ => called = true);
        Assert.True(called);
    });

    [Fact]
    public void A_video_is_fetched_once() => Play.Engine(game =>
    {
        var (requests, answers) = (0, 0);
        Web.Serve(AppSettings.ContentServer, _ => Task.FromResult(WebAnswer.Of($"film {++requests}")));
        for (var use = 1; use <= 2; use++)
        {
            EngineCommUtil.LoadVideo("clue.mp4", cached => answers += cached ? 1 : 0);
            game.Until(() => answers == use);
        }
        Assert.Equal((1, "film 1"), (requests, File.ReadAllText(EngineCommUtil.GetVideoPath("clue.mp4"))));
    });

    [Fact]
    public void A_torn_download_goes_on_where_it_ended_and_a_silent_one_ends() => Play.Game(game =>
    {
        static WebAnswer Torn(string text, int status) => WebAnswer.Torn("torn", System.Text.Encoding.UTF8.GetBytes(text), status);
        Web.Serve("https://pictures.test/part", request => Task.FromResult(request.Headers.GetValueOrDefault("Range") switch
        {
            null => Torn("ab", 200),
            "bytes=2-" => Torn("c", 206),
            "bytes=3-" => WebAnswer.Of("def", 206),
            var range => Torn(range, 500),
        }));
        Web.Serve("https://pictures.test/whole", request =>
            Task.FromResult(request.Headers.ContainsKey("Range") ? WebAnswer.Of("abcdef") : Torn("abc", 200)));
        Web.Serve("https://pictures.test/silent", _ => new TaskCompletionSource<WebAnswer>().Task);
        (string, string)[] downloads =
        [
            ("part", "torn"), ("part", "torn"), ("part", "abcdef"), ("part", "abcdef"),
            ("whole", "torn"), ("whole", "abcdef"), ("silent", "time out"),
        ];
        foreach (var (name, outcome) in downloads)
        {
            var listener = new Listener();
            AppEngine.SDownloadManager.GetBytes(listener, "https://pictures.test/" + name, isCache: true, timeout: 2);
            game.Until(() => listener.Outcome != null, 3);
            Assert.Equal((outcome, outcome == "abcdef" ? outcome : ""), (listener.Outcome, Record.LoadFile(name)));
        }
        Assert.Empty(Directory.GetFiles(Store.Folder, "*.downloading"));
    });

    sealed class FailingSystem : ISystem
    {
        int pauses;

        public override void Execute(float deltaTime) => throw new InvalidOperationException("out of order");

        public override void Pause(bool pause, int leaveTime)
        {
            if (pauses++ == 0) throw new InvalidOperationException("restless");
        }
    }

    sealed class LaterSystem : ISystem
    {
        public static event Action? Paused;

        public override void Pause(bool pause, int leaveTime) => Paused?.Invoke();
    }

    [Fact]
    public void A_system_that_fails_in_every_frame_stops_nothing_else_and_is_logged_once() => Play.Game(game =>
    {
        AppEngine.SSystemManager.InstallSystem<FailingSystem>();
        var beats = 0;
        VideZozadazor.TimersManager.SetLoopableTimer(0.1f, () => beats++);
        game.Run(1);
        Assert.InRange(beats, 8, 10);
        Assert.Contains("out of order", Assert.Single(game.Errors()));

        var heard = 0;
        AppEngine.SSystemManager.InstallSystem<LaterSystem>();
        LaterSystem.Paused += () => heard++;
        AppEngine.ApplicationPause(true);
        Assert.Contains("restless", Assert.Single(game.Errors()));
        Assert.Equal(1, heard);
    });

    [Fact]
    public void A_message_hears_of_a_missing_network_at_once_and_of_silence_in_time() => Play.Game(game =>
    {
        Web.Serve(URLSetting.SERVER_SYNC_URL, _ => new TaskCompletionSource<WebAnswer>().Task);
        foreach (var (reachable, expected, seconds) in new[] { (false, ResponseStatus.Error, 0.1), (true, ResponseStatus.Timeout, 3.1) })
        {
            Web.Reachable = reachable;
            ResponseStatus? heard = null;
            AppEngine.SNetworkManager.SendMessage(1, "{}", (status, _) => heard = status, timeoutSecs: 3);
            game.Until(() => heard != null, seconds);
            Assert.Equal(expected, heard);
        }
    });

    [Fact]
    public void Sound_follows_the_players_switches() => Play.Game(
        game =>
        {
            var (sound, settings) = (AppEngine.SSoundManager, AppEngine.SGameSettingManager);
            sound.PlaySFX("clickwordcell.wav");
            sound.PlaySFX("clickwordcell.wav");
            Assert.Equal(2, Audio.Sounding.Count(voice => voice.Name == "clickwordcell.wav"));

            (settings.Sound.Value, settings.Music.Value) = (false, false);
            game.Run(3);
            sound.PlaySFX("clickwordcell.wav");
            Assert.Empty(Audio.Sounding);
        },
        game =>
        {
            Assert.Empty(game.Hear());
            AppEngine.SGameSettingManager.Music.Value = true;
            Assert.True(Assert.Single(Audio.Sounding).Loop);
        });
}
