/*
 * Carries a request for the title guide through a flag in the root machine's data: Ask sets it and
 * requests a refresh, CheckToShowGuide clears it and returns the guide's number, and ShowGuide
 * opens the guide on the first title.
 */
namespace Tovel.Game;

/// <summary>Leads to the first title, and from there on to wearing it. Only a developer's command asks for it so far.</summary>
public sealed class DecorationRootGuideState : BaseThemeGuideState
{
    private const string Asked = "titleGuide";

    private enum Guide
    {
        None = 0,
        Title = 1,
    }

    [DevCommand("title-guide")]
    public static void Ask()
    {
        Stage.Find<HomeRootFsmManager>()!.SetData<VarBool>(Asked, true);
        HomeRootFsmManager.CheckRefresh(HomeRootTab.decoration);
    }

    public override int CheckToShowGuide()
    {
        if (!RootFsm.GetData<VarBool>(Asked, false))
            return (int)Guide.None;
        RootFsm.SetData<VarBool>(Asked, false);
        return (int)Guide.Title;
    }

    public override bool ShowGuide(int guide)
    {
        var styles = ((DecorationThemeRoot)ThemeRoot).Styles;
        // Without a title to point at no guide is shown. The flag is spent by then, so the command
        // has to be given again.
        if (guide != (int)Guide.Title || styles.ShowFirstTitle() is not { } title)
            return false;
        DataManager.ProcessData.showTitleGuide = true;
        UIManager.OpenUIAsync("TitleGui2.prefab", (_, _) => fsm.BanClick(false),
            new GuideParam(new UILayerTarget(title, true), OnGuideClickGot, OnGuideClose, null));
        return true;
    }
}
