/*
 * Gives the named members of the player's record typed fields, through which they are read and
 * changed. The constructor calls one Init helper per property, passing the member's name and,
 * where needed, a default and a store key, and ends with InitOtherFields. The record these fields
 * belong to is made by a field initializer, which C# runs before the constructor body. The Member
 * alias serves nameof: that name is also the one in the JSON, so renaming a member changes what is
 * exchanged with the server.
 */
using Member = Tovel.Game.PlayerSyncData;

namespace Tovel.Game;

// The members of PlayerSyncData that have a name here, or a start or a key in the device store that differs from the usual.
// Any other number, flag or text needs no line: Player.Field<int>(nameof(PlayerSyncData.x)).
public sealed partial class SyncDataAccesser
{
    /// <summary>
    /// Bound to playerTag, so look for that name in an upload.
    /// </summary>
    public StringSyncField UserTag { get; }
    /// <summary>
    /// MainVariant turns a 2 into 0 while PlayModeMgr.IsNormalMode holds, so ask MainVariant, not
    /// this field, which levels are to be played.
    /// </summary>
    public IntSyncField GameMode { get; }
    /// <summary>
    /// MoveOldData overwrites it with the count of an old Bag.Coin, if the device store still has
    /// one.
    /// </summary>
    public IntSyncField Coin { get; }
    /// <summary>
    /// Count and unlock flag of a hint are separate fields, and MoveOldHint fills both from one old
    /// item, so the numbers of the pair must match.
    /// </summary>
    public IntSyncField Hint1 { get; }
    public IntSyncField Hint2 { get; }
    public IntSyncField Hint3 { get; }
    public IntSyncField Hint4 { get; }
    public BoolSyncField Hint1Unlock { get; }
    public BoolSyncField Hint2Unlock { get; }
    public BoolSyncField Hint3Unlock { get; }
    public BoolSyncField Hint4Unlock { get; }
    public IntSyncField HintSeeWrong { get; }
    public BoolSyncField HintSeeWrongUnlock { get; }
    public IntSyncField Bee { get; }
    public StringSyncField TodayKey { get; }
    public StringSyncField MonKey { get; }
    public BoolSyncField ToadyFinished { get; }
    /// <summary>
    /// One field for the entire object: a change to one pet sends all of PetData in the next
    /// upload.
    /// </summary>
    public ObjSyncField<PetData> Pets { get; }
    /// <summary>
    /// Seeds Cup and RewardCup while Cup is below 1: with 250 here, both become 250.
    /// </summary>
    public IntSyncField fansNumber { get; }
    public IntSyncField VideoShowTimes { get; }
    public BoolSyncField IsRemoveAd { get; }
    public IntSyncField PlayerPay { get; }
    public StringSyncField lastRateRewardTime { get; }
    public IntSyncField Stars { get; }
    public StringSyncField DailyRewardState { get; }
    /// <summary>
    /// Goes into partial uploads even when unchanged, unless its stored value is lost. HoldsPlayer
    /// takes a copy for a player's record only from level 1 up, so a server copy with 0 here is not
    /// adopted.
    /// </summary>
    public IntSyncField ClassicLevel { get; }
    public IntSyncField SignTimes { get; }
    public IntSyncField SignDays { get; }
    /// <summary>
    /// Read and set it through Date; Value is the stored text behind it.
    /// </summary>
    public StrDateSyncField LastSignDate { get; }
    public StrDateSyncField FirstLoginDate { get; }
    public StrDateSyncField LastPayDate { get; }
    public StringSyncField OneWordLastCompleteID { get; }
    public StringSyncField OneWordLastCompleteExID { get; }
    public StringSyncField OneWordExLevelStartID { get; }
    public StringSyncField OneWordCurExID { get; }
    public StringSyncField EliteTicketReward { get; }
    /// <summary>
    /// Each guide flag is a field of its own, so a partial upload carries just the flags that
    /// changed.
    /// </summary>
    public BoolSyncField GuideFirstWord { get; }
    public BoolSyncField GuideWelcome { get; }
    public BoolSyncField GuideHint1Unlock { get; }
    public BoolSyncField GuideHint2Unlock { get; }
    public BoolSyncField GuideHint3Unlock { get; }
    public BoolSyncField GuideHint4Unlock { get; }
    public BoolSyncField GuideBlogEnter { get; }
    public BoolSyncField GuideBlogCard { get; }
    public BoolSyncField GuideDailyEnter { get; }
    public BoolSyncField GuideDailyReward { get; }
    public BoolSyncField GuideRateReward { get; }
    public BoolSyncField GuideBeeReward { get; }
    public BoolSyncField GuideBeeUse { get; }
    public BoolSyncField GuideThemeWord { get; }
    public BoolSyncField GuideThemeNewWord { get; }
    /// <summary>
    /// Bound to guideElite, without the ending that the property has.
    /// </summary>
    public BoolSyncField GuideEliteEnter { get; }
    public BoolSyncField GuideTitle { get; }
    public BoolSyncField GuideCupRank { get; }
    public BoolSyncField GuideHomeWisdomkGui { get; }
    public BoolSyncField GuideNewDaily { get; }
    public BoolSyncField GuideFlash { get; }
    /// <summary>
    /// Bound to guideDaily; GuideDailyEnter and GuideDailyReward are other members.
    /// </summary>
    public BoolSyncField GuideDailyChallenge { get; }
    public BoolSyncField GuideLightBall { get; }
    public BoolSyncField GuideHomeTrivia { get; }
    public BoolSyncField GuidePiggyBank { get; }
    public BoolSyncField GuidePicWord { get; }
    public BoolSyncField GuideLinkWord { get; }
    public BoolSyncField GuideFeedback { get; }
    public BoolSyncField GuideHardTip { get; }
    public BoolSyncField GuideWordPuzzle { get; }
    public BoolSyncField GuideWordCircle { get; }
    public BoolSyncField GuideRainbowWord { get; }
    public BoolSyncField GuideVerticalWord { get; }
    public BoolSyncField GuideLevelBox { get; }
    public BoolSyncField GuideNewClassicWin { get; }
    /// <summary>
    /// A text among the flags, so it needs StringSyncField and a default of its own.
    /// </summary>
    public StringSyncField GuideThemeWord_KeyWords { get; }
    public BoolSyncField GuideHomeProfile { get; }
    public BoolSyncField GuideClassicWinShowShop { get; }
    public BoolSyncField GuideBattlePass { get; }
    public ObjSyncField<EliteData> Elitedata { get; }
    /// <summary>
    /// In an expression within this class the bare name means this property, not the data class. A
    /// static call on the class therefore needs the full name, as Reset does with
    /// Tovel.Game.BattlePassData.
    /// </summary>
    public ObjSyncField<BattlePassData> BattlePassData { get; }
    public BoolSyncField BPRewarded { get; }
    public ObjSyncField<NewDailyData> NewDailyData { get; }
    public IntSyncField BattlePass { get; }
    public IntSyncField BattlePassId { get; }
    public BoolSyncField BattlePassIsOpened { get; }
    /// <summary>
    /// Below 1 counts as not yet filled, and fansNumber may then be copied into it.
    /// </summary>
    public IntSyncField Cup { get; }
    public IntSyncField UnlimitedBoxCup { get; }
    public IntSyncField EliteTicket { get; }
    public IntSyncField RewardCup { get; }
    /// <summary>
    /// While it is below 1, the start and each adoption of a server copy set it to ClassicLevel
    /// minus one.
    /// </summary>
    public IntSyncField RewardLevel { get; }
    public IntSyncField currentTitleId { get; }
    /// <summary>
    /// PartPlayerSyncData also has a titleData of this type. That one travels in its own message
    /// with its own counter; this one belongs to the main record.
    /// </summary>
    public ObjSyncField<UserTitleData> TitleData { get; }
    public IntSyncField AutoGetBigWordTitle { get; }
    public BoolSyncField GiveFbTitle { get; }
    public IntSyncField cupMonID { get; }
    public IntSyncField cupMonScore { get; }
    public IntSyncField cupMonRewardIndex { get; }
    public IntSyncField TriviaTicket { get; }
    public IntSyncField PiggyBank { get; }
    public StringSyncField ChainBuyData { get; }
    public StringSyncField CurSkinID { get; }
    /// <summary>
    /// A comma-parted list. AppendValue adds an id and skips one that is already there, while
    /// setting Value replaces the entire list.
    /// </summary>
    public StrArraySyncField OwnSkinIDs { get; }
    public StringSyncField CurHeadID { get; }
    public StrArraySyncField OwnHeadIDs { get; }
    public StringSyncField CurHeadFrameID { get; }
    public StrArraySyncField OwnHeadFrameIDs { get; }
    public IntSyncField CurPassLevelActivityID { get; }
    public IntSyncField PassLevelActivityToken { get; }
    public IntSyncField PassLevelActivityClaimedToken { get; }
    public BoolSyncField FirstHint { get; }
    public BoolSyncField FirstNoCoin { get; }
    /// <summary>
    /// Bound to playerPayLogLevel, and separate from PlayerPay.
    /// </summary>
    public IntSyncField PlayerPayLevel { get; }
    public StringSyncField ExTag { get; }
    public StringSyncField ClassicCrossWayAB { get; }
    public StringSyncField ClassicCrossWordAB { get; }
    public BoolSyncField AttReward { get; }
    /// <summary>
    /// OnUserUpgrade sets it to "A" for players who come from a version below 4.2.9; otherwise it
    /// starts empty.
    /// </summary>
    public StringSyncField ClassicUpgradeWordAB { get; }
    public IntSyncField LuckyHintLevel { get; }
    public IntSyncField LastShowIceBreakingTime { get; }
    public IntSyncField LastShowLimitGiftTime { get; }
    /// <summary>
    /// The versions this player has run, parted by "|" and not by commas, hence a plain text field.
    /// CheckUpgrade extends it.
    /// </summary>
    public StringSyncField AppVersionQueue { get; }
    public StringSyncField Campaign { get; }
    public StringSyncField RewardAB { get; }
    /// <summary>
    /// Bound to userGroup, so neither the JSON nor the record has the property's name.
    /// </summary>
    public IntSyncField ActivityUserGroup { get; }
    public IntSyncField TileSkinId { get; }
    public ObjSyncField<OwnedTileSkinData> OwnedTileSkin { get; }
    public ObjSyncField<OwnedTileSkinFragmentData> OwnedTileSkinFragment { get; }
    public ObjSyncField<CommonUserSyncData> CommonUserSyncData { get; }
    /// <summary>
    /// These levels play no part in HoldsPlayer: a copy that has them but a classicLevel of 0 is
    /// still refused.
    /// </summary>
    public IntSyncField LogicCurLevel { get; }
    public IntSyncField LogicOpenMainLevel { get; }
    public IntSyncField LogicCurOpenLevel { get; }
    public IntSyncField LogicCurCountingLevel { get; }

    /// <summary>
    /// A property declared above needs its line here. It has no setter and no initializer, so
    /// without one it stays null and its first use throws.
    /// </summary>
    public SyncDataAccesser()
    {
        UserTag = InitStringField(nameof(Member.playerTag), "");
        GameMode = InitIntField(nameof(Member.gameMode));
        Coin = InitIntField(nameof(Member.coin));
        Hint1 = InitIntField(nameof(Member.hint1));
        Hint2 = InitIntField(nameof(Member.hint2));
        Hint3 = InitIntField(nameof(Member.hint3));
        Hint4 = InitIntField(nameof(Member.hint4));
        Hint1Unlock = InitBoolField(nameof(Member.hint1unlock));
        Hint2Unlock = InitBoolField(nameof(Member.hint2unlock));
        Hint3Unlock = InitBoolField(nameof(Member.hint3unlock));
        Hint4Unlock = InitBoolField(nameof(Member.hint4unlock));
        HintSeeWrong = InitIntField(nameof(Member.hintSeeWrong));
        HintSeeWrongUnlock = InitBoolField(nameof(Member.hintSeeWrongUnlock));
        Bee = InitIntField(nameof(Member.bee));
        // The store key and the JSON name differ here: DailyDay on the device, todayKey in the
        // upload. Changing such a key would leave the values of existing players behind under the
        // old one.
        TodayKey = InitStringField(nameof(Member.todayKey), "", "DailyDay");
        MonKey = InitStringField(nameof(Member.monKey), "", "DailyMon");
        ToadyFinished = InitBoolField(nameof(Member.toadyFinished), "DailyFinished");
        Pets = InitObjField<PetData>(nameof(Member.pets));
        fansNumber = InitIntField(nameof(Member.fansNumber), "fansNumber");
        VideoShowTimes = InitIntField(nameof(Member.videoShowTimes), "shop_video_showtimes");
        IsRemoveAd = InitBoolField(nameof(Member.isRemoveAd), "remove_ads");
        PlayerPay = InitIntField(nameof(Member.playerPay), "sync_player_pay");
        // Plain text and not a StrDateSyncField, as the default is no readable date.
        lastRateRewardTime = InitStringField(nameof(Member.lastRateRewardTime), "1970xx", "RateQuestionTime");
        Stars = InitIntField(nameof(Member.stars), "DailyStars");
        // Four numbers in a plain text field, so the reader has to split them;
        // StrArraySyncField.StrToIntArr gives 0, 0, 0, 0 for the default.
        DailyRewardState = InitStringField(nameof(Member.DailyRewardState), "0,0,0,0");
        ClassicLevel = InitIntField(nameof(Member.classicLevel), "ClassicGameLevelIndex");
        SignTimes = InitIntField(nameof(Member.signTimes), "player_sign_times");
        SignDays = InitIntField(nameof(Member.signDays));
        // The default equals what StrToDate returns for an unreadable text, so the two cases look
        // the same to a reader.
        LastSignDate = InitStrDateField(nameof(Member.lastSignDate), DateTime.MinValue, "player_last_sign_date");
        // The clock is read once, when this object is built. A later Reset returns to that moment
        // and not to the time of the reset.
        FirstLoginDate = InitStrDateField(nameof(Member.firstLoginDate), Clock.Now, "FirstLoginTime");
        // Without a payment the date lies at the far end, so the time passed since then comes out
        // negative. An unreadable text gives the earliest date instead.
        LastPayDate = InitStrDateField(nameof(Member.lastPayDate), DateTime.MaxValue, "LastPayTime");
        OneWordLastCompleteID = InitStringField(nameof(Member.oneWordLastCompleteID), "", "oneword_last_ID");
        OneWordLastCompleteExID = InitStringField(nameof(Member.oneWordLastCompleteExID), "", "oneword_last_ex_id");
        OneWordExLevelStartID = InitStringField(nameof(Member.oneWordExLevelStartID), "", "oneword_ex_start_ID");
        OneWordCurExID = InitStringField(nameof(Member.oneWordCurExID), "", "oneword_ex_level_ID");
        // Three names for one value: EliteTicketReward in code, eliteTicketRewardStr in the JSON
        // and etril in the store.
        EliteTicketReward = InitStringField(nameof(Member.eliteTicketRewardStr), "", "etril");
        // The guides from here to GuideBeeUse have explicit store keys that start with
        // guide_shown_; the later ones go by the usual key.
        GuideFirstWord = InitBoolField(nameof(Member.guideFirstWord), "guide_shown_first_word");
        GuideWelcome = InitBoolField(nameof(Member.guideWelcome), "guide_shown_welcome");
        GuideHint1Unlock = InitBoolField(nameof(Member.guideHint1Unlock), "guide_shown_hint1unlock");
        GuideHint2Unlock = InitBoolField(nameof(Member.guideHint2Unlock), "guide_shown_hint2unlock");
        GuideHint3Unlock = InitBoolField(nameof(Member.guideHint3Unlock), "guide_shown_hint3unlock");
        GuideHint4Unlock = InitBoolField(nameof(Member.guideHint4Unlock), "guide_shown_hint4unlock");
        GuideBlogEnter = InitBoolField(nameof(Member.guideBlogEnter), "guide_shown_blog_enter");
        GuideBlogCard = InitBoolField(nameof(Member.guideBlogCard), "guide_shown_blog_card");
        GuideDailyEnter = InitBoolField(nameof(Member.guideDailyEnter), "guide_shown_daily_enter");
        GuideDailyReward = InitBoolField(nameof(Member.guideDailyReward), "guide_shown_daily_reward");
        GuideRateReward = InitBoolField(nameof(Member.guideRateReward), "guide_shown_rate_reward");
        GuideBeeReward = InitBoolField(nameof(Member.guideBeeReward), "guide_shown_bee_reward");
        GuideBeeUse = InitBoolField(nameof(Member.guideBeeUse), "guide_shown_bee_use");
        GuideThemeWord = InitBoolField(nameof(Member.guideThemeWord));
        GuideThemeNewWord = InitBoolField(nameof(Member.guideThemeNewWord));
        GuideEliteEnter = InitBoolField(nameof(Member.guideElite));
        GuideTitle = InitBoolField(nameof(Member.guideTitle));
        GuideCupRank = InitBoolField(nameof(Member.guideCupRank));
        GuideHomeWisdomkGui = InitBoolField(nameof(Member.guideHomeWisdomkGui));
        GuideNewDaily = InitBoolField(nameof(Member.guideNewDaily));
        GuideFlash = InitBoolField(nameof(Member.guideFlash));
        GuideDailyChallenge = InitBoolField(nameof(Member.guideDaily));
        GuideLightBall = InitBoolField(nameof(Member.guideBall));
        GuideHomeTrivia = InitBoolField(nameof(Member.guideHomeTrivia));
        GuidePiggyBank = InitBoolField(nameof(Member.guidePiggyBank));
        GuidePicWord = InitBoolField(nameof(Member.guidePicWord));
        GuideLinkWord = InitBoolField(nameof(Member.guideLinkWord));
        GuideFeedback = InitBoolField(nameof(Member.guideFeedback));
        GuideHardTip = InitBoolField(nameof(Member.guideHardTip));
        GuideWordPuzzle = InitBoolField(nameof(Member.guideWordPuzzle));
        GuideWordCircle = InitBoolField(nameof(Member.guideWordCircle));
        GuideRainbowWord = InitBoolField(nameof(Member.guideRainbowWord));
        GuideVerticalWord = InitBoolField(nameof(Member.guideVerticalWord));
        GuideLevelBox = InitBoolField(nameof(Member.guideLevelBox));
        GuideNewClassicWin = InitBoolField(nameof(Member.guideNewClassicWin));
        // An empty text in a server copy gives way to the default, so the four characters come
        // back rather than nothing.
        GuideThemeWord_KeyWords = InitStringField(nameof(Member.guideThemeWord_keyWords), "0000");
        GuideHomeProfile = InitBoolField(nameof(Member.guideHomeProfile));
        GuideClassicWinShowShop = InitBoolField(nameof(Member.guideClassicWinShowShop));
        GuideBattlePass = InitBoolField(nameof(Member.guideBattlePass));
        // Member and key are both spelled elidate. Correcting either would cut the link to saved
        // or uploaded data.
        Elitedata = InitObjField<EliteData>(nameof(Member.elidate), "elidate");
        BattlePassData = InitObjField<BattlePassData>(nameof(Member.battlePassData), "battlePassData");
        BPRewarded = InitBoolField(nameof(Member.bpRewarded));
        NewDailyData = InitObjField<NewDailyData>(nameof(Member.newDailyData), "newDailyData");
        BattlePass = InitIntField(nameof(Member.battlePass));
        BattlePassId = InitIntField(nameof(Member.battlePassId));
        BattlePassIsOpened = InitBoolField(nameof(Member.battlePassIsOpened));
        Cup = InitIntField(nameof(Member.cup));
        UnlimitedBoxCup = InitIntField(nameof(Member.unlimitedBoxCup));
        EliteTicket = InitIntField(nameof(Member.eliteTicket));
        RewardCup = InitIntField(nameof(Member.rewardCup));
        RewardLevel = InitIntField(nameof(Member.rewardLevel));
        currentTitleId = InitIntField(nameof(Member.currentTitleId));
        TitleData = InitObjField<UserTitleData>(nameof(Member.titleData));
        AutoGetBigWordTitle = InitIntField(nameof(Member.autoGetBigWorldTitle));
        GiveFbTitle = InitBoolField(nameof(Member.giveFbTitle));
        cupMonID = InitIntField(nameof(Member.cupMonID), "cupMonID");
        cupMonScore = InitIntField(nameof(Member.cupMonScore), "cupMonScore");
        // The member has a small r, cupMonrewardIndex, and JSON names follow it; the store key is
        // a short form of its own.
        cupMonRewardIndex = InitIntField(nameof(Member.cupMonrewardIndex), "cMonRIx");
        TriviaTicket = InitIntField(nameof(Member.triviaTicket));
        PiggyBank = InitIntField(nameof(Member.piggyBank));
        // An empty JSON object rather than an empty text, which would not parse as JSON.
        ChainBuyData = InitStringField(nameof(Member.chainBuyData), "{}");
        // Starts at the same id as the owned list below, so the current skin is an owned one from
        // the beginning. Heads and head frames follow the same pattern; change both defaults of a
        // pair together.
        CurSkinID = InitStringField(nameof(Member.curSkinId), "1");
        // Splits into the single entry "1". An empty default would split into one empty entry, not
        // into an empty list.
        OwnSkinIDs = InitStringArrayField(nameof(Member.ownedSkinIDs), "1");
        CurHeadID = InitStringField(nameof(Member.curHeadId), "1");
        OwnHeadIDs = InitStringArrayField(nameof(Member.ownedHeadIDs), "1");
        CurHeadFrameID = InitStringField(nameof(Member.curHeadFrameId), "1");
        OwnHeadFrameIDs = InitStringArrayField(nameof(Member.ownedHeadFrameIDs), "1");
        CurPassLevelActivityID = InitIntField(nameof(Member.passLevelActivityId));
        PassLevelActivityToken = InitIntField(nameof(Member.passLevelActivityToken));
        PassLevelActivityClaimedToken = InitIntField(nameof(Member.passLevelActivityClaimedToken));
        FirstHint = InitBoolField(nameof(Member.firstHint));
        FirstNoCoin = InitBoolField(nameof(Member.firstNoCoin));
        PlayerPayLevel = InitIntField(nameof(Member.playerPayLogLevel));
        // Not empty by default, so an empty exTag from the server turns back into "classicCross".
        ExTag = InitStringField(nameof(Member.exTag), "classicCross");
        ClassicCrossWayAB = InitStringField(nameof(Member.classicCrossWay), "");
        ClassicCrossWordAB = InitStringField(nameof(Member.classicCrossWord), "");
        AttReward = InitBoolField(nameof(Member.attReward));
        ClassicUpgradeWordAB = InitStringField(nameof(Member.classicUpgradeWord), "");
        LuckyHintLevel = InitIntField(nameof(Member.luckyHintLevel));
        LastShowIceBreakingTime = InitIntField(nameof(Member.lastShowIceBreakingTime));
        LastShowLimitGiftTime = InitIntField(nameof(Member.lastShowLimitGiftTime));
        // Has to start empty: CheckUpgrade takes an empty queue as the sign to put the previous
        // version in first.
        AppVersionQueue = InitStringField(nameof(Member.AppVersionQueue), "", "sync_app_version_queue");
        // The default is whatever BusinessData.Campaign holds while this object is built; a later
        // change there does not reach it.
        Campaign = InitStringField(nameof(Member.Campaign), BusinessData.Campaign);
        RewardAB = InitStringField(nameof(Member.RewardAB), "", "sync_rewardab");
        ActivityUserGroup = InitIntField(nameof(Member.userGroup));
        TileSkinId = InitIntField(nameof(Member.tileSkinId));
        OwnedTileSkin = InitObjField<OwnedTileSkinData>(nameof(Member.ownedTileSkin));
        OwnedTileSkinFragment = InitObjField<OwnedTileSkinFragmentData>(nameof(Member.ownedTileSkinFragment));
        CommonUserSyncData = InitObjField<CommonUserSyncData>(nameof(Member.commonUserSyncData));
        LogicCurLevel = InitIntField(nameof(Member.logicCurLevel));
        LogicOpenMainLevel = InitIntField(nameof(Member.logicOpenMainLevel));
        LogicCurOpenLevel = InitIntField(nameof(Member.logicCurOpenLevel));
        LogicCurCountingLevel = InitIntField(nameof(Member.logicCurCountingLevel));
        // Comes last, when the named members already have their own defaults and keys, and sees to
        // those without a line here.
        InitOtherFields();
    }
}
