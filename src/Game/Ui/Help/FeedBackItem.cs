/*
 * A click makes this item the dialog's choice before refreshing it, because RefreshClick compares
 * each item with curItem to show a single mark.
 */
namespace Tovel.Game;

/// <summary>One reason for reporting a clue.</summary>
public sealed class FeedBackItem : Component
{
    public Node select = null!;
    public Label reason = null!;

    private FeedBackDialog? curDialog;

    public void Init(FeedBackDialog dialog)
    {
        curDialog = dialog;
        select.Active = false;
    }

    public void Click()
    {
        curDialog?.curItem = this;
        curDialog?.Refresh();
    }

    public void RefreshClick() => select.Active = curDialog?.curItem == this;
}
