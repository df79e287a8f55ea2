using System.Collections;

namespace Tovel.Game;

/// <summary>Asks for one to five stars. A pleased player goes on to the store's prompt, any other to a mail to us.</summary>
public sealed class RateDialog : UIWindowBase
{
    private const int PleasedFrom = 4;

    public List<Toggle> toggles = [];
    public Label? rateMessage;

    private bool reviewing;

    public static IStoreReview? StoreReview { get; set; }

    public int starCount { get; private set; }

    public override void OnOpen()
    {
        base.OnOpen();
        for (int i = 0; i < toggles.Count; i++)
        {
            int stars = i + 1;
            toggles[i].Changed.Clear();
            toggles[i].Changed.Add(_ => UpdateStars(stars));
        }
        UpdateStars(5);
    }

    // Being covered ends the routine that waits for the store.
    public override void OnHide() => reviewing = false;

    public void UpdateStars(int count)
    {
        starCount = count;
        for (int i = 0; i < toggles.Count; i++)
            toggles[i].SetQuietly(i < count);
    }

    public void OnClickRate()
    {
        if (!ResponseClick || reviewing)
            return;
        PlatformUtil.LeavesForUs = true;
        DataManager.PlayerData.RatedLevel.Value = int.MaxValue;
        if (starCount < PleasedFrom)
        {
            Close();
            XUtils.SendEmail("", AppSettings.SupportMail);
            return;
        }
        reviewing = true;
        StartRoutine(InAppRate(_ => Close()));
    }

    /// <summary>Answers 1 when the prompt ran, -1 when it could not be requested, -2 when it failed.</summary>
    public IEnumerator InAppRate(Action<int> callback)
    {
        var request = StoreReview?.RequestReviewFlow() ?? Task.FromResult(false);
        yield return Wait.Until(() => request.IsCompleted);
        if (!Worked(request))
        {
            callback(-1);
            yield break;
        }
        var launch = StoreReview!.LaunchReviewFlow();
        yield return Wait.Until(() => launch.IsCompleted);
        callback(Worked(launch) ? 1 : -2);
    }

    private static bool Worked(Task<bool> step) => step.IsCompletedSuccessfully && step.Result;
}
