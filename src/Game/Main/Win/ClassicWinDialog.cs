/*
 * Books what the win brings, then plays it out as a chain of steps that ends with the buttons.
 * OnOpen works out the level and its package, pays out a completed card and starts
 * SetKnowledgeCard. From there ShowPieces and RewardCardKnowlegde uncover the new piece, and
 * PlayCollectAni leads to ShowBtn. A missing package, card or picture, or a slow card, skips
 * straight to PlayCollectAni, so each of these cases still reaches the buttons. Clicks do nothing
 * until ShowBtn sets btnShowed.
 */
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>
/// The older win window of the main line, on which each level of a package uncovers a piece of its knowledge card. Closed to players;
/// a developer puts it in the place of the usual one. Its arguments are the same, and so is what a win brings.
/// </summary>
public sealed class ClassicWinDialog : WinWindow
{
    public const string Template = "ClassicWinDialog.prefab";

    private const float QuietSeconds = 7, LongestCardSeconds = 3;

    public Node cardContent = null!, rewards = null!;
    public Label cupText = null!, headingText = null!;
    public Animator winAnimator = null!;
    public Button continueBtn = null!, nextBtn = null!, triviaBtn = null!;
    public Label[] nextLevelText = [];
    public Node challengeBtn = null!;
    public Animator tip = null!;
    public Label tipText = null!;
    public PassLevelActivityCollectBar passLevelBar = null!;

    private ClassicPackage? currentLevelPackage;
    private CardPieceCtrl? _cardPieceCtrl;
    private Routine? hiding;
    private int pieceOrder;
    /// <summary>
    /// leadsToQuiz is set by RewardCard during OnOpen and read only in ShowBtn, so the payout has
    /// to come before the show.
    /// </summary>
    private bool packEnd, btnShowed, leadsToQuiz;

    /// <summary>A developer's choice: wins of the main line show this window.</summary>
    public static bool IsWanted => Wanted.Value;

    /// <summary>
    /// Created at first use and kept in the property's own backing field, so IsWanted and Want work
    /// on the same preference.
    /// </summary>
    private static BoolPrefData Wanted => field ??= new("OlderWinWindow");

    [DevCommand("pieces")]
    public static void Want(bool on = true) => Wanted.Value = on;

    public override void OnOpen()
    {
        base.OnOpen();
        // The player's level has already moved on: at ClassicLevel 12 the level won is 11, and the
        // next button reads LEVEL 12.
        int won = Player.ClassicLevel.Value - 1;
        currentLevelPackage = Levels.GetClassicPackage(won);
        // Without a package this compares null with a number, which is false. A true packEnd
        // therefore also guarantees the package that RewardCard reads without a check.
        packEnd = currentLevelPackage?.EndLevelIndex == won;
        pieceOrder = currentLevelPackage?.GetLevelSerialNum(won) ?? 0;

        Fanfare.Play("welldone_normal.wav", QuietSeconds);
        if (packEnd)
        {
            PlaySound("welldone_down.wav");
            PlaySound("welldone_h.wav");
        }
        DataManager.businessGiftData.LevelPass();
        headingText.Text = $"Level {won} complete";
        // Grant runs only when no prize came as the third argument.
        int trophies = (Arg<WinPrize>(2) ?? WinPrize.Grant(WinType.MainLevel, cellCount)).Trophies;
        cupText.Text = $"+{trophies}";
        foreach (var text in nextLevelText)
            text.Text = LevelBox.ChestEarned ? "CONTINUE" : $"LEVEL {won + 1}";
        challengeBtn.Active = Levels.IsHardLevel(won + 1);
        rewards.Active = continueBtn.Node.Active = nextBtn.Node.Active = triviaBtn.Node.Active = false;
        // A card is the player's as soon as it is complete; the rest is show.
        if (packEnd)
            RewardCard(won);
        SetKnowledgeCard();
        if (Const.AutoPlay)
            TimersManager.SetTimer(6, ClickContinue);
    }

    public void ClickContinue()
    {
        // The autoplay timer calls this method directly, without a visible button, so btnShowed is
        // checked here too. AcceptContinue is asked only after that check passes.
        if (!btnShowed || !AcceptContinue())
            return;
        GameAnalyze.LogUsetAction("Continue");
        StartRoutine(Leave(WinExit.ToHome));
    }

    public void ClickNextBtn()
    {
        if (!btnShowed || !AcceptContinue())
            return;
        GameAnalyze.LogUsetAction("NextLevel");
        // A chest waits at home, and only one can.
        StartRoutine(Leave(LevelBox.ChestEarned ? WinExit.ToHome : WinExit.ToNextLevel));
    }

    public void ClickTrivia()
    {
        if (!btnShowed || !AcceptContinue())
            return;
        GameAnalyze.LogUsetAction("TriviaBtn");
        // The quiz is entered at once, without the interstitial that Leave waits for.
        TriviaStage.Enter(GameMode.Trivia, CloseFromAnyPhase);
    }

    /// <summary>Says something in the bubble; while that is open, it is closed instead.</summary>
    public IEnumerator ShowTip(string text, float delayAutoHide)
    {
        yield return Wait.Seconds(1);
        tipText.Text = text;
        if (tip.Node.Active)
        {
            HideTip();
            yield break;
        }
        tip.Node.Active = true;
        tip.Play("out");
        // With a delay of zero or less the bubble stays until HideTip is called or another ShowTip
        // closes it.
        if (delayAutoHide > 0)
            hiding = After(delayAutoHide, HideTip);
    }

    public void HideTip()
    {
        if (!tip.Node.Active)
            return;
        hiding?.Stop();
        tip.Play("in");
        // The node stays active for 0.2 seconds so that the closing animation can be seen. The
        // same field holds this wait and the automatic hiding, so a repeated HideTip restarts the
        // wait instead of adding a second one.
        hiding = After(0.2f, () => tip.Node.Active = false);
    }

    /// <summary>Without a card, or when it keeps the player waiting, the window goes on to the trophies.</summary>
    private void SetKnowledgeCard()
    {
        if (currentLevelPackage is not { } package)
        {
            PlayCollectAni();
            return;
        }
        // Either this timer or the card moves the window on, not both: a card in time stops the
        // timer, and one that comes after three seconds finds it no longer running and is dropped.
        var patience = After(LongestCardSeconds, PlayCollectAni);
        KnowCardIdManager.getInstance().LoadKnowledgeCard(package.CardID, card =>
        {
            var mode = (CardPieceMode)package.CardPieceMode;
            if (Gone || !patience.Running)
                return;
            patience.Stop();
            if (card?.Image == null)
                PlayCollectAni();
            else
                PreLoadManager.PreLoadGameObject(PreLoadConst.preload_Prefab, [CardPieceCtrl.TemplateOf(mode)], () => ShowPieces(card, mode));
        });
    }

    private void ShowPieces(KnowledgeCardEntity card, CardPieceMode mode)
    {
        // The template was loaded in the background, so the window may have gone meanwhile.
        if (Gone)
            return;
        _cardPieceCtrl = CardPieceCtrl.Make(card, mode, cardContent);
        // The pieces start as they stood before this win: for the third level of a package, two
        // are shown, and PlayGotAni(3) then adds the third.
        _cardPieceCtrl?.SetProgress(pieceOrder - 1);
        winAnimator.Play("card");
        After(0.8f, RewardCardKnowlegde);
    }

    private void RewardCardKnowlegde()
    {
        // No control could be made for the card, so the piece's animation is skipped.
        if (_cardPieceCtrl is not { } pieces)
        {
            PlayCollectAni();
            return;
        }
        PlaySound(packEnd ? "welldone_sup2.wav" : "welldone_sup.wav");
        pieces.PlayGotAni(pieceOrder, () =>
        {
            if (!packEnd)
            {
                PlayCollectAni();
                return;
            }
            PlaySound("welldone_supdown.wav");
            pieces.PlayFinishAni(PlayCollectAni);
        });
    }

    private void PlayCollectAni()
    {
        PlaySound("welldone_greatjob.wav");
        rewards.Active = true;
        passLevelBar.Show(false);
        After(0.5f, ShowBtn);
    }

    private void ShowBtn()
    {
        nextBtn.Node.Active = true;
        triviaBtn.Node.Active = leadsToQuiz;
        // The next button is shown in every case. Continue joins it only when neither the quiz nor
        // a chest claims the player; with a chest, the next button itself reads CONTINUE and leads
        // home.
        continueBtn.Node.Active = !leadsToQuiz && !LevelBox.ChestEarned;
        btnShowed = true;
    }

    private void RewardCard(int won)
    {
        // Praise is drawn from about 70 to 130 percent of the fans: 100 fans give the bounds 70
        // and 130. With 0 or 1 fans both products can round to the same number, so the upper bound
        // is kept at least one above the lower.
        int fans = Player.fansNumber.Value, fewest = fans * 7 / 10;
        int praise = Dice.Next(fewest, Math.Max(fewest + 1, fans * 13 / 10));
        DataManager.PlayerData.KnowledgeCards.Value.AddKnowledgeCard(won, currentLevelPackage!.CardID, praise);
        leadsToQuiz = RewardTicket(won);
        // Written out after both the card and the tickets are booked, before any animation starts.
        Store.Flush();
    }

    /// <summary>Some cards bring tickets for the quiz night. Tells whether a button leads there.</summary>
    private static bool RewardTicket(int won)
    {
        var night = AppEngine.GetSystem<TriviaSystem>();
        if (!night.RewardTicket(won) || night.CurConfig is not { } rules)
            return false;
        DataManager.Inventory.RewardInventory("", InventoryType.TriviaTicket, rules.ticketRewardCount,
            Player.IsDTC ? RewardLocation.ClassicCross : RewardLocation.classic, InventoryTrigger.none);
        // Tickets may be granted without a button: a switch of 0 keeps them but returns false.
        return rules.blogToTriviaSwitch > 0;
    }

    private IEnumerator Leave(Action<Action> exit)
    {
        yield return ShowInterstitial();
        exit(CloseFromAnyPhase);
    }
}
