/*
 * Fills a showcase page from one avatar row, which is stored first because id is read from it.
 */
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>A page of the avatar showcase.</summary>
public sealed class HeadDetailsItem : ShowcasePage
{
    public Label des = null!;
    public Picture bg = null!;

    private HeadConfig_Data? headData;

    public override string id => headData?.ID ?? "";

    protected override DecorationType Type => DecorationType.head;

    public void SetData(HeadConfig_Data? row)
    {
        headData = row;
        // A null row leaves id empty and the page's picture, text and button untouched.
        if (row == null)
            return;
        bg.Art = PictureOf(row.Resource);
        des.Text = row.DisplayName;
        SetButtonStatus();
    }
}
