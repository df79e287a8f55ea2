/*
 * Init hands the line its group and the dialog; a click passes both title and rows back to
 * ShowQuestions. Before Init a click does nothing.
 */
namespace Tovel.Game;

/// <summary>The line of one group of questions.</summary>
public sealed class FAQItem : Component
{
    public Label title = null!;

    private FAQSliderDialog? dialog;
    private List<FAQConfig_Data> datas = [];

    public void Init(FAQSliderDialog dialog, string catalog, List<FAQConfig_Data> rows)
    {
        this.dialog = dialog;
        datas = rows;
        title.Text = catalog;
    }

    public void OnClick() => dialog?.ShowQuestions(title.Text, datas);
}
