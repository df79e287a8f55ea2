using Config;

namespace Tovel.Game;

/// <summary>A pet that can turn into an offer: letters for a video.</summary>
public class BasePetWithVideo : BasePet
{
    private const string MainLevelHintCount = "MainLevelHintCount_";
    private const AdManager.InterstitialCallPlace ShortPlace = AdManager.InterstitialCallPlace.IngameRewardVideo_FiveSeconds;

    /// <summary>Switches between the pet and the offer, by the clips "ad" and "master".</summary>
    public Animator? videoAni;

    /// <summary>Marks an offer that leads to a short advertisement.</summary>
    public Node? InterAdRoot;

    /// <summary>What a watched video brings.</summary>
    protected Action? action;

    protected bool isOpenAdHint = true;

    /// <summary>How many letters a video brings below each level bound, in the order of the configuration.</summary>
    protected List<(int Below, int Letters)> hintNumDic = [];

    protected int showTimes;
    private Routine? shaking;

    /// <summary>False while the offer shows instead of the pet.</summary>
    public bool petActiveState { get; protected set; } = true;

    public bool IsInterAdSituation { get; private set; }

    public virtual AdManager.RewardVideoCallPlace VideoCallPlace => AdManager.RewardVideoCallPlace.IngameRewardVideo;

    protected BoardProgressData? Progress => GameManager.BaseProgressData as BoardProgressData;

    protected InGameTVRewardVideoConfig? adConfig =>
        field ??= FireBaseSDK.GetRewardVideoConfig(AdManager.RewardVideoCallPlace.IngameRewardVideo) as InGameTVRewardVideoConfig;

    /// <summary>The second offer of a level may open by itself.</summary>
    protected bool isAuto => showTimes == 2 && FireBaseSDK.IngameRewardVideo_EveryLevelSecondTimeRewardVideoPopUP_IsOpen;

    /// <summary>How many offers were taken in that level of the main line.</summary>
    public static int GetOfferCount(int level) => Store.GetInt(MainLevelHintCount + level);

    public static void AddHintCount()
    {
        int level = Player.ClassicLevel.Value;
        if (DataManager.ProcessData._GameMode == GameMode.Classic)
            Store.SetInt(MainLevelHintCount + level, GetOfferCount(level) + 1);
    }

    /// <summary>Reads pairs such as "150,1|400,2"; a bad one is skipped.</summary>
    public static List<(int Below, int Letters)> ParseLetterCounts(string? text)
    {
        var pairs = new List<(int, int)>();
        foreach (string pair in (text ?? "").Split('|'))
            if (pair.Split(',') is [var first, var second] && int.TryParse(first, out int below) && int.TryParse(second, out int letters))
                pairs.Add((below, letters));
        return pairs;
    }

    /// <summary>Which offer of the level becomes the short one: it depends on how many were taken in the levels before.</summary>
    public static int ShortOfferNumber(int level, int usual, int levelCount, IEnumerable<float> averages, IEnumerable<int> numbers)
    {
        if (levelCount <= 0 || level <= levelCount)
            return usual;
        float average = Enumerable.Range(level - levelCount, levelCount).Sum(GetOfferCount) / (float)levelCount;
        return averages.Zip(numbers).Where(band => band.First > average).Select(band => band.Second).FirstOrDefault(usual);
    }

    public override void Init()
    {
        base.Init();
        IsInterAdSituation = false;
        InterAdRoot?.Active = false;
    }

    public override void ClickPet()
    {
        if (petActiveState)
            base.ClickPet();
    }

    public override void ShowAnswerTip(string answer)
    {
        if (petActiveState)
            base.ShowAnswerTip(answer);
    }

    public override void ShowCellTip(string cellAnswer)
    {
        if (petActiveState)
            base.ShowCellTip(cellAnswer);
    }

    public override void ShowPetTip(PetTip type)
    {
        if (petActiveState)
            base.ShowPetTip(type);
    }

    public override void HintUse()
    {
        if (petActiveState)
            base.HintUse();
    }

    /// <summary>Called once a second during play.</summary>
    public virtual void CheckByTime()
    {
    }

    /// <summary>Offers letters, if the level has such an offer left.</summary>
    public void IsShowADHintInlet()
    {
        if (!(Progress?.hintCount < adConfig?.LevelMaxCount) || !IsVideoReady())
            return;
        PlaySound("GameVideoAppear.wav");
        ShowADHintInlet();
        ADAnalyze.ADBtnShow($"{VideoCallPlace}", "success");
    }

    public virtual void ShowADHintInlet()
    {
        if (!petActiveState)
            return;
        IsInterAdSituation = DataManager.ProcessData._GameMode == GameMode.Classic && InterAdRoot != null && IsShortOfferDue();
        if (!IsInterAdSituation && !IsVideoReady())
            return;
        showTimes++;
        ResetPatience();
        petActiveState = false;
        videoAni?.Play("ad");
        InterAdRoot?.Active = IsInterAdSituation;
        if (IsInterAdSituation && InterAdRoot != null)
            shaking = StartRoutine(ShakeNowAndThen(InterAdRoot));
        AOEReport.ADFunnel(IsInterAdSituation ? $"{ShortPlace}_show" : $"{AdManager.RewardVideoCallPlace.IngameRewardVideo}_show");
        if (isAuto && UIManager.isEmpty())
            ClickADHintBtn();
    }

    public virtual void ClickADHintBtn()
    {
    }

    public virtual void CloseADHintInlet()
    {
        if (petActiveState)
            return;
        petActiveState = true;
        shaking?.Stop();
        videoAni?.Play("master");
    }

    public virtual bool IsVideoReady() => AdManager.CanShowRewardVideo(AdManager.RewardVideoCallPlace.IngameRewardVideo);

    /// <summary>The letters that a video brings at that level.</summary>
    protected int LettersAt(int level) => hintNumDic.FirstOrDefault(band => band.Below > level, hintNumDic.LastOrDefault()).Letters;

    /// <summary>Starts counting the seconds and wrong answers until the next offer anew.</summary>
    protected void ResetPatience()
    {
        GameManager.GameTempData.StayTime = 0;
        GameManager.GameTempData.WrongCount = 0;
    }

    private static bool IsShortOfferDue()
    {
        int level = Player.ClassicLevel.Value;
        return FireBaseSDK.GetInterConfig(ShortPlace) is IngameRewardVideo_FiveSeconds config
            && AdManager.CanShowInter(ShortPlace)
            && ShortOfferNumber(level, config.Default, config.LevelCount, config.GetADCountAVGRange(), config.GetADShowTimes())
                == GetOfferCount(level) + 1;
    }

    private static IEnumerator ShakeNowAndThen(Node marker)
    {
        while (true)
        {
            marker.Shake(0.5f, 10, 10);
            yield return Wait.Seconds(2);
        }
    }
}
