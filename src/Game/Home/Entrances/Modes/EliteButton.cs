/*
 * Hides its node each time it is shown; its tap handler only plays a sound, after naming the
 * unlock level if the elite mode is still locked.
 */
namespace Tovel.Game;

/// <summary>The older elite button, which keeps itself hidden.</summary>
public sealed class EliteButton : BaseHomeUI
{
    public override void OnShow() => Node.Active = false;

    public void ClickButton()
    {
        var elite = AppEngine.GetSystem<EliteSystem>();
        if (!elite.EliteUnlock())
            LockNotice.Show($"LEVEL {elite.GetUnLockLevel()}", Scripts_Game.Views.Type.elite);
        PlaySound("btn_normal.wav");
    }
}
