/*
 * A level button in HappinessSelectDialog, which calls SetDialog before SetStatus. Click makes the
 * level current and then takes one of three ways: an open level leaves for the board at once, a
 * locked one is paid with a ticket if there is one, and otherwise CrossUnlockDialog's kind of
 * answer is awaited through CallBack. The paid ways meet in Unlock, which plays the animation and
 * ends in Leave. The dialog's touch mask stays up from the payment until the window closes.
 */
namespace Tovel.Game;

/// <summary>A level of a volume. A tap plays it; a locked one costs a ticket first, or coins, or a video.</summary>
public sealed class HappinessItem : Component
{
    public const int Locked = 1, Open = 2, WasPassed = 3, JustPassed = 4;

    private const float ClickSeconds = 1, LeaveSeconds = 0.1f;
    private const int Chosen = 3;

    private static readonly string[] StarSounds = ["pu_star01.wav", "pu_star02.wav", "pu_star03.wav"];

    public Label idText = null!;

    /// <summary>One for each star that the level may be worth: before it is passed, and after.</summary>
    public Node[] grayStar = [], redStar = [];

    public Animator _animator = null!;

    /// <summary>Marks the level that comes next.</summary>
    public Node light = null!;

    private HappinessSelectDialog _SelectDialog = null!;
    private EliteWorld_Data config = new();
    /// <summary>
    /// A currentStatus of -1 means that no status has been set, so WhenEnabled plays nothing yet.
    /// </summary>
    private int index, currentStatus = -1;
    private bool canclick = true;

    private static EliteSystem Elite => AppEngine.GetSystem<EliteSystem>();

    private int Stars => config.StarsOf(index);

    public void SetDialog(HappinessSelectDialog _SelectDialog, int index, EliteWorld_Data config) =>
        (this._SelectDialog, this.index, this.config) = (_SelectDialog, index, config);

    public void Light() => light.Active = true;

    public void SetStatus(int status)
    {
        // JustPassed is kept as WasPassed, so enabling the button again shows the passed state
        // without a second celebration.
        currentStatus = status == JustPassed ? WasPassed : status;
        idText.Text = $"{index + 1}";
        SetStar(Stars);
        if (status == JustPassed)
            Celebrate();
        else
            Rest();
    }

    public void SetStar(int star)
    {
        // Both rows get the same count: with 2 stars, places 0 and 1 are shown in each and place 2
        // is hidden.
        foreach (var (place, shape) in grayStar.Index().Concat(redStar.Index()))
            shape.Active = place < star;
    }

    public void Click()
    {
        if (!canclick || !_SelectDialog.ResponseClick)
            return;
        canclick = false;
        After(ClickSeconds, () => canclick = true);
        PlaySound("btn_normal.wav");
        // Level numbers start at 1 and index at 0, so index 4 is level 5. This must be set before
        // the unlock and Elite.Play, which act on the current level.
        Elite.currentLevelID = index + 1;
        string? day = DataManager.ProcessData._GameMode == GameMode.DailyCross ? DataManager.ProcessData.newDailyData : "";
        BQReport.LoglevelPass(0, Chosen, day, "", 0, 0, "", "Elitelevelword", -1, null);
        if (EliteSystem.Progress.GetElitePref(config.id).levelStatus[index] != ElitePref.Locked)
            Leave();
        else if (Player.EliteTicket.Value > 0)
            PayTicket().Forget();
        else
            Ask();
    }

    /// <summary>The answer of the window that sells the level.</summary>
    public void CallBack(bool select)
    {
        // A refusal lowers the mask and leaves the volume usable. On true the level has already
        // been unlocked and stored by the selling window, so only the animation and the departure
        // remain.
        _SelectDialog.BanClick(select);
        if (select)
            Unlock(0.5f, 0.5f).Forget();
    }

    protected override void WhenEnabled()
    {
        canclick = true;
        if (currentStatus != -1)
            Rest();
    }

    private void Ask()
    {
        _SelectDialog.anim?.Play("noticket");
        After(0.05f, () => UIManager.OpenUIAsync("EliteLevelUnlockDialog.prefab", OpenType.Over, null, (Action<bool>)CallBack, _SelectDialog));
    }

    private async Task PayTicket()
    {
        // Raised before the payment, so that no other level can be tapped and become the current
        // one during the flight.
        _SelectDialog.BanClick(true);
        BQItemConsum.data.Init(BQConsumeLocation.elite_tickets);
        BQReport.ItemConsume(() =>
        {
            DataManager.Inventory.ConsumeInventory(InventoryType.EliteTicket, 1, ConsumeLocation.unknown, InventoryTrigger.refresh, true);
            Elite.UnlockCurrentLevel();
        }, "elit_ticket");
        // Stored before the ticket flies, so the payment and the unlock do not depend on the
        // animation reaching its end.
        Store.Flush();
        if (FlyRewardView.instance is { } flight)
            await flight.FlyTicket(_SelectDialog.eliteTicketBar.Icon!.WorldPosition, Node.WorldPosition, 1, 1);
        PlaySound("flyblog_down.wav");
        _animator.Play("paid");
        await Unlock(0.9f, 0.3f);
    }

    private async Task Unlock(float before, float after)
    {
        await Clock.Delay(before);
        _animator.Play("unlock");
        await Clock.Delay(after);
        Leave();
    }

    private void Leave()
    {
        // The delays before this may outlast the window; if it is gone, no board is started.
        if (_SelectDialog.Gone)
            return;
        // Home, if it waits for this window, must not show the next one while the board is on its way.
        var waiting = _SelectDialog.m_CloseCallback;
        _SelectDialog.m_CloseCallback = null;
        _SelectDialog.Close();
        // The caller that waited for this window is handed on to Elite.Play and hears of the close
        // through its callback.
        TimersManager.SetTimer(LeaveSeconds, () => Elite.Play(() => waiting?.Invoke(_SelectDialog)));
    }

    private void Celebrate()
    {
        PlaySound("pu_turmpu.wav");
        // Sounds follow 0.1 s apart: 2 stars ring at 0.1 and 0.2 s, and the pass clip starts at
        // 0.8 s.
        foreach (var (place, sound) in StarSounds.Take(Stars).Index())
            After(0.1f * (place + 1), () => PlaySound(sound));
        After(0.8f, () =>
        {
            PlaySound("Elitewin_back_tostar.wav");
            _animator.Play("pass");
        });
    }

    /// <summary>
    /// Holds only resting clips; the moves "paid", "unlock" and "pass" are played where they
    /// happen.
    /// </summary>
    private void Rest() => _animator.Play(currentStatus switch
    {
        Open => "unlockidle",
        WasPassed => "passidle",
        _ => "lockidle",
    });
}
