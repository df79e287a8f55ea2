/*
 * Collects InventoryInfo entries through chained Append calls that end in Build, and separately
 * translates a RewardLocation into a BQRewardLocation. The two jobs share no state: the list
 * belongs to one builder, while the translation is static and depends only on its argument and the
 * current tile mode. A single entry is merged by type and sub-id but a sequence is not, so the
 * overload called decides whether duplicates stay in the result.
 */
namespace Tovel.Game;

/// <summary>Gathers items into one list, and knows the warehouse's name for each source of rewards.</summary>
public sealed class InventoryInfoBuilder
{
    /// <summary>
    /// Holds the very objects passed in, not copies, so a later merge also changes the count that
    /// the caller sees on its own object.
    /// </summary>
    private readonly List<InventoryInfo> list = [];

    /// <summary>Adds the count to an entry of the same kind and sub-id, if there is one.</summary>
    public InventoryInfoBuilder Append(InventoryInfo info)
    {
        // The first match takes the whole count: appending 5 and then 3 of one kind and sub-id
        // leaves one entry of 8. A null sub-id and an empty one are different here and stay apart.
        // InventoryInfo's constructor has already normalised the type, so entries built as
        // Anniv5thCoin and as SockChristmas2025 meet in one entry.
        if (list.Find(entry => entry.type == info.type && entry.subId == info.subId) is { } same)
            same.count += info.count;
        else
            list.Add(info);
        // Returning the builder itself lets calls be chained up to Build.
        return this;
    }

    /// <summary>Adds every entry as it is, without merging.</summary>
    public InventoryInfoBuilder Append(IEnumerable<InventoryInfo> infos)
    {
        // Keeps the order of the sequence and any duplicates in it. If the same kind is later
        // appended singly, only the first of those duplicates grows.
        list.AddRange(infos);
        return this;
    }

    /// <summary>
    /// Hands out the builder's own list, so an Append after Build still shows in a result already
    /// given away, and changes by the receiver reach the builder. It is empty, not null, when
    /// nothing was appended.
    /// </summary>
    public List<InventoryInfo> Build() => list;

    /// <summary>
    /// Arms are tried from the top, so the guarded one must stay before the plain tile arms:
    /// TileLevel gives Christmas2025_TileLevel while TileMode is Activity, and otherwise falls
    /// through to its own TileLevel arm. The same call can thus answer differently once the mode
    /// changes. Several sources share a name, such as FastRace and FastRaceReward, so the result
    /// can't be turned back into its source. Watch the near twins: ActivitySignIn gives
    /// Christmas2025_Sign, ActivitySignInNew gives Christmas2025_SignIn. A source without an arm
    /// becomes others instead of throwing.
    /// </summary>
    public static BQRewardLocation ChangeBQRewardSources(RewardLocation rewardSource) => rewardSource switch
    {
        RewardLocation.TileLevelComplete or RewardLocation.TileLevel or RewardLocation.TileLevelTreasure
            when TileGameManager.TileMode == TileGameMode.Activity => BQRewardLocation.Christmas2025_TileLevel,
        RewardLocation.inShopAD => BQRewardLocation.inshop_ad,
        RewardLocation.closeShopAD => BQRewardLocation.ad_video,
        RewardLocation.shop => BQRewardLocation.shop,
        RewardLocation.fbLogin => BQRewardLocation.fb_login,
        RewardLocation.sign => BQRewardLocation.signbox_,
        RewardLocation.signAd => BQRewardLocation.signbox_ad_,
        RewardLocation.email => BQRewardLocation.mail,
        RewardLocation.CupBox => BQRewardLocation.wisdom_reward,
        RewardLocation.CupBoxAd => BQRewardLocation.wisdom_reward_ad,
        RewardLocation.SubWorld => BQRewardLocation.level_reward,
        RewardLocation.subWorldAd => BQRewardLocation.level_reward_ad,
        RewardLocation.DailyWin => BQRewardLocation.dailytheme_finish,
        RewardLocation.OneWord => BQRewardLocation.oneword,
        RewardLocation.FastRace or RewardLocation.FastRaceReward => BQRewardLocation.tournament,
        RewardLocation.BeeCoin => BQRewardLocation.bee,
        RewardLocation.Elite => BQRewardLocation.elite,
        RewardLocation.eliteGui => BQRewardLocation.elite_tickets_unlock,
        RewardLocation.elitecoming => BQRewardLocation.elite_tickets_new_level,
        RewardLocation.classic => BQRewardLocation.classic,
        RewardLocation.CrossTovelRewardAd => BQRewardLocation.elite_finish_ad_reward,
        RewardLocation.CrossTovelReward1 => BQRewardLocation.elite_step1,
        RewardLocation.CrossTovelReward2 => BQRewardLocation.elite_step2,
        RewardLocation.CrossTovelReward3 => BQRewardLocation.elite_step3,
        RewardLocation.EliteBeeVideo or RewardLocation.ClassicBeeVideo => BQRewardLocation.bee_ad,
        RewardLocation.LuckyWheel or RewardLocation.PreCoinWheel => BQRewardLocation.wheel,
        RewardLocation.ADWheel => BQRewardLocation.ad_wheel,
        RewardLocation.GoldenWheel => BQRewardLocation.golden_wheel,
        RewardLocation.BackGift1 or RewardLocation.BackGift2 => BQRewardLocation.back_gift,
        RewardLocation.TriviaNight => BQRewardLocation.trivianight,
        RewardLocation.TriviaNightAd => BQRewardLocation.trivianight_ad,
        RewardLocation.PiggyBank => BQRewardLocation.piggybank,
        RewardLocation.PiggyBankPhase_2 => BQRewardLocation.PiggyBank_phase_2,
        RewardLocation.ChainGift => BQRewardLocation.linear_pack,
        RewardLocation.TravelPassFree => BQRewardLocation.bp_free_step_,
        RewardLocation.TravelPassPay => BQRewardLocation.bp_pay_step_,
        RewardLocation.SkinShop => BQRewardLocation.themeshop,
        RewardLocation.DailyCross => BQRewardLocation.dailycrossword_0,
        RewardLocation.DailyCrossWin => BQRewardLocation.dailycorss_finish,
        RewardLocation.ActivityChainedGiftPack => BQRewardLocation.Christmas2025_ChainedGiftPack,
        RewardLocation.ActivityTileChainedGiftPack => BQRewardLocation.Christmas2025_TileChainedGiftPack,
        RewardLocation.ActivityWordLevel => BQRewardLocation.Christmas2025_WordLevel,
        RewardLocation.ActivitySignIn => BQRewardLocation.Christmas2025_Sign,
        RewardLocation.ActivityTileLevel => BQRewardLocation.Christmas2025_TileLevel,
        RewardLocation.Jigsaw => BQRewardLocation.Christmas2025_Jigsaw,
        RewardLocation.LogicPuzzle => BQRewardLocation.LogicPuzzle,
        RewardLocation.ActivityTaskReward => BQRewardLocation.Christmas2025_TaskReward,
        RewardLocation.ActivityChainedGift => BQRewardLocation.Christmas2025_ChainedGift,
        RewardLocation.ActivityTileChainedGift => BQRewardLocation.Christmas2025_TileChainedGift,
        RewardLocation.Activity => BQRewardLocation.Christmas2025,
        RewardLocation.ActivityExchange => BQRewardLocation.Christmas2025_Exchange,
        RewardLocation.ActivityBuy => BQRewardLocation.Christmas2025_Buy,
        RewardLocation.ActivityLogicLevel => BQRewardLocation.Christmas2025_LogicLevel,
        RewardLocation.ActivitySignInNew => BQRewardLocation.Christmas2025_SignIn,
        RewardLocation.ActivityShell => BQRewardLocation.Christmas2025_Shell,
        RewardLocation.DailyThemeStep1 => BQRewardLocation.dailytheme_step1,
        RewardLocation.DailyThemeStep2 => BQRewardLocation.dailytheme_step2,
        RewardLocation.DailyThemeStep3 => BQRewardLocation.dailytheme_step3,
        RewardLocation.DailyThemeStep4 => BQRewardLocation.dailytheme_step4,
        RewardLocation.TileLevelComplete => BQRewardLocation.TileLevelComplete,
        RewardLocation.TileLevel => BQRewardLocation.TileLevel,
        RewardLocation.TileLevelTreasure => BQRewardLocation.TileLevelTreasure,
        RewardLocation.TileLevelCoinLife => BQRewardLocation.TileLevelCoinLife,
        RewardLocation.TileLevelIngameItemRewardVideo => BQRewardLocation.TileLevelIngameItemRewardVideo,
        RewardLocation.TileLevelPopupCoinVideo => BQRewardLocation.TileLevelPopupCoinVideo,
        RewardLocation.TileLevelShop => BQRewardLocation.TileLevelShop,
        RewardLocation.InGameRewardVideo_WatchMore => BQRewardLocation.InGameRewardVideo_WatchMore,
        _ => BQRewardLocation.others,
    };
}
