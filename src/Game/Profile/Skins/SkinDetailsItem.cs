/*
 * Fills a showcase page with a skin's preview picture and name.
 */
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>A page of the skin showcase.</summary>
public sealed class SkinDetailsItem : ShowcasePage
{
    public Label des = null!;
    public Picture bg = null!;

    public GameSkinConfig_Data? skinData { get; private set; }

    public override string id => skinData?.ID ?? "";

    protected override DecorationType Type => DecorationType.skin;

    public void SetData(GameSkinConfig_Data? row)
    {
        // Set even for null, which makes id empty and leaves the picture, text and buttons as they
        // were.
        skinData = row;
        if (row == null)
            return;
        bg.Art = PictureOf(row.PreviewImg);
        des.Text = row.DisplayName;
        SetButtonStatus();
    }
}
