namespace Tovel.Game;

/// <summary>The offer before a level of the main line: on every level, on hard ones only, or never.</summary>
public class ClassicUpgradePreVideoState : BasePreVideoState
{
    private const int EveryLevel = 1, HardLevels = 2;

    private PicturedQuestionDisplay? Clue => GameManager.GetEntity<PicturedQuestionDisplay>();

    protected virtual bool IsHard => Levels.IsHardLevel(classicLevel);

    protected override bool HintSwitch => config?.ClassicSwitch switch
    {
        EveryLevel => true,
        HardLevels => IsHard,
        _ => false,
    };

    protected override void ShowDialog()
    {
        if (HintSwitch)
            Clue?.SetBoxesVisible(false, useAni: false);
        base.ShowDialog();
    }

    protected override void OnVideoComplete(bool coin)
    {
        base.OnVideoComplete(coin);
        var run = DataManager.ProcessData;
        run.ClassicDayWatchVideoCount++;
        run.ClassicDayCloseVideoCount = 0;
        if (!coin)
            run.ClassicWatchVideoTimes++;
        LogChance(coin ? "3" : "2", ChanceType);
    }

    protected override void OnVideoCancel()
    {
        // Bees bring the clue's boxes back when they are done; without them, nobody else would.
        Clue?.SetBoxesVisible(true, useAni: true);
        if (++DataManager.ProcessData.ClassicDayCloseVideoCount >= config?.ClassicDayDisturbLimit)
            LogChance("1", "CloseClassicBeforeGameVideo");
    }
}
