/*
 * Answers which rules hold for a place that shows ads, and which waterfall serves an ad type.
 * ApplyAdPlaces puts published records into two dictionaries by place; the getters read from these
 * and fill a gap with a built-in record, which they keep. Waterfalls are looked up on first demand
 * instead and then kept by ad type. The records are shared, so a change to one is seen by whoever
 * asks for that place next.
 */
using Config;
using static Tovel.Game.AdManager;

namespace Tovel.Game;

// The rules of each place that shows ads, and the waterfalls.
public partial class FireBaseSDK
{
    private static readonly Dictionary<RewardVideoCallPlace, BaseRewardVideoConfig> rewardVideoConfigDic = [];
    private static readonly Dictionary<InterstitialCallPlace, BaseInterConfig> interConfigDic = [];
    /// <summary>
    /// A null value means that the lookup was made and gave nothing, which differs from a missing
    /// key.
    /// </summary>
    private static readonly Dictionary<AdType, Waterfall?> waterfallDic = [];

    /// <summary>
    /// Anything but an exact "B" counts as "A", a lower-case "b" too. The letter becomes part of
    /// both the published key and the asset name, so each group needs its own pair.
    /// </summary>
    public static string WaterfallAB => GetString("ADWaterFlowAB") == "B" ? "B" : "A";

    /// <summary>
    /// A built-in record is stored when first asked for, so later calls return the same object.
    /// ApplyVideo may put another in its place, so ask again rather than hold on to the result.
    /// </summary>
    public static BaseRewardVideoConfig GetRewardVideoConfig(RewardVideoCallPlace location) =>
        rewardVideoConfigDic.GetValueOrDefault(location) ?? (rewardVideoConfigDic[location] = BuiltIn(location));

    public static BaseInterConfig GetInterConfig(InterstitialCallPlace location) =>
        interConfigDic.GetValueOrDefault(location) ?? (interConfigDic[location] = BuiltIn(location));

    /// <summary>The published waterfall of the player's test group, else its sheet.</summary>
    public static Waterfall? GetWaterfallConfig(AdType adType)
    {
        // TryGetValue rather than a null test, so that a waterfall found missing is not searched
        // for at each call.
        if (waterfallDic.TryGetValue(adType, out var known))
            return known;

        // The choice rests on whether the published text is empty, not on what reading it yields.
        return waterfallDic[adType] = GetString($"Waterfall_{adType}_{WaterfallAB}") is { Length: > 0 } published
            ? Json.Read<Waterfall>(published, anyCase: true)
            : PreLoadManager.GetPreLoadConfig<Waterfall>($"Waterfall_{Const.Platform}_{adType}_{WaterfallAB}.asset");
    }

    /// <summary>
    /// The keys don't follow the names of the places, so a renamed enum member must leave its key
    /// alone. TrivialDaily exists in both enums, but here it gets an interstitial record and no
    /// video record.
    /// </summary>
    private static void ApplyAdPlaces()
    {
        ApplyVideo<LevelCompleteRewardVideoConfig>("LevelCompleteRewardVideoConfig", RewardVideoCallPlace.LevelCompleteRewardVideo);
        ApplyInter<BaseInterConfig>("InterAD_LevelComplete", InterstitialCallPlace.ClassicLevelComplete);
        ApplyInter<BackAppInterConfig>("InterAD_BackGame", InterstitialCallPlace.BackGame);
        ApplyVideo<InGameTVRewardVideoConfig>("RewardAD_ClassicInGameHintVideo", RewardVideoCallPlace.IngameRewardVideo);
        ApplyVideo<BaseRewardVideoConfig>("RewardAD_ClassicPre", RewardVideoCallPlace.ClassicPre);
        ApplyVideo<BaseRewardVideoConfig>("RewardAD_SubWorldComplete", RewardVideoCallPlace.SubWorld);
        ApplyVideo<TurntableRewardVideoConfig>("RewardAD_Turntable", RewardVideoCallPlace.Turntable);
        ApplyVideo<BaseRewardVideoConfig>("RewardAD_Shop", RewardVideoCallPlace.Shop);
        ApplyInter<IngameRewardVideo_FiveSeconds>("IngameRewardVideo_FiveSeconds", InterstitialCallPlace.IngameRewardVideo_FiveSeconds);
        ApplyInter<ZumbrileInterADConfig>("ZumbrileInterADConfig", InterstitialCallPlace.LogicPuzzle);
        ApplyInter<BaseInterConfig>("InterAD_TriviaDaily", InterstitialCallPlace.TrivialDaily);
    }

    /// <summary>
    /// The record replaces the whole entry; nothing is merged in from the one before.
    /// </summary>
    private static void ApplyVideo<T>(string key, RewardVideoCallPlace place) where T : BaseRewardVideoConfig =>
        Apply<T>(key, record => rewardVideoConfigDic[place] = record);

    private static void ApplyInter<T>(string key, InterstitialCallPlace place) where T : BaseInterConfig =>
        Apply<T>(key, record => interConfigDic[place] = record);

    /// <summary>
    /// A place with a class of its own gets the same class here as in ApplyAdPlaces, so a cast
    /// holds for either source. The places opened here have no key there, while the default record
    /// is closed and starts at level 999999.
    /// </summary>
    private static BaseRewardVideoConfig BuiltIn(RewardVideoCallPlace place) => place switch
    {
        RewardVideoCallPlace.IngameRewardVideo => new InGameTVRewardVideoConfig(),
        RewardVideoCallPlace.Turntable => new TurntableRewardVideoConfig(),
        RewardVideoCallPlace.LevelCompleteRewardVideo => new LevelCompleteRewardVideoConfig(),
        RewardVideoCallPlace.LogicPuzzleIngameRewardVedio or RewardVideoCallPlace.LogicPuzzleGetLives
            or RewardVideoCallPlace.LogicPuzzleRetry or RewardVideoCallPlace.TrivialDaily
            or RewardVideoCallPlace.CellHintRewardVedio or RewardVideoCallPlace.ActivitySignIn =>
            new BaseRewardVideoConfig { IsOpen = true, BeginLevel = 0, CD = 0 },
        RewardVideoCallPlace.ActivityShell => new BaseRewardVideoConfig
        {
            IsOpen = true, BeginLevel = 0, CD = 0, DayMaxCount = 4, RewardID = (int)InventoryType.CoinSummer2026, RewardCount = 5,
        },
        _ => new BaseRewardVideoConfig(),
    };

    /// <summary>
    /// Unlike videos, interstitials are open by default, from level 3 and with 300 seconds between
    /// them; IngameRewardVideo_FiveSeconds closes itself in its constructor.
    /// </summary>
    private static BaseInterConfig BuiltIn(InterstitialCallPlace place) => place switch
    {
        InterstitialCallPlace.BackGame => new BackAppInterConfig(),
        InterstitialCallPlace.IngameRewardVideo_FiveSeconds => new IngameRewardVideo_FiveSeconds(),
        InterstitialCallPlace.LogicPuzzle => new ZumbrileInterADConfig(),
        InterstitialCallPlace.TrivialDaily => new BaseInterConfig { BeginLevel = 0, CD = 0 },
        _ => new BaseInterConfig(),
    };
}
