/*
 * Init sets the dialog and the row together, so a click that finds a dialog also has a row to
 * show.
 */
namespace Tovel.Game;

/// <summary>The line of one question.</summary>
public sealed class FAQSubItem : Component
{
    public Label title = null!;

    private FAQSliderDialog? dialog;
    private FAQConfig_Data? data;

    public void Init(FAQSliderDialog dialog, FAQConfig_Data row)
    {
        this.dialog = dialog;
        data = row;
        title.Text = row.Title;
    }

    public void OnClick() => dialog?.ShowAnswer(data!);
}
