/*
 * Brings in the skills, reports the start, and then either ends the state or waits for an answer
 * about a replay. In the latter case the dialog calls OnChoose, which alone ends the state. The
 * choice reaches CrossDisplayOnlyState through IsPlayed.
 */
namespace Tovel.Game;

/// <summary>The intro of a level, at whose end a player who has passed it before says what to do with it.</summary>
public sealed class CrossEnterAnimationState : BaseEnterAnimationState
{
    private CrossLevelProgressData? Progress => GameManager.BaseProgressData as CrossLevelProgressData;

    public void OnChoose(int result)
    {
        // Ignores an answer that comes after the game is gone, or a second one, as the first
        // clears TipReplay.
        if (!GameManager.Exists() || Progress is not { TipReplay: true } progress)
            return;
        // Cleared before saving, so that the stored progress does not ask again.
        progress.TipReplay = false;
        ((CrossFsmManager)FsmManager).IsPlayed = result > 0;
        GameManager.SaveLocal();
        OnCompleted();
    }

    protected override IEnumerator EnterAnim()
    {
        yield return Wait.Seconds(0.5f);
        GameManager.GetEntity<BaseSkillManager>()?.Appear();
        yield return Wait.Seconds(0.2f);
        Log.Guard(ReportStart);
        if (Progress is { TipReplay: true })
            UIManager.OpenUIAsync("EliteLevelContinueDialog.prefab", OpenType.Replace, null, (Action<int>)OnChoose);
        else
            OnCompleted();
    }

    private void ReportStart()
    {
        var shelf = AppEngine.GetSystem<EliteSystem>();
        bool replay = GameManager.GameTempData is CrossGameCollectData { IsReplay: true };
        // The flag is reversed here: a replay is sent as 0, a first pass as 1.
        GameAnalyze.LogCrossTovelPass($"{shelf.currentWordID}", $"{shelf.currentLevelID}", "0", "1", replay ? "0" : "1", $"{Player.Coin.Value}",
            $"{Player.Hint1.Value}", $"{Player.Hint2.Value}", $"{Player.Hint3.Value}", $"{Player.Hint4.Value}", $"{Player.Bee.Value}");
    }
}
