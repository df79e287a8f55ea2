namespace Tovel.Drive;

/// <summary>Short ways through the game, for the tests and the contact sheet.</summary>
public static class Ways
{
    /// <summary>Makes the player one who has seen every guide.</summary>
    public static void SkipGuides()
    {
        foreach (var mark in Player.Fields.OfType<BoolSyncField>().Where(field => field.FieldName.StartsWith("guide"))) mark.Value = true;
        Player.GuideThemeWord_KeyWords.Value = "1111";
    }

    /// <summary>Leaves the newest window by its cross, or else by its main button; false if there is none.</summary>
    public static bool LeaveTopWindow()
    {
        if (UIManager.GetTopUI() is not { } window) return false;
        window.Node.AllBelow<Button>(hiddenToo: false)
            .OrderByDescending(button => button.Node.Name.Contains("close", StringComparison.OrdinalIgnoreCase)).ThenByDescending(button => button.IsMain)
            .FirstOrDefault(button => button.Press());
        return true;
    }

    /// <summary>Runs until the start has led to its first screen, and the curtain has lifted.</summary>
    public static void UntilStarted(this Driver game) =>
        game.Until(() => !DataManager.ProcessData.firstGoToGameScene && UIManager.GetUI(GameLoadingWindow.Template) == null);

    /// <summary>Loads the player's level, as Play does before it opens the board.</summary>
    public static void LoadLevel(this Driver game)
    {
        bool loaded = false;
        AppEngine.GetSystem<ClassicGameSystem>().LoadClassicLevel(Player.ClassicLevel.Value, ok => loaded = ok);
        game.Until(() => loaded, 40, "the level");
    }

    public static void UntilPlaying(this Driver game) =>
        game.Until(() => Stage.Find<BaseGameManager>()?.fsmManager?.IsInPlayingState == true, 20, "the player's turn");

    /// <summary>Types right answers and dismisses guides, until so many more rows are solved or the level is won.</summary>
    public static void Solve(this Driver game, int rows = 1000)
    {
        var typing = BoardCommands.StartSolving(rows);
        game.Until(() => !typing.Running, 120, "the rows to be solved");
    }

    /// <summary>Publishes remote values, and runs until the game has them.</summary>
    public static void Publish(this Driver game, params (string Key, string Value)[] values)
    {
        foreach (var (key, value) in values) LocalRemoteConfig.Publish(key, value);
        game.Run(2);
    }

    public static void Publish(this Driver game, string key, string value) => game.Publish((key, value));
}
