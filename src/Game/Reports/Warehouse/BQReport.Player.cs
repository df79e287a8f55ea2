/*
 * Reports what concerns the player as a person and not a level: activity, purchases, sign-in, a
 * choice between two saved records, help questions and promotions. Most methods only list columns
 * for Post. LogSyncInfo does more: it describes the device's record and the chosen one as two
 * Standing values, and writes both into one row under the prefixes "before_" and "after_".
 * Standing borrows its count names from Holdings.Purse, so the two have to keep the same order.
 */
using Scripts_Game.Managers;

namespace Tovel.Game;

// The player's starts, purchases, account and answers to our questions.
public static partial class BQReport
{
    /// <summary>
    /// Holds no app_version, so FAQInfo and InternalRecommendInfo each add it themselves. A player
    /// counts as paying once PlayerPay is above 0.
    /// </summary>
    private static WarehouseRow ServiceColumns => new()
    {
        Handset, "classiclevel_position", "is_test", "package_id", "device_country_id",
        { "is_pay", PlayerInfoSystem.Current.PlayerPay.Value > 0 ? 1 : 0 },
    };

    /// <summary>
    /// The group number is prefixed, so level group 2 is reported as "Level_2".
    /// </summary>
    public static void UserActive() => Post("UserActive", () => new()
    {
        "user_id", "event_time", "app_version", Handset, "classiclevel_position",
        "is_test", "classictest_ab", "classictest_version", "device_country_id",
        { "ab_test", "Level_" + AppEngine.GetSystem<ClassicUpgradeLevelSystem>().LevelGroup },
        { "is_pay", Player.PlayerPay.Value > 0 ? 1 : 0 },
        "fb_id", Ids,
        { "user_group_id", Framework.DataMgr.UserGroup },
    });

    /// <summary>
    /// The long run of integers compiles in any order, so check the arguments against the columns:
    /// tileHint1, tileHint2 and tileHint3 are retreat, magnet and shuffle. The price arrives as
    /// text and is stored as a number, while isFake goes out as the text "1" or "0".
    /// </summary>
    public static void UserBuy(string? item_id, string? item_name, string? price, bool isFake, int coinreward, int productHint1,
        int productHint2, int productHint3, int productHint4, int productHint5, int productTitle, int productPet, string? p_orderId,
        float localizePrice, string? currencyCode, int tileLife, int tileHint1, int tileHint2, int tileHint3) => Post("UserBuy", () => new()
    {
        "user_id",
        { "item_id", item_id },
        { "item_price", StoredText.ToDouble(price, 0) },
        { "item_name", item_name },
        "event_time", "app_version", Handset, "classiclevel_position",
        { "is_fake_new", isFake ? "1" : "0" },
        "is_test",
        { "purchased_coin_amount", coinreward },
        { "purchased_hint1_amount", productHint1 },
        { "purchased_hint2_amount", productHint2 },
        { "purchased_hint3_amount", productHint3 },
        { "purchased_hint4_amount", productHint4 },
        { "purchased_hint5_amount", productHint5 },
        { "purchased_life_amount", tileLife },
        { "purchased_retreat_amount", tileHint1 },
        { "purchased_magnet_amount", tileHint2 },
        { "purchased_shuffle_amount", tileHint3 },
        { "purchased_title_id", productTitle },
        { "purchased_bb_id", productPet },
        { "order_id", p_orderId },
        { "original_item_price_new", localizePrice },
        { "currency_unit", currencyCode },
        "fb_id", Ids, "BP_step", "tilelevel_id",
    });

    /// <summary>
    /// The account details come from the arguments, so fb_id is the id just passed in.
    /// </summary>
    public static void FBLoginInfo(string? id, string? name, string? email) => Post(AnalyzeEventNames.FBLoginInfo, () => new()
    {
        "user_id",
        { "fb_id", id },
        { "user_name", name },
        { "user_email", email },
        "app_version", Handset, "classiclevel_position", "event_time", "is_test", Ids,
    });

    /// <summary>The player has chosen between this device's record and the cloud's copy, <paramref name="data"/>.</summary>
    public static void LogSyncInfo(PlayerSyncData? data, string? oldLoginId, FBChooseBindType bindType, string syncType)
    {
        // Without a copy, or with a bind type other than these two, no choice was made that could
        // be compared, so nothing is posted.
        if (data == null || bindType is not (FBChooseBindType.Local or FBChooseBindType.Cloud))
            return;
        Post("SyncInfo", () =>
        {
            // Reads the live player, so the call must come before the cloud's copy is put on the
            // device; afterwards both halves of the row would be equal.
            var before = Standing.OnDevice();
            // Keeping the local record changes nothing, so it serves as both. With level 40 here
            // and 55 in the cloud, choosing Cloud reports 40 and 55, choosing Local 40 and 40.
            var after = bindType == FBChooseBindType.Cloud ? Standing.Of(data) : before;
            return new()
            {
                { "before_login_id", PlayerLoginSystem.Current.LoginID.Value },
                { "after_login_id", oldLoginId },
                "simulate_device_id", "app_set_id",
                { "before_classiclevel_position", before.Level },
                { "after_classiclevel_position", after.Level },
                "user_id", after.PurseColumns("after_"), before.PurseColumns("before_"),
                "is_test", "app_version", Handset, "package_id", before.LookColumns("before_"), after.LookColumns("after_"),
                { "sync_type", syncType },
                { "data_choice", bindType == FBChooseBindType.Cloud ? "cloud" : "local" },
                "fb_id",
            };
        });
    }

    /// <summary>
    /// Takes the version from PackageVersion and the player's ids from Ids, as ServiceColumns has
    /// neither.
    /// </summary>
    public static void FAQInfo(string? problem_class, string? Detailed_problem, bool is_satisfaction) => Post("FAQInfo", () => new()
    {
        "user_id", PackageVersion, ServiceColumns, Ids,
        { "problem_class", problem_class },
        { "Detailed_problem", Detailed_problem },
        { "is_satisfaction", is_satisfaction },
    });

    /// <summary>The promotion of another game: 0 opened by its button, 1 opened by itself, 2 followed.</summary>
    public static void InternalRecommendInfo(int interaction_type) => Post("InternalRecommendInfo", () => new()
    {
        "user_id", "app_version", ServiceColumns, "login_id",
        { "interaction_type", interaction_type },
        { "picture_type", FireBaseSDK.GetConfig("InternalRecommendPkg").LongValue },
    });

    /// <summary>What a choice between two records can change.</summary>
    private sealed record Standing(int Level, int[] Purse, string? Pet, int Title, string? Theme, string? Frame)
    {
        /// <summary>
        /// The counts must follow the order of Holdings.Purse, with the bee sixth as hint5, because
        /// they are matched to names by position alone.
        /// </summary>
        public static Standing OnDevice() => new(Player.ClassicLevel.Value,
            [Player.Coin.Value, Player.Hint1.Value, Player.Hint2.Value, Player.Hint3.Value, Player.Hint4.Value, Player.Bee.Value],
            Player.Pets.Value.currentPetId, Player.currentTitleId.Value, Player.CurSkinID.Value, Player.CurHeadFrameID.Value);

        /// <summary>
        /// Must list the same counts in the same order as OnDevice, or the before and after columns
        /// would compare different items. A copy without pets gives a null pet.
        /// </summary>
        public static Standing Of(PlayerSyncData copy) => new(copy.classicLevel,
            [copy.coin, copy.hint1, copy.hint2, copy.hint3, copy.hint4, copy.bee],
            copy.pets?.currentPetId, copy.currentTitleId, copy.curSkinId, copy.curHeadFrameId);

        public WarehouseRow PurseColumns(string prefix)
        {
            var columns = new WarehouseRow();
            // Zip stops at the shorter side. Purse has seven names and there are six counts, so
            // crosstovelticket gets no column; a seventh count would be reported under that name.
            foreach (var (name, count) in Holdings.Purse.Zip(Purse))
                columns[prefix + name] = count;
            return columns;
        }

        /// <summary>
        /// Each column needs the prefix, since the row of LogSyncInfo holds these twice.
        /// </summary>
        public WarehouseRow LookColumns(string prefix) => new()
        {
            { prefix + "pet_id", Pet },
            { prefix + "title_id", Title },
            { prefix + "theme_id", Theme },
            { prefix + "title_border_id", Frame },
        };
    }
}
