namespace Tovel.Game;

/// <summary>The ways onto the stage of a quiz and off it, each behind the curtain.</summary>
public static class TriviaStage
{
    private const string Curtain = "TriviaGameLoading.prefab", ClosingCurtain = "TriviaGameLoading_Closed.prefab";
    private const float LiftDelay = 0.2f;

    /// <summary><paramref name="covered"/> runs when the curtain hides the screen.</summary>
    public static void Enter(GameMode quiz, Action? covered = null) => Switch(Curtain, GameUI.Game, () =>
    {
        DataManager.ProcessData._GameMode = quiz;
        covered?.Invoke();
    });

    /// <summary>Leaves for the home screen.</summary>
    public static void Leave() => Switch(ClosingCurtain, GameUI.Home, () => DataManager.ProcessData._GameMode = GameMode.None);

    private static void Switch(string curtain, GameUI screen, Action covered) => UIManager.OpenUIAsync(curtain, OpenType.Replace, (_, _) =>
    {
        covered();
        MainSceneDirector.Instance!.SwitchUi(screen, _ => TimersManager.SetTimer(LiftDelay, () => UIManager.CloseUIByName(curtain)));
    });

    /// <summary>For developers: opens a quiz that has no entrance of its own, "night" or "cards", with a ticket in hand.</summary>
    [DevCommand("quiz")]
    public static void Open(string show)
    {
        AppEngine.GetSystem<CardTriviaSystem>().ChangeChanelForTest();
        if (show == "night" && Player.TriviaTicket.Value < 1)
            DataManager.Inventory.RewardInventory("", InventoryType.TriviaTicket, 1, RewardLocation.TriviaNight);
        Enter(show == "cards" ? GameMode.CardTrivia : GameMode.Trivia);
    }

    /// <summary>For developers: chooses the right answer, or a wrong one, if a question of any quiz waits for it.</summary>
    [DevCommand("trivia-answer")]
    public static bool Answer(bool right = true) => Trivia.TriviaPuzzleDialog.Choose(right) || Stage.Find<TriviaAnswers>()?.Press(right) == true;
}
