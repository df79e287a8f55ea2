namespace Tovel.Game;

/// <summary>Reports a clue by mail, with one reason. Its argument is the clue.</summary>
public sealed class FeedBackDialog : UIWindowBase
{
    public Label questionDes = null!;
    public List<FeedBackItem> items = [];

    private string subject = "";

    public FeedBackItem? curItem { get; set; }

    /// <summary>Names the volume and level on the board. The shelf sets it.</summary>
    public static Func<string> ShelfLevel { private get; set; } = () => "";

    public override void OnOpen()
    {
        base.OnOpen();
        subject = Arg<object>(0)?.ToString() ?? "";
        questionDes.Text = subject;
        items.ForEach(item => item.Init(this));
        items.FirstOrDefault()?.Click();
    }

    public override void OnRefresh() => items.ForEach(item => item.RefreshClick());

    public void ClickOk()
    {
        if (!ResponseClick)
            return;
        XUtils.SendEmail($"Report Word - {LevelTag()} - {curItem?.reason.Text} - {subject}", AppSettings.WordMail);
        Close();
    }

    private static string LevelTag() => DataManager.ProcessData._GameMode switch
    {
        GameMode.Classic => "Cl_" + Player.ClassicLevel.Value,
        GameMode.DailyCross or GameMode.OneWord => Clock.UtcNow.ToString("yyyyMMdd"),
        GameMode.Elite => "CC__" + ShelfLevel(),
        _ => "else",
    };
}
