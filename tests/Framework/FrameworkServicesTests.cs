/*
 * Exercises storage, frame queues, asset references, downloads, pictures, messages, system
 * failures and sound against the engine or the loaded game. Nearly every body is handed to Play,
 * which runs it in a process of its own with a Driver; where a test passes two bodies, the second
 * is a later life over the same store and sees only what the first one saved. Web.Serve supplies
 * the answers to requests by address. Results arrive while frames run, so a body calls Until,
 * Step, Run or Await before it asserts on them. Errors that a body provokes are read through
 * game.Errors, since those left over go into the verdict.
 */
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
        /// <summary>
        /// Holds either ending, the error's text or the body as UTF-8, so a test can wait for it to
        /// be non-null and compare one string. An empty body gives "" and still counts as an
        /// answer.
        /// </summary>
        public string? Outcome;

        public void OnError(int transactionId, string errorMessage) => Outcome = errorMessage;

        public void OnUpdate(int transactionId, float progress) { }

        public void OnSuccess(int transactionId, byte[] bytes) => Outcome = System.Text.Encoding.UTF8.GetString(bytes);
    }

    [Fact]
    public void The_last_set_of_a_key_wins_and_survives() => Play.Engine(
        game =>
        {
            // Setting a value equal to the default stores nothing: the next life finds no such
            // key.
            new IntPrefData("untouched", 4).Value = 4;
            Store.SetInt("shared", 5);
            var (first, second) = (new IntPrefData("shared"), new IntPrefData("shared"));
            // Both objects were made while the store held 5. The first is then set to the 5 it
            // started with; if it skipped that as no change, the 6 written here would survive.
            second.Value = 6;
            first.Value = 5;

            var notes = new ObjectPrefData<Notes>("notes", new Notes()) { Value = new Notes() };
            notes.Value.pages.Add(7);
            // Adding to the list happens behind the setter's back, so the object has to announce
            // the change itself to be saved.
            notes.Value.OnDataChange();
            // JSON that breaks off in the middle; the next life must get the default with its
            // empty list, not an exception.
            Store.SetText("damaged", "{\"pages\":[");

            Record.SetInt("vanishing", 1);
            Record.SaveCacheKey();
            // The key list was saved with this key in it, and the value is then removed underneath
            // it. The next life must trust the store: no key, and the fallback 9.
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
        // With the folder in place, a missing directory can't be the reason why the calls below
        // find or change nothing.
        Directory.CreateDirectory(FileUtils.TextPathName);
        // A path that climbs out, an absolute path and an empty name. Reads answer null or false
        // and SaveStringInFileAnsy throws, but SaveCacheText and DeleteFile return quietly, so for
        // those two the unchanged secret at the end is the proof.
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
        // Queued ahead of the "delayed" action, so that one runs only if the exception doesn't end
        // the round. A delay of -1 is due in the very next step.
        Loom.QueueOnMainThread(() => throw new InvalidOperationException(), -1);
        Loom.QueueOnMainThread(() => ran += "delayed ", -1);
        // An action queued by a running action waits for the following step. There it runs before
        // the frame queue, which gives up one entry a step.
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
        // Both loads begin before either is awaited, and together they must hold one reference,
        // not two.
        game.Await(Task.WhenAll(ResourceManager.LoadAsync<Template>(name), ResourceManager.LoadAsync<Template>(name)));
        Assert.Equal(1, Catalog.References(name));
        // The persistent load asks for an asset that the screen already holds; ReleaseAll must
        // then leave it in place.
        game.Await(ResourceManager.LoadAsync<Template>(name, persistent: true));
        ResourceManager.ReleaseAll();
        Assert.Equal(1, Catalog.References(name));

        var called = false;
        // With nothing to load, the callback has to come within the call, as no frame runs before
        // the assertion.
        ResourceManager.Preload<Template>([], _ => called = true);
        Assert.True(called);
    });

    [Fact]
    public void A_video_is_fetched_once() => Play.Engine(game =>
    {
        var (requests, answers) = (0, 0);
        // Numbering the answers makes a second fetch visible in the file's text as well as in the
        // count.
        Web.Serve(AppSettings.ContentServer, _ => Task.FromResult(WebAnswer.Of($"film {++requests}")));
        for (var use = 1; use <= 2; use++)
        {
            // Only a callback with true counts, so a false one leaves the wait below unmet.
            EngineCommUtil.LoadVideo("clue.mp4", cached => answers += cached ? 1 : 0);
            game.Until(() => answers == use);
        }
        Assert.Equal((1, "film 1"), (requests, File.ReadAllText(EngineCommUtil.GetVideoPath("clue.mp4"))));
    });

    [Fact]
    public void A_torn_download_goes_on_where_it_ended_and_a_silent_one_ends() => Play.Game(game =>
    {
        static WebAnswer Torn(string text, int status) => WebAnswer.Torn("torn", System.Text.Encoding.UTF8.GetBytes(text), status);
        // The Range header tells how much the client has kept. "ab" is followed by a request from
        // byte 2, which adds "c", then one from byte 3, which adds "def". The fourth download of
        // the same name can only come from the finished file, because a request without a Range
        // would be torn again.
        Web.Serve("https://pictures.test/part", request => Task.FromResult(request.Headers.GetValueOrDefault("Range") switch
        {
            null => Torn("ab", 200),
            "bytes=2-" => Torn("c", 206),
            "bytes=3-" => WebAnswer.Of("def", 206),
            var range => Torn(range, 500),
        }));
        // This server ignores the Range and sends everything with status 200. The "abc" already
        // kept must be replaced, as appending would give "abcabcdef".
        Web.Serve("https://pictures.test/whole", request =>
            Task.FromResult(request.Headers.ContainsKey("Range") ? WebAnswer.Of("abcdef") : Torn("abc", 200)));
        // The task never completes, so only the two-second timeout of the download can end it.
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
            // The file appears under its final name only after a complete download; until then
            // LoadFile gives "".
            Assert.Equal((outcome, outcome == "abcdef" ? outcome : ""), (listener.Outcome, Record.LoadFile(name)));
        }
        Assert.Empty(Directory.GetFiles(Store.Folder, "*.downloading"));
    });

    [Fact]
    public void A_group_of_downloads_answers_once_and_keeps_its_files_in_their_folder() => Play.Game(game =>
    {
        // The answer is the last letter of the address followed by the posted text, so the form
        // sent to "f" comes back as "fword=...". Addresses ending in "x" fail.
        Web.Serve("https://files.test/", request => Task.FromResult(WebAnswer.Of(request.Url[^1..] + request.Text, request.Url.EndsWith('x') ? 404 : 200)));
        var downloads = AppEngine.SDownloadManager;
        // A group that succeeds delivers the bytes of its last address, and one failure decides
        // the outcome of the whole group. Refused file names arrive through OnError too, not as
        // exceptions from the call.
        foreach (var (start, outcome) in new (Func<Listener, int>, string)[]
        {
            (listener => downloads.GetBytes(listener, ["https://files.test/a", "https://files.test/b"]), "b"),
            (listener => downloads.GetBytes(listener, ["https://files.test/x", "https://files.test/b"]), "HTTP 404"),
            (listener => downloads.PostBytes(listener, "https://files.test/f", new() { ["word"] = "tea & milk" }), "fword=tea%20%26%20milk"),
            (listener => downloads.GetBytes(listener, [new MultiDownloadMeta("https://files.test/c", "card.txt")]), "c"),
            (listener => downloads.GetBytes(listener, [new MultiDownloadMeta("https://files.test/c", "../card.txt")]), "\"../card.txt\" is not a plain file name."),
            (listener => downloads.GetBytes(listener, "no/address", isCache: true), "\"no/address\" is not a plain file name."),
        })
        {
            var listener = new Listener();
            start(listener);
            game.Until(() => listener.Outcome != null, 3);
            Assert.Equal(outcome, listener.Outcome);
        }
        Assert.Equal("c", File.ReadAllText(Path.Combine(Store.Folder, "Buffer", "card.txt")));
    });

    [Fact]
    public void Pictures_are_fetched_once_and_the_one_used_longest_ago_leaves_memory() => Play.Engine(game =>
    {
        byte[] png = Art.Named("items/coin").ToPng();
        int requests = 0;
        Web.Serve("https://pictures.test/", request =>
        {
            requests++;
            return Task.FromResult(request.Url.Contains("bad") ? WebAnswer.Of("", 404) : WebAnswer.Of(png));
        });
        // Memory has room for two pictures, so a third forces one out; the files keep theirs.
        var (memory, files) = (new MemoryCache(2), new StorageCache(Path.Combine(Store.Folder, "Pictures")));
        var batch = new ImageBatchLoader(new(new(memory, files), 1));
        Dictionary<string, Art>? came = null;
        batch.LoadImages(["https://pictures.test/1.png", "https://pictures.test/1.png", "https://pictures.test/bad.png", "https://pictures.test/2.png"], all => came = all);
        game.Until(() => came != null);
        // Four addresses with one repeated make three requests, and the failed one is left out of
        // the result, which leaves two pictures.
        Assert.Equal((2, 3), (came!.Count, requests));
        Assert.Contains("web fail", Assert.Single(game.Errors()));

        string first = ImageDownloader.FileOf("https://pictures.test/1.png"), second = ImageDownloader.FileOf("https://pictures.test/2.png");
        // This read counts as a use. The second picture is now the one used longest ago, so it
        // makes way for "third" but can still be read from its file.
        Assert.NotNull(memory.Get(first));
        memory.Set("third", came.Values.First());
        Assert.Equal((true, false, true), (memory.Get(first) != null, memory.Get(second) != null, files.Get(second) != null));
        Assert.Throws<ArgumentException>(() => files.Set("../out.png", came.Values.First()));

        var (pictures, errors) = (0, new List<string>());
        var downloader = new ImageDownloader();
        downloader.OnImageDownloaded += _ => pictures++;
        downloader.OnErrorMessage += errors.Add;
        requests = 0;
        downloader.DownloadImage("https://pictures.test/bad.png");
        downloader.DownloadImage("https://pictures.test/3.png");
        // Waits only for the good picture, yet the failing address must be finished by then. Four
        // requests fit three attempts at that address plus one for the good picture, with a single
        // error message for all the attempts.
        game.Until(() => pictures == 1);
        Assert.Equal((4, "Download Failed: HTTP 404"), (requests, Assert.Single(errors)));
    });

    [Fact]
    public void Forms_and_messages_reach_their_listeners() => Play.Game(game =>
    {
        // Echoes content type and body, so the expected text shows the encoding: "é" is sent as
        // its two UTF-8 bytes, %C3%A9.
        Web.Serve("https://forms.test/", request => Task.FromResult(WebAnswer.Of(request.ContentType + " " + request.Text, request.Url.EndsWith("no") ? 500 : 200)));
        foreach (var (url, expected) in new[]
        {
            ("https://forms.test/yes", "application/x-www-form-urlencoded;charset=utf8 a=1&b=%C3%A9"), ("https://forms.test/no", "InternalServerError"),
        })
        {
            string? heard = null;
            var form = new MSNetworkClass { m_OnSuccessAction = text => heard = text, m_OnErrorAction = text => heard = text };
            form.HttpPostRequest(url, new() { ["a"] = "1", ["b"] = "é" });
            game.Until(() => heard != null);
            Assert.Equal((expected, MSNetworkClassStatus.Complete), (heard, form.m_netStatus));
        }

        var messages = AppEngine.SNetworkManager;
        messages.SetUrl("https://echo.test/");
        Web.Serve("https://echo.test/", request => Task.FromResult(WebAnswer.Of(request.Body ?? [])));
        List<int> numbers = [];
        void Old(IncommingMessage message) => numbers.Add(-1);
        messages.SetHandler(7, Old);
        messages.SetHandler(7, message => numbers.Add(message.AsInt()));
        // The second SetHandler has already replaced Old. Removing Old must therefore leave the
        // newer handler, or the echo would reach nobody.
        messages.RemoveHandler(7, Old);
        // The server returns the message unchanged, so it comes back under the same number 7. 258
        // is 1 * 256 + 2, and a mix-up of byte order between writing and reading would change it.
        messages.SendMessage(7, 258, (status, _) => Assert.Equal(ResponseStatus.Success, status));
        game.Until(() => numbers.Count > 0);
        Assert.Equal([258], numbers);
    });

    [Fact]
    public void Ciphers_give_back_what_they_were_given()
    {
        Assert.Equal("Grüße", DESEncrypt.DesDecrypt(DESEncrypt.DesEncrypt("Grüße")));
        Assert.Equal("no cipher text", DESEncrypt.DesDecrypt("no cipher text"));
        Assert.Equal("tea", DESEncrypt.DesDecryptECB(Convert.ToBase64String(DESEncrypt.DesEncrypt("tea"u8.ToArray()))));
        // DES works on blocks of eight bytes. The three bytes are filled up with zeros that remain
        // after decryption, so a caller has to know the length of its data.
        Assert.Equal([1, 2, 3, 0, 0, 0, 0, 0], DESEncrypt.DesDecrypt("Eightkey", DESEncrypt.DesEncrypt("Eightkey", [1, 2, 3])!));
        // Base64 that holds no cipher text comes back as it was, while text that isn't Base64 at
        // all throws.
        Assert.Equal("AAEC", DESEncrypt.DesDecryptECB("AAEC"));
        Assert.Throws<FormatException>(() => DESEncrypt.DesDecryptECB("not Base64"));
    }

    sealed class FailingSystem : ISystem
    {
        int pauses;

        public override void Execute(float deltaTime) => throw new InvalidOperationException("out of order");

        public override void Pause(bool pause, int leaveTime)
        {
            // Only the first pause throws; later ones pass quietly.
            if (pauses++ == 0) throw new InvalidOperationException("restless");
        }
    }

    sealed class LaterSystem : ISystem
    {
        /// <summary>
        /// InstallSystem takes only the type, so the test has no instance to ask and listens
        /// through a static event instead.
        /// </summary>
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
        // A 0.1-second timer fits ten times into the second, with some room for how frames divide
        // it. A timer held up by the failing system would fall short.
        Assert.InRange(beats, 8, 10);
        Assert.Contains("out of order", Assert.Single(game.Errors()));

        var heard = 0;
        AppEngine.SSystemManager.InstallSystem<LaterSystem>();
        LaterSystem.Paused += () => heard++;
        AppEngine.ApplicationPause(true);
        // Errors hands over only what was logged since it was last read; "out of order" would
        // otherwise be here as well.
        Assert.Contains("restless", Assert.Single(game.Errors()));
        // The system installed after the failing one still hears of the pause.
        Assert.Equal(1, heard);
    });

    [Fact]
    public void A_message_hears_of_a_missing_network_at_once_and_of_silence_in_time() => Play.Game(game =>
    {
        Web.Serve(URLSetting.SERVER_SYNC_URL, _ => new TaskCompletionSource<WebAnswer>().Task);
        // Without a network the error must come within 0.1 seconds. With one, the server's silence
        // lasts until the message's own limit of three seconds, and the wait allows slightly more.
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
            // Playing a sound again while it still sounds adds a second voice and doesn't restart
            // the first.
            Assert.Equal(2, Audio.Sounding.Count(voice => voice.Name == "clickwordcell.wav"));

            (settings.Sound.Value, settings.Music.Value) = (false, false);
            game.Run(3);
            sound.PlaySFX("clickwordcell.wav");
            Assert.Empty(Audio.Sounding);
        },
        game =>
        {
            // The switches were stored by the first life, so this one starts silent. Turning music
            // on brings back one looping voice without a restart.
            Assert.Empty(game.Hear());
            AppEngine.SGameSettingManager.Music.Value = true;
            Assert.True(Assert.Single(Audio.Sounding).Loop);
        });
}
