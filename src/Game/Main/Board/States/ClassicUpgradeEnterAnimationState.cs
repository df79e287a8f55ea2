using System.Collections;

namespace Tovel.Game;

/// <summary>Shows how long the board is, and brings in its theme.</summary>
public sealed class ClassicUpgradeEnterAnimationState : BaseEnterAnimationState
{
    protected override IEnumerator EnterAnim()
    {
        yield return Wait.Seconds(0.5f);
        GameManager.GetEntity<BaseSkillManager>()?.Appear();
        var board = GameManager.GetEntity<ClassicUpgradeCellManager>()!;
        board.PlayPreviewAni(() =>
        {
            // The top row was solved at an earlier visit.
            if (board.LevelMode == UpgradeLevelMode.bomb && board.Words[0].IsComplete)
                StartCoroutine(Win(board));
            else
                StartCoroutine(board.ShowThemeAni(OnCompleted));
        });
    }

    private IEnumerator Win(ClassicUpgradeCellManager board)
    {
        yield return board.PayBeeCoins();
        GameManager.WinGame(true);
    }
}
