namespace Tovel.Game;

/// <summary>The developer's way to any window.</summary>
public static class WindowCommands
{
    /// <summary>Whole numbers and flags among the arguments are passed as such, all else as text.</summary>
    [DevCommand("open")]
    public static void Open(string name, string? first = null, string? second = null)
    {
        string template = Path.ChangeExtension(name, ".prefab");
        if (!UIManager.IsLater(template) && Template.Find(template) == null)
            throw new ArgumentException($"There is no window {name}.");
        UIManager.OpenUIAsync(template, OpenType.Over, callback: null, [.. new[] { first, second }.OfType<string>().Select(Read)]);
    }

    [DevCommand("close")]
    public static void Close(string name) => UIManager.CloseUIByName(Path.ChangeExtension(name, ".prefab"));

    /// <summary>Takes the screens away and shows only this window; the program ends with the last window.</summary>
    public static void ShowAlone(string name)
    {
        UIManager.CloseAll();
        UIManager.BlockUI(false);
        Stage.Clear();
        Log.Guard(() => Open(name));
        Tween.Call(null, 0.5f, () => UIManager.UILayerManager.StartRoutine(QuitAfterLastWindow()));
    }

    private static IEnumerator QuitAfterLastWindow()
    {
        while (!UIManager.isEmpty())
            yield return Wait.Seconds(0.25f);
        Stage.RequestQuit();
    }

    private static object Read(string text) => int.TryParse(text, out int number) ? number : bool.TryParse(text, out bool flag) ? flag : text;
}
