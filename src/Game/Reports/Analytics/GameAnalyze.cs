/*
 * Keeps the signatures that features report through, though nearly all bodies are empty. What
 * remains is small: a purchase may send one bare social event, a wrong level is written to a
 * preference, and the two reward reports clear the mail id in ProcessData through ForgetMail. No
 * argument but levelID is used, yet callers still evaluate them all. Long runs of parameters are
 * plain strings passed by position, so the compiler does not notice two that are swapped.
 */
namespace Tovel.Game;

/// <summary>The older reporting calls of the features. Only the first four still have an effect.</summary>
public static class GameAnalyze
{
    /// <summary>
    /// Created at the first read and then reused; DTCLevelWrong is its one user, so the object is
    /// not made before a wrong level is reported.
    /// </summary>
    private static IntPrefData dtcLevel => field ??= new IntPrefData("dtcLevellog", 0);

    /// <summary>
    /// Sends the bare name "usersBuy", and only while Const.reportFB is on; prices, balances, order
    /// id and isTest are not passed along, so none of them changes what goes out.
    /// </summary>
    public static void LogusersBuy(
        int money, string? currency, string? itemName, string? p_userTypeBefore, string? p_userTypeAfter, string? p_buyItemId,
        int p_moneyCost, int coinreward, int beforecoin, int beforehint1, int beforehint2, int beforehint3, int beforehint4,
        int beforehint5, int afterhint1, int afterhint2, int afterhint3, int afterhint4, int afterhint5, string? p_orderId,
        bool isTest, bool isScalp)
    {
        if (Const.reportFB)
            SocialEvents.SendIfReady("usersBuy");
    }

    /// <summary>
    /// Overwrites the stored level each time, so after calls for 12 and then 15 only 15 remains;
    /// status is not used.
    /// </summary>
    public static void DTCLevelWrong(int levelID, int status) => dtcLevel.Value = levelID;

    /// <summary>
    /// The name promises a report, but the effect is to empty ProcessData.emailId. Whoever needs
    /// that id must read it before this call, and dropping the call as useless would leave the old
    /// id for the next reader.
    /// </summary>
    public static void LoggetReward(
        string? p_levelSeq, string? p_userType, string? p_getHint1, string? p_getHint2, string? p_getHint3, string? p_getHint4,
        string? p_getCoin, string? p_getBBId, string? p_getCrossTovelTicket, string? p_getTitleD, string? p_getSource,
        string? p_buyItemId, string? p_moneyCost, string? p_payType, string? p_getHint5, string? p_RewardABTestAB,
        string? p_RewardABTest, string? p_rewardId, string? p_getTriviaTicket, string? getPicID, string? getFrameID,
        string? getThemeID) =>
        ForgetMail();

    /// <summary>
    /// Clears the mail id just as LoggetReward does, whatever the arguments.
    /// </summary>
    public static void LoggetNewGift(
        string? p_levelSeq, string? trophyNum, string? p_getHint1, string? p_getHint2, string? p_getHint3, string? p_getHint4,
        string? p_getCoin, string? p_getBBId, string? p_getCrossTovelTicket, string? p_getTitleD, string? p_getSource,
        string? p_getHint5, string? p_RewardABTestAB, string? p_RewardABTest) =>
        ForgetMail();

    // The points below are kept for the features that call them; their rows now travel through the warehouse reports.

    public static void Init() { }

    public static void LogusersActive() { }

    /// <summary>
    /// With a bare null as second argument the two overloads are ambiguous and the call does not
    /// compile; the null needs a cast or a typed variable.
    /// </summary>
    public static void LogEvent(string? name, string? value) { }

    public static void LogEvent(string? name, Dictionary<string, string>? eventParams) { }

    /// <summary>
    /// Drops the error. GameAnalytics.LogException is the one that reaches the phone host.
    /// </summary>
    public static void LogException(string? condition, string? trace) { }

    public static void SettingReport(string? from, string? item, string? value) { }

    public static void LogInsertVideoData(
        string? p_type, string? p_mode, string? p_levelSeq, string? p_abTest_v1, string? p_time, string? placementid,
        string? platform) { }

    public static void LogNotificationState(string? p_LevelSeq, string? p_Step) { }

    public static void LogSendNotification(string? p_LevelSeq, string? p_Step) { }

    public static void LogPlayerClickNotification(string? p_LevelSeq, string? p_Step) { }

    /// <summary>
    /// The overloads are told apart by the number of arguments alone, seven here and three below;
    /// neither sends anything.
    /// </summary>
    public static void LogqueFeedback(
        string? p_levelSeq, string? p_queId, string? p_feedbackType, string? p_Question, string? p_Answer, string? p_LevelABTestAB,
        string? p_LevelABTest) { }

    public static void LogqueFeedback(string? p_levelSeq, string? p_queId, string? p_feedbackType) { }

    /// <summary>
    /// Times, coins and hints arrive as text too, so levelMode is the only argument whose place the
    /// compiler can check.
    /// </summary>
    public static void LoglevelPass(
        string? p_levelSeq, string? p_timeCost, string? p_leftCoin, string? p_leftHint1, string? p_leftHint2, string? p_leftHint3,
        string? p_leftHint4, string? p_levelStatus, string? p_gameType, string? p_dailyTypes, string? p_LevelABTestVersion,
        string? p_LevelABTestAB, string? p_RewardABTestAB, string? p_RewardABTest, string? p_LoginID, string? p_FBID,
        string? p_isTournament, string? p_usedBee, string? p_leftHint5, string? p_voiceProportion, string? isPay,
        UpgradeLevelMode levelMode) { }

    public static void LoguserActive(string? p_wordVersion, string? p_levelSeq, string? p_userType) { }

    public static void LogclassicLevelWords(
        string? p_levelSeq, string? p_queId, string? p_playSeq, string? p_answer, string? p_type, string? p_playTime,
        string? p_hint1Num, string? p_hint4Num, string? p_wrongWord) { }

    /// <summary>
    /// The user's name and e-mail passed here go no further.
    /// </summary>
    public static void LogFBLoginInfo(string? p_FBId, string? p_userName, string? p_userEmail) { }

    public static void LogAdsTrack(string? popType, int result, string? btn, int boardType) { }

    public static void LogitemConsume(
        string? p_levelSeq, string? p_levelType, string? p_userType, string? p_leftCoin, string? p_leftHint1, string? p_leftHint2,
        string? p_leftHint3, string? p_leftHint4, string? p_levelProgress, string? p_userEndurance, string? p_spendType,
        string? p_spendItem, string? p_coinQuantity, string? p_hintQuantity, string? p_leftHint5, string? p_leftCrossTovelTicket,
        string? p_RewardABTestAB, string? p_RewardABTest, string? hintWord, string? hintCellIndex) { }

    public static void LogblogClick(string? p_cardId, string? p_clickType) { }

    public static void LogflashTovelPass(
        string? p_queTimeStamp, string? p_queId, string? p_queSeq, string? p_hint1Num, string? p_hint4Num, string? p_status,
        string? p_type, string? p_voiceProportion) { }

    public static void LogFriendTouch() { }

    public static void LogTovelFriendsUI() { }

    public static void LogChangeFriend(string? p_OldFriend, string? p_NewFriend) { }

    /// <summary>
    /// PurchaserManager calls this with "PFail" when the store does not open and "buyFail" when a
    /// purchase fails; nothing is recorded here.
    /// </summary>
    public static void LogLoading(string? p_Step, string? arg) { }

    public static void LogLoading1(string? phase, float progress, string? gamemode) { }

    public static void LogClassicLevelStep(string? p_LevelSeq, string? p_Step) { }

    /// <summary>
    /// AFBack calls this for a new answer only and passes seven texts by position: campaign and ad
    /// group are each followed by their id. Reordering the parameters would still compile and mix
    /// them up unnoticed.
    /// </summary>
    public static void LogAFBackInfo(
        string? channel, string? compaign, string? compaingnid, string? adgroup, string? adgroupid, string? mediasource,
        string? afchannel) { }

    public static void LogGetTrophy(
        string? p_GetTrophyBefore, string? p_GetTrophyAfter, string? p_GetTrophyCount, string? p_GetTrophyPosition,
        string? p_LevelSeq) { }

    public static void LogRankClick(string? p_WeeklyRanking, string? p_WeeklyroomNum, string? p_LifetimeRanking, string? p_Type) { }

    public static void LogTitleChange(string? p_Type, string? p_ClickTileID, string? p_ChangeOldTitleID, string? p_ChangeNewTitleID) { }

    public static void LogCrossTovelPass(
        string? p_Volume, string? p_LevelID, string? p_TimeCost, string? p_Status, string? p_IsFirstTime, string? p_LeftCoin,
        string? p_LeftHint1, string? p_LeftHint2, string? p_LeftHint3, string? p_LeftHint4, string? p_LeftHint5) { }

    public static void LogadBtnshow(string? p_state, string? p_AdsScene, string? p_AdsLevel) { }

    public static void LogUsetAction(string? p_state) { }

    public static void LogChanceType(string? reward, int rewardCount, string? status, string? chanceType, string? levelType) { }

    public static void LogLuckWheel(SectionType section, string? reward, int rewardCount) { }

    public static void LogTriviaNightPass(
        string? enterType, string? category, int row, bool isDouble, int rewardCount, int needCompleteCount, int status,
        int resurgenceTimes, int bombTimes, int timeSec, int queSeq) { }

    public static void LogTriviaNightAnswer(
        int queSeq, string? category, int row, bool isDouble, int rewardCount, int needCompleteCount, string? question,
        string? answer, int status, int timeSec) { }

    public static void CollectionChange(string? collectionType, string? before, string? after) { }

    public static void ClickLevel(int gameType, int status) { }

    /// <summary>
    /// Runs after either reward report, whether or not a mail was the source, so that the id does
    /// not carry over to the next reward.
    /// </summary>
    private static void ForgetMail() => DataManager.ProcessData.emailId = "";
}
