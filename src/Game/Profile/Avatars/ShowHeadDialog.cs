/*
 * Builds the avatar showcase from Decorations.headItemView, with an extra page for the Facebook
 * picture when the player is logged in and that picture is at hand.
 */
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>Shows each avatar; the picture of the social account, if there is one, stands first.</summary>
public sealed class ShowHeadDialog : Showcase
{
    protected override string PageTemplate => "HeadDetailsItem.prefab";

    /// <summary>
    /// HeadFbShowItem passes a row carrying FBHeadID, which matches the id of the extra page.
    /// </summary>
    protected override string? FirstId => Arg<HeadConfig_Data>(0)?.ID;

    protected override async Task MakeFirstPages()
    {
        if (!FaceBookSDK.IsFacebookLoggedIn || PlayerInfoSystem.Current.GetPlayerFBPic() is not { } picture)
            return;
        // The window may have gone while the template loaded, hence the check after the await.
        if (await ResourceManager.LoadAsync<Template>("FbHeadDetailsItem.prefab") is { } template && !Gone)
            Add<FbHeadDetailsItem>(template).Show(picture);
    }

    protected override void MakePages(Template template) =>
        Decorations.headItemView.ForEach(cell => Add<HeadDetailsItem>(template).SetData(cell.itemData));
}
