namespace Tovel.Game;

/// <summary>The gear of the home screen.</summary>
public sealed class SettingButtonScript : Component
{
    public void SettingButtonClick() =>
        UIManager.OpenUIAsync(PlayModeMgr.IsNormalMode ? "TovelSettingPanel.prefab" : "NewTovelSettingPanel.prefab");
}
