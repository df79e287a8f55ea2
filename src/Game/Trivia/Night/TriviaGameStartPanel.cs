/*
 * Takes the player from the entrance to a running round. StartAction checks purse and topics,
 * takes the payment and plays the way out; StartAniEnd then sends the state machine on, and the
 * board's state calls ShowSelect, whose callback tells it that the blocks lie open. A tap sets the
 * chosen index, from which topic, row and question count are derived. When the summary window
 * closes, the choice is either cleared or used to ask for questions; these go to the game manager
 * and start play, and without them the board comes back.
 */
using GameBase;
using Scripts_Game.Managers;
using static Tovel.Game.Trivia_PVEFsmManager;

namespace Tovel.Game;

/// <summary>The front of the quiz night: the entrance, where a round is paid, and the board, on which its topic and its prize are chosen.</summary>
public sealed class TriviaGameStartPanel : GameEntity<Trivia_PVEGameManager>
{
    private const string Summary = "TriviaSummaryDialog.prefab";
    /// <summary>
    /// ReturnSeconds has to stay above FadeSeconds. If the questions fail at once, the board is
    /// hidden after 0.2 s and shown again after 0.25 s; the other way round it would vanish just
    /// after its return.
    /// </summary>
    private const float CurtainSeconds = 1, HeadersSeconds = 0.4f, RowSeconds = 0.2f, FadeSeconds = 0.2f, ReturnSeconds = 0.25f;

    public Animator anim = null!;
    public Label[] types = [];
    public Picture[] typePictures = [];
    public Animator[] typeAnimators = [];
    public Label startText = null!;
    public Node startCoin = null!, startTicket = null!;
    public TriviaBlockCoin[] blocks = [];
    public TriviaTicketBar ticketBar = null!;
    public TriviaCoinBar coinBar = null!;
    public Node GuideMask = null!, pointer = null!;

    private List<TriviaCategory_Data> typeList = [];
    private TriviaEnterType enterType;
    private Action? chooseAniOverCallback;
    /// <summary>
    /// Index into blocks, counted row by row from the top; -1 while nothing is chosen.
    /// </summary>
    private int chosen = -1;

    private static TriviaSystem Night => Trivia_PVEGameManager.Night;

    private TriviaEntryBar Bar => enterType == TriviaEnterType.Coin ? coinBar : ticketBar;

    public void ShowEntrance()
    {
        Game.GetEntity<TriviaGameLoading>().Show();
        Node.Active = true;
        anim.Play("appear");
        RefreshEnterWay();
    }

    /// <summary>A ticket pays; coins do when there is none, for some rounds a day.</summary>
    public void RefreshEnterWay()
    {
        // With no ticket and no coin entry left this falls back to Ticket. StartAction then finds
        // 0 owned against a price of 1 and opens the dialog about earning one.
        enterType = Player.TriviaTicket.Value < 1 && Night.CanPayCoin ? TriviaEnterType.Coin : TriviaEnterType.Ticket;
        bool coins = enterType == TriviaEnterType.Coin;
        coinBar.Node.Active = startCoin.Active = coins;
        ticketBar.Node.Active = startTicket.Active = !coins;
        startText.Text = $"{Bar.Price}";
    }

    public void StartAction()
    {
        PlaySound("btn_normal.wav");
        if (Bar.Owned < Bar.Price)
        {
            Bar.PlayUseAni(false);
            UIManager.OpenUIAsync(enterType == TriviaEnterType.Coin ? "ShopDialog.prefab" : "TriviaGameEntranceDialog.prefab");
            return;
        }
        // Asked before the payment, so that nobody is charged when there are no topics to show.
        if (!RefreshTypeList())
            return;

        // Nobody pays twice while the entrance leaves.
        Game.BanClick(true);
        Night.EnterType = enterType;
        BQItemConsum.data.Init(BQConsumeLocation.trivia);
        BQReport.ItemConsume(() => DataManager.Inventory.ConsumeInventory(Bar.Item, Bar.Price, triggerAni: InventoryTrigger.none));
        if (enterType == TriviaEnterType.Coin)
            Night.OnEnterByCoin();
        Store.Flush();
        // Counts down to what is owned now, so it has to follow the consumption.
        Bar.PlayUseAni(true);
        GameAnalyze.LogTriviaNightPass($"{enterType}", "", -1, false, 0, 0, 1, 0, 0, 0, 0);
        anim.Play("start");
    }

    public void StartAniEnd() => GameManager.StateMachine.TriggerEvent(Event_GoSelect);

    /// <summary>Shows the board; the callback runs when all its blocks have turned over.</summary>
    public void ShowSelect(bool waitLoading, Action overCallback)
    {
        chooseAniOverCallback = overCallback;
        // The callback doesn't run in this case; closing the failure dialog leaves the quiz night
        // instead.
        if (!RefreshTypeList())
            return;
        Game.GetEntity<TriviaGameLoading>().Show();
        Node.Active = true;
        foreach (var block in blocks)
            block.Cover();
        anim.Play("choose");
        // A board that comes without the entrance gives the curtain a second to appear. After a
        // payment the curtain is already there.
        After(waitLoading ? CurtainSeconds : 0, () =>
        {
            anim.Play("chooseAppear");
            PlaySound("trivia_choose_appear.wav");
        });
    }

    public void ChooseAniEnd() => StartRoutine(PlayBlocksAni());

    /// <summary>Tells who plays for the first time what this is.</summary>
    public void Welcome(bool shown) => GuideMask.Active = shown;

    public void PointAtBlock() => pointer.Active = true;

    /// <summary>The first tap on a block tells what it asks for; one on the same block takes it back.</summary>
    public void ClickBlockCoin(int index)
    {
        PlaySound("btn_normal.wav");
        var block = blocks[index];
        if (block.isDisable)
        {
            UIManager.OpenUIAsync("TriviaNotice.prefab", OpenType.Replace, null, block.UnlockLevel);
            return;
        }
        var open = UIManager.GetWindow<TriviaSummaryDialog>(Summary);
        // What has been confirmed stays chosen while the window leaves.
        if (open is { ResponseClick: false })
            return;
        pointer.Active = false;
        // Compared before Select overwrites the index. A second tap closes the window, and
        // OnSummaryClosed then clears the choice; a tap on another block refills the open window.
        bool again = chosen == index;
        Select(index);
        if (again && open != null)
            open.Close();
        else if (open != null)
            open.Show(block.RewardValue, Topic, Questions);
        else
            UIManager.OpenUIAsync(Summary, OpenType.Stack, OnSummaryClosed, null, null, block.RewardValue, Topic, Questions);
    }

    public void HelpAction() => UIManager.OpenUIAsync("TriviaNightHelpDialog.prefab");

    public void BackAction()
    {
        Game.BanClick(true);
        UIManager.CloseUIByName(Summary);
        anim.Play("close");
        TriviaStage.Leave();
    }

    /// <summary>
    /// Blocks of one column share a topic. With four categories, index 6 gives column 2 here and
    /// row 1 below. Needs a chosen block: -1 would index the list with -1 and throw.
    /// </summary>
    private TriviaCategory_Data Topic => typeList[chosen % TriviaSystem.ShowCategoryCount];

    private int Row => chosen / TriviaSystem.ShowCategoryCount;

    private int Questions => Night.GetNeedCompleteQuestionCount(Row);

    private bool RefreshTypeList()
    {
        typeList = Night.GetCategoriesWhenEnter();
        // The board has a fixed number of headers, so a shorter or longer list counts as a
        // failure. The caller must stop on false, as the dialog is already open.
        if (typeList.Count != types.Length)
        {
            UIManager.OpenUIAsync("NetConnectFailDialog.prefab", OpenType.Stack, _ => BackAction());
            return false;
        }
        foreach (var (i, category) in typeList.Index())
        {
            types[i].Text = category.Category;
            typePictures[i].Art = Art.Named(category.Picture);
        }
        return true;
    }

    private IEnumerator PlayBlocksAni()
    {
        foreach (var header in typeAnimators)
            header.Play("turn");
        PlaySound("trivia_choose_block.wav");
        yield return Wait.Seconds(HeadersSeconds);
        for (int row = 0; row < TriviaSystem.RowCount; row++)
        {
            // The config has rules for rows 0 to 2 and null beyond, so RowCount must not exceed
            // three.
            var rules = Night.CurConfig!.Row(row)!;
            for (int column = 0; column < types.Length; column++)
                blocks[row * types.Length + column].Show(rules, Night.IsItemDouble(row, column), Night.IsRowUnlocked(row));
            PlaySound("trivia_choose_block.wav");
            yield return Wait.Seconds(RowSeconds);
        }
        // With three rows this comes after 0.4 + 3 × 0.2 = 1 second, and lets the state that asked
        // for the board complete.
        chooseAniOverCallback?.Invoke();
        chooseAniOverCallback = null;
    }

    private void Select(int index)
    {
        chosen = index;
        foreach (var (i, block) in blocks.Index())
            block.Select(i == index);
    }

    private void OnSummaryClosed(UIWindowBase window)
    {
        // The window may close after the panel has gone, as leaving closes it too.
        if (Gone)
            return;
        if (((TriviaSummaryDialog)window).IsClickStart)
            AskForQuestions().Forget();
        else
            Select(-1);
    }

    private async Task AskForQuestions()
    {
        // Taken before the wait, because Topic and Row are worked out anew from the current choice
        // at each reading.
        var (block, topic, row) = (blocks[chosen], Topic, Row);
        Game.BanClick(true);
        anim.Play("disappear");
        After(FadeSeconds, () => Node.Active = false);
        await Night.GetLevelQuestions(topic, row, (questions, extraQuestions) =>
        {
            if (Gone)
                return;
            if (questions == null || extraQuestions == null)
                ComeBack();
            else
                Begin(() => GameManager.SetQuestions(questions, extraQuestions, topic, block.IsDouble, block.RewardValue, row));
        });
    }

    private void Begin(Action setQuestions)
    {
        Game.GetEntity<TriviaGameLoading>().Close();
        AppEngine.SSoundManager.BgmRest(3);
        PlaySound("trivia_play.wav");
        // The questions have to be in place before the event, since the states that follow show
        // them.
        setQuestions();
        GameManager.StateMachine.TriggerEvent(Event_GoPlay);
        GameManager.Report(2);
    }

    /// <summary>There were no questions. The entry stays paid.</summary>
    private void ComeBack() => Tween.Call(this, ReturnSeconds, () =>
    {
        Node.Active = true;
        anim.Play("choose");
        Select(-1);
        // AskForQuestions banned clicks, and no change of state follows here that would lift the
        // ban.
        Game.BanClick(false);
        UIManager.OpenUIAsync("NetConnectFailDialog.prefab");
    });
}
