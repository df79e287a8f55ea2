/*
 * Hides itself on each entry, with the lock on and the animation off. Its tap handler has three
 * outcomes: an enabled system enters the trivia stage, a disabled one that has a configuration
 * names its start level, and one without a configuration shows an error message.
 */
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The older entrance to the trivia levels, which keeps itself hidden.</summary>
public sealed class TriviaEnter : BaseEntranceBtn
{
    public Node normalAni = null!;
    public Node LockGamobject = null!;

    public override void OnEnter()
    {
        normalAni.Active = false;
        LockGamobject.Active = true;
        Node.Active = false;
        base.OnEnter();
    }

    public void OnClick()
    {
        HomeRootFsmManager.SendTrigger(BaseThemeFsmManager.Event_GuideClose);
        var trivia = AppEngine.GetSystem<TriviaSystem>();
        if (trivia.IsEnable)
        {
            PlaySound("btn_home.wav");
            TriviaStage.Enter(GameMode.Trivia);
        }
        else if (trivia.CurConfig is { } config)
        {
            LockNotice.Show($"LEVEL {config.startLevel}", Scripts_Game.Views.Type.none);
        }
        else
        {
            UIManager.ShowMessage("Error!", 1.2f, ToastPositionEnum.middle);
        }
    }
}
