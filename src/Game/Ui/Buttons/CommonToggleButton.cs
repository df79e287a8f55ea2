namespace Tovel.Game;

/// <summary>A switch for a stored setting: <c>&lt;Switch class="CommonToggleButton" click="Click"/&gt;</c>.</summary>
public sealed class CommonToggleButton : AnimationToggle
{
    /// <summary>The place that is reported with a change; "no" reports nothing.</summary>
    public string From = "no";
    public string ReportName = "";
    public readonly Signal clickDelegate = new();

    public BoolPrefData? currentBool { get; private set; }

    public void SetBoolData(BoolPrefData currentBool)
    {
        this.currentBool = currentBool;
        SetStatus(currentBool.Value);
        IsOn = currentBool.Value;
    }

    public void Click()
    {
        if (currentBool == null)
            return;
        currentBool.Value = !currentBool.Value;
        m_inited = true;
        IsOn = currentBool.Value;
        PlaySound("btn_normal.wav");
        clickDelegate.Raise();
        if (From != "no")
            GameAnalyze.SettingReport(From, ReportName, currentBool.Value.ToString());
    }
}
