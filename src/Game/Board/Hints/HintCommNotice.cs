namespace Tovel.Game;

/// <summary>Explains a hint while it is aimed, or names the level at which it opens. Opened with the hint, and perhaps that level.</summary>
public sealed class HintCommNotice : DroppingNotice
{
    public Picture iconImage = null!;
    public Node normalDes = null!;
    public Node lockDes = null!;
    public Label titleText = null!;
    public Label desText = null!;
    public Label levelText = null!;
    public Art? hint1;
    public Art? hint2;
    public Art? hint3;
    public Art? hint4;

    public override void OnOpen()
    {
        base.OnOpen();
        UIManager.CloseUIByName("ThemeNotice.prefab");
        var hint = (BaseHint)objs[0];
        titleText.Text = hint.GetHintTitle();
        titleText.Node.Active = false;
        (iconImage.Art, desText.Text) = hint switch
        {
            SpecificCellHint => (hint1, "Select a square, reveals a single letter of your choice"),
            KeyboardHint => (hint2, "Select a row to clear unused letters and get 2 hints"),
            SpecificWordHint => (hint4, "Select a row, reveals an entire word"),
            _ => (hint3, desText.Text),
        };
        autoClose = objs.Length == 2;
        if (autoClose)
            levelText.Text = $"LEVEL {objs[1]}";
        normalDes.Active = !autoClose;
        lockDes.Active = autoClose;
    }

    /// <summary>The back key gives up the aiming too, which would else go on unexplained.</summary>
    public override void CloseByBackPress()
    {
        if (objs is [BaseDragHint hint])
            hint.StopAiming();
        Close();
    }
}
