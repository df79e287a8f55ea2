/*
 * Sends single analytics events for shop clicks, update prompts, videos, seasonal offers and the
 * pet's incentives, mostly as one-line wrappers that fix the event's name and its parameter names.
 * The part with state is the wrong-word counter: WrongWordConsumed stores it per main-line level,
 * and LogWrongWords reads it for a wrong word and clears it for a right one. These events go
 * through Analytics.Send, directly or by FireBaseLog, and not to the social or attribution
 * services.
 */
namespace Tovel.Game;

// Single events, for the analytics service alone.
public static partial class AOEReport
{
    /// <summary>The wrong-word counter of the current main-line level.</summary>
    public static int WrongWordConsumed
    {
        get => PrefUtil.GetInt(WrongWordKey);
        set
        {
            // A zero needs no key, or each level would leave one behind.
            if (value == 0)
                PrefUtil.DeleteKey(WrongWordKey);
            else
                PrefUtil.SetInt(WrongWordKey, value);
        }
    }

    /// <summary>
    /// Built from the current level at each access: at level 12 it ends in "Consumed12". Once Level
    /// moves on, the property points to another key, so a counter has to be cleared before that.
    /// </summary>
    private static string WrongWordKey => $"ReportMgr.WrongWordsConsumed{Level}";

    public static void PlayerItemBuyClick() => FireBaseLog("ItemBuyClick");

    public static void PlayerItemBuySucceed() => FireBaseLog("ItemBuySucceed");

    public static void ForceUpdatePoperUp() => Analytics.Send("UpdatepPoperUp");

    public static void ForceUpdateClickUp() => Analytics.Send("ClickUpdate");

    public static void ingamerewardvideo_watchmore_popup() => Analytics.Send("ingamerewardvideo_watchmore_popup");

    public static void ingamerewardvideo_watchmore_clickbutton() => Analytics.Send("ingamerewardvideo_watchmore_clickbutton");

    public static void ingamerewardvideo_watchmore_adstart() => Analytics.Send("ingamerewardvideo_watchmore_adstart");

    public static void ingamerewardvideo_watchmore_adfinish() => Analytics.Send("ingamerewardvideo_watchmore_adfinish");

    public static void ingamerewardvideo_watchmore_getreward() => Analytics.Send("ingamerewardvideo_watchmore_getreward");

    public static void ADFunnel(string funnelName) => Analytics.Send(funnelName);

    public static void WordChainedGiftPackEvent(int stage, int position) => SeasonStep("SunshineDelightPack", stage, position);

    public static void TileChainedGiftPackEvent(int stage, int position) => SeasonStep("TropicalBreezeBundle", stage, position);

    public static void SeasonWordLevelPass(int levelId, int position) => SeasonStep("SunshineQuest", levelId, position);

    public static void SeasonTileLevelPass(int levelId, int position) => SeasonStep("SummerTile", levelId, position);

    public static void SeasonSignInEvent(int stage, int value) => SeasonStep("SummerSplash", stage, value);

    public static void EventFunnel(string eventname, int val) => Analytics.Send("EventFunnel", ("eventname", eventname), ("value", val));

    /// <summary>
    /// The tier travels as its member name, such as "T1_HighValue", so renaming a member of
    /// IncentiveTier changes the reported data.
    /// </summary>
    public static void IncentiveMorphShow(IncentiveTier tier, int coinAmount) =>
        Analytics.Send("incentive_morph_show", ("tier", $"{tier}"), ("coin_amount", coinAmount));

    public static void IncentiveClick(IncentiveTier tier, int coinAmount, AdManager.RewardVideoCallPlace adLocation) =>
        Analytics.Send("incentive_click", ("tier", $"{tier}"), ("coin_amount", coinAmount), ("ad_type", $"{adLocation}"));

    public static void AdCompleteReward(IncentiveTier tier, int coinAmount, double ecpm) =>
        Analytics.Send("ad_complete_reward", ("tier", $"{tier}"), ("coin_amount", coinAmount), ("ecpm", ecpm));

    /// <summary>Reports a wrong word on the main-line levels that are being studied; <paramref name="index"/> words were solved before.</summary>
    public static void LogWrongWords(int questionId, string answer, string wrongWord, int index)
    {
        // Casing is ignored, so "Tree" solves "TREE". The word itself must not be null, though the
        // answer may be.
        if (wrongWord.Equals(answer, StringComparison.OrdinalIgnoreCase))
        {
            // Comes before the mode check, so a right word in any mode clears the counter of the
            // current main-line level.
            WrongWordConsumed = 0;
            return;
        }
        if (DataManager.ProcessData._GameMode != GameMode.Classic || !Framework.ConfigMgr.IsCFW(Level))
            return;
        // The counter is only read here, not raised, and goes out as "cost_coin". A level without
        // an entry in LevelVersionDic sends that dictionary's default value as its version.
        Analytics.Send("UserWordsStatus", ("level_type", nameof(GameMode.Classic)), ("level_Id", Level),
            ("level_version", FireBaseSDK.LevelVersionDic.GetValueOrDefault($"{Level}")), ("question_id", questionId), ("answer", answer),
            ("wrong_word", wrongWord), ("correct_answer_seq", index), ("cost_coin", WrongWordConsumed));
    }

    /// <summary>
    /// Whatever the caller names its numbers, they go out as "stage" and "value":
    /// SeasonWordLevelPass(12, 3) sends "SunshineQuest" with stage 12 and value 3.
    /// </summary>
    private static void SeasonStep(string name, int stage, int value) => Analytics.Send(name, ("stage", stage), ("value", value));
}
