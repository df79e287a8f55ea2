/*
 * Extends the base settings window for use inside a level: opening it decides which rows are
 * visible, and InitToggleButton binds two more switches to their stored settings. The shop, help,
 * email and FAQ buttons do nothing while ResponseClick is false; OnClickSetting and WinGame skip
 * that check.
 */
namespace Tovel.Game;

/// <summary>The settings inside a level.</summary>
public sealed class LevelSettingPanel : BaseSettingPanel
{
    public CommonToggleButton Slot = null!, highLightFreeLetters = null!;
    public Node winGameBtn = null!, highlightBtn = null!;

    /// <summary>The switches that a crossword has no use for.</summary>
    public Node? ToggleButtons2;

    public override void OnOpen()
    {
        base.OnOpen();
        winGameBtn.Active = IsDeveloper;
        highlightBtn.Active = HasFreeLetters;
        ToggleButtons2?.Active = PlayModeMgr.IsNormalMode;
        GameAnalyze.SettingReport("Level", "", "");
    }

    public override void InitToggleButton()
    {
        base.InitToggleButton();
        Slot.SetBoolData(Settings.SelectFirstSolt);
        highLightFreeLetters.SetBoolData(Settings.MarkFlyCell);
    }

    public void OnClickShop()
    {
        if (ResponseClick)
            UIManager.OpenUIAsync(Shop);
    }

    public void OnClickHelp()
    {
        if (!ResponseClick)
            return;
        // Closes this window before the help opens, with the page picked by play mode: the classic
        // one in normal mode, the crossword one otherwise.
        Close();
        UIManager.OpenUIAsync(PlayModeMgr.IsNormalMode ? "ClassicSettingHelpDialog.prefab" : "CrossSettingHelpDialog.prefab");
    }

    public void OnClickEmail()
    {
        if (ResponseClick)
            WriteToSupport();
    }

    public void OnClickFAQ()
    {
        if (ResponseClick)
            Close();
    }

    public void OnClickSetting() => Close();

    public void WinGame()
    {
        Stage.Find<BaseGameManager>()?.WinGame();
        Close();
    }
}
