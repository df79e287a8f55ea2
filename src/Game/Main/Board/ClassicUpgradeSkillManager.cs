namespace Tovel.Game;

/// <summary>The hints of the main board; an open picture or video steps aside while one is in use.</summary>
public sealed class ClassicUpgradeSkillManager : BaseSkillManager
{
    private ClassicUpgradeQuestionDisplay? questionDisplay => GameManager.GetEntity<ClassicUpgradeQuestionDisplay>();

    public override void OnHintStart(BaseHint hint)
    {
        base.OnHintStart(hint);
        questionDisplay?.SetBoxesVisible(false, useAni: true);
    }

    public override void OnHintEnd(BaseHint hint)
    {
        questionDisplay?.SetBoxesVisible(true, useAni: true);
        base.OnHintEnd(hint);
    }
}
