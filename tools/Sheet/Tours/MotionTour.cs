/*
 * Records strips of the game's movements, from windows and tabs on the home screen through a level
 * to its chest and coins. Each strip follows directly on the action that sets things moving, so a
 * wait put between them would lose the start. Level 25 is chosen in GoHome, and the later strips
 * depend on winning it.
 */
namespace Tovel.Sheet;

/// <summary>From the home screen through a level that ends a chapter, frame by frame.</summary>
static class MotionTour
{
    public static void Play(Visit visit)
    {
        var game = visit.Game;
        visit.GoHome(25);
        visit.Do("run 2", "tap Btn_Settings");
        visit.Strip("arriving", 2);
        game.Key("Escape");
        visit.Strip("leaving", 1);
        visit.Do("run 1", "call open NormalNotice Hello");
        visit.Strip("notice", 2);
        visit.Do("run 4", "tap Tab_Events");
        visit.Strip("next tab", 2);
        visit.Do("tap Tab_Home", "run 2");
        game.Find("Btn_Play").Get<Button>()!.Press();
        visit.Strip("Play", 5);

        visit.Game.UntilPlaying();
        game.Run(1);
        // Types just the first answer, so that one row is solved within the strip; Solve fills in
        // the rest afterwards.
        game.Type(BoardCommands.Answers()[0]);
        visit.Strip("solved row", 7);
        visit.Game.Solve();
        visit.Strip("won", 15);
        // The windows after a win are left one by one, a try at each check, until the chest is on
        // the stage.
        game.Until(() =>
        {
            Ways.LeaveTopWindow();
            return Stage.Find<UINewRewards>() is not null;
        }, 30, "the chest");
        visit.Strip("chest", 12);
        game.Run(2);
        Stage.FindAll<Button>().FindLast(button => button.IsMain && Input.CanReach(button.Node))?.Press();
        visit.Strip("coins", 8);
    }
}
