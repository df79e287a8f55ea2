namespace Tovel.Tests;

/// <summary>Lets a test have the windows to itself.</summary>
static class Windows
{
    public const string Sample = "SampleDialog.prefab";

    /// <summary>Takes the screens away from a started game, so that nothing opens a window but the test.</summary>
    public static void EmptyScreen(this Driver game)
    {
        game.Run(2);
        UIManager.CloseAll();
        UIManager.BlockUI(false);
        Stage.Clear();
        game.Run(1);
        game.Hear();
        game.Reports();
    }

    /// <summary>Opens a window and lets it arrive.</summary>
    public static UIWindowBase Open(this Driver game, string name, params object[] arguments)
    {
        UIManager.OpenUIAsync(name + ".prefab", OpenType.Stack, callback: null, arguments);
        game.Run(0.6);
        return UIManager.GetUI(name + ".prefab")!;
    }

    /// <summary>The numbers of the sample windows that can be seen, from the bottom of their stack.</summary>
    public static string ShownSamples() =>
        string.Join(' ', UIManager.UIStackManager.ListPopupWindow.Where(window => window.Node.Shown).Select(window => window.Arg(0, 1)));

    public static void Escape(this Driver game)
    {
        game.Key("Escape");
        game.Run(0.6);
    }

    /// <summary>Gathers the links that the game hands to the system from now on.</summary>
    public static List<string> WatchLinks()
    {
        var links = new List<string>();
        Log.Written += entry =>
        {
            if (entry.Text.StartsWith("Opened "))
                links.Add(entry.Text);
        };
        return links;
    }

    /// <summary>Counts the back keys that no window has used.</summary>
    public static Func<int> CountUnusedBackKeys()
    {
        int count = 0;
        KeyEventManager.AddBackPressListener(KeyEventManager.Priority.hpp, () => ++count > 0);
        return () => count;
    }
}
