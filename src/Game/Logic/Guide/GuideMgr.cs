namespace Zumbrile.Guide;

/// <summary>The lesson on the first logic page: six windows, of which each opens the next.</summary>
public static class GuideMgr
{
    private static readonly string[] steps = ["AboutLogic", "BeginLevel", "TapOnTheCell", "FirstAnswer", "UseHint", "UseHintFinish"];

    /// <summary>The next step to show. It moves on when a step opens, so that none is shown twice.</summary>
    public static IntPrefData logicGuideStep { get; } = new("GuideMgr.logicGuideStep");

    public static bool CheckGuide()
    {
        if (Player.LogicCurLevel.Value != 1 || GameMgr.currentGameMode != LogicGameMode.Normal || logicGuideStep.Value >= steps.Length)
            return false;
        UIManager.OpenUIAsync(steps[logicGuideStep.Value] + ".prefab");
        logicGuideStep.Value++;
        return true;
    }

    [DevCommand("logic-guide")]
    public static void LogicGuide()
    {
        logicGuideStep.Value = 0;
        GameMgr.EnterGame();
    }
}
