namespace Tovel.Sheet;

/// <summary>One tour's life of the game, with a camera.</summary>
sealed class Visit(Driver game, Order order)
{
    static readonly (string Name, int Wide, int High)[] Sizes = [("phone", 540, 960), ("tall", 440, 1060), ("wide", 1440, 810)];

    readonly HashSet<string> seen = [.. order.Windows];
    readonly Dictionary<string, string> faults = [];
    int pictures;

    public Driver Game => game;

    public static int Serve(Order order)
    {
        var answers = Console.Out;
        Console.SetOut(Console.Error);
        var store = Directory.CreateTempSubdirectory("tovel-sheet-");
        var game = new Driver(new LaunchOptions { StoreFolder = store.FullName, Seed = 1 });
        Outside.Set(LocalAdMediation.Service, "nofill");
        var visit = new Visit(game, order);
        visit.Try(() => ContactSheet.Tours[order.Tour](visit));
        game.Quit();
        store.Delete(recursive: true);
        answers.Write(Json.Write(new Findings(visit.pictures, [.. visit.seen], [.. visit.faults.Values])));
        return 0;
    }

    public bool HasSeen(string template) => seen.Contains(template);

    /// <summary>Lets things arrive, then inspects the screen and takes it at every size.</summary>
    public void Picture(string name, double afterSeconds = 0.8)
    {
        Inspect(name, afterSeconds);
        pictures++;
        foreach (var (size, wide, high) in Sizes) Save(size, name, wide, high);
    }

    /// <summary>A picture for a sheet of its own, at a phone's size.</summary>
    public void Thumbnail(string sheet, string name)
    {
        Inspect(name, 0.8);
        pictures++;
        Save(sheet, name, Sizes[0].Wide, Sizes[0].High);
    }

    /// <summary>A row of pictures from now on, so many frames apart. Tall, to show what waits outside the layout.</summary>
    public void Strip(string name, int framesApart)
    {
        for (int i = 0; i < Paste.Columns; i++)
        {
            pictures++;
            Save(ContactSheet.Motions, $"{name} {i * framesApart * Driver.FrameSeconds:0.00} s", 270, 650);
            for (int frame = 1; frame < framesApart; frame++) game.Step();
        }
    }

    /// <summary>Opens a window over what is there, takes its picture, and closes it.</summary>
    public void Window(string name, double afterSeconds = 1.2, params object?[] arguments) => Try(() =>
    {
        string template = Path.ChangeExtension(name, ".prefab");
        UIManager.OpenUIAsync(template, OpenType.Over, callback: null, arguments);
        Picture(Path.GetFileNameWithoutExtension(name), afterSeconds);
        UIManager.CloseUIByName(template);
        game.Run(0.6);
        UIManager.CloseAll();
    });

    /// <summary>Carries out lines of a Drive script.</summary>
    public void Do(params string[] lines) => Array.ForEach(lines, line => game.Do(line));

    /// <summary>Starts the game as a player who knows every guide, and goes home at a level.</summary>
    public void GoHome(int level)
    {
        game.Load();
        game.UntilStarted();
        SetLevel(level);
        DataManager.PlayerData.CurClassicWorldID.Value = 0;
        DataManager.PlayerData.IsRecommend.Value = true;
        MainSceneDirector.Instance!.SwitchUi(GameUI.Home);
        game.Until(() => !Answer() && Stage.Find<HomeRoot>()?.GetCurrentShowRoot()?.fsmManager.IsIdle() == true, 60, "the home screen");
    }

    public void GoToBoard(int level)
    {
        SetLevel(level);
        game.LoadLevel();
        MainSceneDirector.Instance!.SwitchUi(GameUI.Home);
        game.Step();
        DataManager.ProcessData._GameMode = GameMode.Classic;
        MainSceneDirector.Instance.SwitchUi(GameUI.Game);
        game.Run(0.5);
    }

    /// <summary>Presses the main button of the top window, if there is one.</summary>
    public static bool Answer()
    {
        if (UIManager.GetTopUI() is not { } window) return false;
        // The player's card and the styles lead to each other for ever.
        if (window is Profile or DecorationDialog)
        {
            window.Close();
            return true;
        }
        if (window is ShopBaseDialog shop)
        {
            shop.CloseButton.Press();
            return true;
        }
        window.Node.AllBelow<Button>(hiddenToo: false).OrderByDescending(button => button.IsMain).FirstOrDefault(button => button.Press());
        return true;
    }

    static void SetLevel(int level)
    {
        UIManager.CloseAll();
        Ways.SkipGuides();
        Player.ClassicLevel.Value = level;
        Player.ClassicLevel.ResetLastValue();
        SyncDataAccesser.ForgetPlayInProgress();
    }

    void Try(Action step)
    {
        try
        {
            step();
        }
        catch (Exception failure)
        {
            Blame("stopped", failure.Message, failure is DriveException ? failure.Message : $"{failure}");
        }
        foreach (string error in game.Errors()) Blame("logged", error, error);
    }

    /// <summary>Measures the texts without taking a picture.</summary>
    public void Inspect(string name, double afterSeconds)
    {
        game.Run(afterSeconds);
        seen.UnionWith(Stage.FindAll<UIWindowBase>().Where(window => window.Node.Alpha > 0.9f).Select(window => window.Node.Name));
        foreach (var (label, fault) in Legibility.Faults()) Blame(name, label.PlainText + fault[..4], $"\"{label.PlainText}\" {fault} ({label.Node.Path})");
    }

    void Blame(string when, string what, string fault) => faults.TryAdd(what, $"{order.Tour}, {when}: {fault.ReplaceLineEndings(" ")}");

    void Save(string sheet, string name, int wide, int high)
    {
        if (order.Folder is null) return;
        Screen.Resize(wide, high);
        game.Step();
        using var image = Painter.Snapshot();
        int tour = ContactSheet.TourNames.ToList().IndexOf(order.Tour);
        Paste.Write(image, Path.Combine(order.Folder, sheet, $"{tour}{pictures:000} {name}.jpg"));
    }
}
