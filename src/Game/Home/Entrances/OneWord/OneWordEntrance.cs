namespace Tovel.Game;

/// <summary>What the ways from home to the one word share: the time until the next one, the looks "now" and "wait", and the way in.</summary>
public abstract class OneWordEntrance : BaseEntranceBtn
{
    /// <summary>How long a server may take until the player is told again.</summary>
    private const float AnswerSeconds = 1;

    public Animator ani = null!;
    public Label timeText = null!;

    /// <summary>A video brings a further word.</summary>
    public Node VideoFlag = null!;

    /// <summary>What the look was last switched to; none, so that the next tick switches it.</summary>
    private bool? isCompleted;

    protected static DailyOneWordSystem OneWord => AppEngine.GetSystem<DailyOneWordSystem>();

    /// <summary>What stands in place of the time while a word is to be found.</summary>
    protected virtual string Invitation => "";

    protected virtual bool OffersVideo => OneWord.CanRefreshExLevel;

    public virtual void OnClick()
    {
        PlaySound("btn_normal.wav");
        if (OneWord.IsReady)
        {
            OneVuvuRevuManager.Enter();
            return;
        }
        ConstDelegate.NetErrorCallBack answer = dismissed =>
        {
            if (dismissed)
                return;
            AskAgain();
            After(AnswerSeconds, OnClick);
        };
        UIManager.OpenUIAsync("NetConnectFailDialog.prefab", null, answer);
        AskAgain();
    }

    protected abstract void OnTimeUpdate(int sec);

    protected void Listen()
    {
        isCompleted = null;
        OneWord.OnTimeUpdate += OnTimeUpdate;
        OneWord.UpdateTime();
    }

    protected void StopListening() => OneWord.OnTimeUpdate -= OnTimeUpdate;

    protected void ShowTime(int sec)
    {
        bool completed = OneWord.IsAllCompleted;
        timeText.Text = completed ? new CountDownTime(sec).ToHourString() : Invitation;
        if (isCompleted != completed)
            ani.Play(completed ? "wait" : "now");
        isCompleted = completed;
        VideoFlag.Active = OffersVideo;
    }

    /// <summary>There is nothing to play.</summary>
    protected void ShowClosed(string text)
    {
        timeText.Text = text;
        VideoFlag.Active = false;
        if (isCompleted != null)
            ani.Play("wait");
        isCompleted = null;
    }

    protected override void WhenDestroyed() => StopListening();

    /// <summary>What is missing is the timetable, or the time that it goes by.</summary>
    private static void AskAgain()
    {
        OneWord.Load();
        AppEngine.STimeHeart.AyncTime();
    }
}
