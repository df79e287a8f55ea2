using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>Grants the tokens of a won level, and tells of them on its win window. Where it is not shown, there are none.</summary>
public sealed class PassLevelActivityCollectBar : Component
{
    public Label countText = null!;
    public Picture iconImg = null!;

    public void Show(bool parent) => ShowTokens(parent).Forget();

    public void Hide() => Node.Active = false;

    private async Task ShowTokens(bool parent)
    {
        Hide();
        var tokens = AppEngine.GetSystem<PassLevelActivitySystem>();
        if (!tokens.OnPassLevel())
            return;
        countText.Text = $"+{tokens.GetPassLevelToken(DataManager.ProcessData._GameMode)}";
        var icon = await tokens.GetTokenIcon();
        if (Gone)
            return;
        iconImg.Art = icon;
        Node.Active = true;
        if (parent)
            Node.Parent!.Active = true;
    }
}
