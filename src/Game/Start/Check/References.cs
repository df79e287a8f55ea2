/*
 * Collects the ids of the tables into sets when it is built; FindHoles then walks the rows, the
 * worlds and the scene details, and returns one message for each name it can't find. LookAtNames
 * and LookAtItems choose by the type of the row which cells to check, so a new table needs a case
 * there or its names go unchecked. The lookups end in Need or Item, which add to holes and take
 * the position from place. As holes is never emptied, an instance serves a single run.
 */
namespace Tovel.Game;

/// <summary>Knows which cells of which rows name something else, and looks each of them up.</summary>
internal sealed class References(List<TableRow> rows)
{
    /// <summary>
    /// Ids are kept as text whatever their type in the row, so a cell holding the number 12 matches
    /// the id "12".
    /// </summary>
    private readonly HashSet<string> rewards = Keys<RewardAB_Data>(rows, row => row.ID);
    /// <summary>
    /// A product goes by three names, and columns differ in which one they use: bought chains name
    /// the ID, wheels the ProductID, and SummerPackConfig the ItemID.
    /// </summary>
    private readonly HashSet<string> products = Keys<IapProductConfig_Data>(rows, row => row.ID);
    private readonly HashSet<string> storeProducts = Keys<IapProductConfig_Data>(rows, row => row.ProductID);
    private readonly HashSet<string> productItems = Keys<IapProductConfig_Data>(rows, row => row.ItemID);
    private readonly HashSet<string> shownItems = Keys<BagItems_Data>(rows, row => row.ID);
    private readonly HashSet<string> titles = Keys<Title_Data>(rows, row => row.id);
    private readonly HashSet<string> pets = Keys<Pets_Data>(rows, row => row.ID);
    private readonly HashSet<string> avatars = Keys<HeadConfig_Data>(rows, row => row.ID);
    private readonly HashSet<string> frames = Keys<HeadFrameConfig_Data>(rows, row => row.ID);
    private readonly HashSet<string> skins = Keys<GameSkinConfig_Data>(rows, row => row.ID);
    private readonly HashSet<string> months = Keys<NewDailyInitConfig_Data>(rows, row => row.ID);
    private readonly HashSet<string> chests = Keys<TreasureChestConfig>(rows, row => row.ID);
    private readonly HashSet<string> links = Keys<CommonChainedGiftPackRewardConfig>(rows, row => row.ID);
    private readonly HashSet<string> tileLinks = Keys<CommonTileChainedGiftPackRewardConfig>(rows, row => row.ID);
    private readonly HashSet<string> networkGroups = [.. Keys<ADNetwork_Data>(rows, row => row.Target), "none"];

    private readonly List<string> holes = [];
    /// <summary>
    /// Where the current row, world or detail stands. Need, Item and Wheel open their messages with
    /// it, so each loop must set it before it checks anything.
    /// </summary>
    private string place = "";

    public List<string> FindHoles(string? worlds, string? details)
    {
        foreach (var row in rows)
        {
            place = row.Place;
            LookAtNames(row.Data);
            LookAtItems(row.Data);
        }
        var allWorlds = Json.Read<ClassicWorldContainer>(worlds)?.dataList ?? [];
        LookAtWorlds(allWorlds);
        // A detail names its scene by the file name of a world's picture, ending included: a
        // HomeImage of "art/sea.png" is known as "sea.png".
        LookAtDetails(details, [.. allWorlds.Select(world => Path.GetFileName(world.HomeImage))]);
        return holes;
    }

    private void LookAtNames(object data)
    {
        switch (data)
        {
            case SubwordRewardTable_Data row:
                Need("reward", rewards, row.RewardId);
                break;
            case PlayerSign_Data row:
                Need("reward", rewards, row.RewardId);
                break;
            case WebBox_Data row:
                Need("reward", rewards, row.RewardId);
                break;
            case TileLevelConfig_Data row:
                Need("reward", rewards, row.LevelReward, row.CheckpointReward);
                break;
            case MarketingActivitiesSignProgressRewardConfig row:
                Need("reward", rewards, row.RewardID);
                break;
            case PointCollectReward_Data row:
                Need("reward", rewards, row.NormalRewardID);
                // The cell may hold either the ID or the ProductID, so both sets are joined.
                Need("product", [.. products, .. storeProducts], row.PaidRewardId);
                break;
            case IapProductConfig_Data row:
                Need("reward", rewards, row.RewardAbId);
                Need("title", titles, row.ProductTitle);
                Need("pet", pets, row.ProductPet);
                Need("treasure chest", chests, row.TreasureChestID);
                break;
            case TurnTableReward_Data row:
                Need("product", storeProducts, row.PayProductID);
                Wheel(row.Reward, row.NormalProbability, row.AdProbability);
                Wheel(row.PayReward, row.PayProbability);
                break;
            case SummerPackConfig row:
                Need("product", productItems, row.SectionReward);
                break;
            case CommonChainedGiftPackConfig row:
                // Only way 2 is bought here, while the next case takes every way but 1 as bought:
                // way 3 names a reward here and a product there. The tile variants land in these
                // same cases, which is why their type is tested again.
                Chain(row.PriceSectionReward, bought: row.RewardGetWay == 2, tile: row is CommonTileChainedGiftPackConfig);
                break;
            case ThreeYearChainGiftConfig row:
                Chain(row.PriceSectionReward, bought: row.RewardGetWay != 1, tile: row is TileThreeYearChainGiftConfig);
                break;
            case BigWorldReward_Data row:
                Need("title", titles, row.TitleID);
                break;
            case DailyRewardAB_Data row:
                Need("pet", pets, row.Pet1, row.Pet2, row.Pet3, row.Pet4);
                break;
            case NewDailyRewardConfig_Data row:
                Need("month", months, row.parentId);
                break;
            case Waterfall_Data row:
                Need("network group", networkGroups, row.mainwaterflow);
                break;
            case EliteWorld_Data row:
                Pictures(row.img);
                Need("title", titles, row.rewardTittle);
                // Of these comma-separated cells only the first part is the item's id; an empty
                // cell yields an empty name, which Need passes over.
                Need("item", shownItems, row.reward1.Split(',')[0], row.reward2.Split(',')[0], row.adRewardId.Split(',')[0]);
                break;
            case BagItems_Data row:
                // The ending is joined on before the check, so an empty cell becomes ".png" and is
                // looked up instead of skipped.
                Pictures(row.Sprite + ".png", row.Gsprite + ".png");
                break;
            case PassLevelTokenConfig_Data row:
                Pictures(row.TokenRes, row.ActivityIconRes);
                Templates("", row.BgResource);
                break;
            case GameSkinConfig_Data row:
                Pictures(row.IconImg, row.PreviewImg);
                Templates("", row.ClassicUpgradeGame, row.ClassicUpgradeCell, row.DailyGame, row.DailyCell, row.FlashGame, row.FlashCell,
                    row.CrossGame, row.CrossCell, row.ClassicCrossGame, row.ClassicCrossCell, row.DailyCrossGame, row.DailyCrossCell);
                break;
            case HeadConfig_Data row:
                Pictures(row.Resource);
                break;
            case HeadFrameConfig_Data row:
                Pictures(row.Resource);
                Templates(".prefab", row.EffectRes);
                break;
            case Title_Data row:
                Pictures(row.resources);
                Templates(".prefab", row.effect);
                Need("title", titles, row.next);
                break;
            case Pets_Data row:
                Pictures(row.PreloadingImage);
                Templates(".prefab", row.prefab);
                break;
        }
    }

    private void LookAtItems(object data)
    {
        // Stands outside the switch, since a row may hold its first reward as an EventRewardRow
        // and its further ones in an arm below; then both are checked.
        if (data is EventRewardRow first)
            Item(first.Reward1ID, first.SubReward1ID);
        (int Kind, object SubId)[] further = data switch
        {
            RewardAB_Data row => [.. row.Slots().Select(slot => (slot.Item, slot.SubId)), (row.VIDEOITEM, "")],
            DailyRewardAB_Data row => [(row.Prop, "")],
            NewDailyRewardConfig_Data row => [(row.reward_type, row.reward_subId)],
            EventLevelRewardRow row => [(row.Reward2ID, row.SubReward2ID)],
            MarketingActivitiesSignRewardConfig row => [(row.Reward2ID, row.SubReward2ID), (row.Reward3ID, row.SubReward3ID)],
            CommonChainedGiftPackRewardConfig row => [(row.Reward2ID, row.SubReward2ID), (row.Reward3ID, row.SubReward3ID)],
            SummerTaskRewardConfig row =>
                [(row.StageRewardId1, row.SubRewardID1), (row.StageRewardId2, row.SubRewardID2), (row.StageRewardId3, row.SubRewardID3)],
            SummerExchangeItemConfig row =>
            [
                (row.ExchangeRewardId1, row.ExchangeRewardSubId1), (row.ExchangeRewardId2, row.ExchangeRewardSubId2),
                (row.ExchangeRewardId3, row.ExchangeRewardSubId3),
            ],
            _ => [],
        };
        foreach (var (kind, subId) in further)
            Item(kind, subId);
    }

    private void LookAtWorlds(IEnumerable<ClassicWorldEntity> worlds)
    {
        // The build makes the worlds from this file, one for each line below its header.
        var file = TableException.FileOf("worlds.tsv");
        foreach (var world in worlds)
        {
            place = $"{file}({world.ID + 1})";
            Pictures(world.HomeImage);
            Need("sound", Catalog.Exists, world.HomeMusic, world.BGMusic);
        }
    }

    private void LookAtDetails(string? text, HashSet<string> scenes)
    {
        var file = TableException.FileOf(Detail.FileName);
        // Mistakes in the text itself come through the callback with their own line; the details
        // that Read returns then have their scene looked up.
        foreach (var detail in Detail.Read(text, (line, mistake) => holes.Add($"{file}({line}): {mistake}")))
        {
            place = $"{file}({detail.Line})";
            Need("world", scenes, detail.Scene);
        }
    }

    private void Item(int kind, object subId)
    {
        // Kinds up to 5, with 0 and negative numbers among them, pass without any check of kind or
        // sub id.
        if (kind <= 5)
            return;

        var type = (InventoryType)kind;
        Need("item", _ => Enum.IsDefined(type), kind);
        var cosmetics = type switch
        {
            InventoryType.Pet => pets,
            InventoryType.Title => titles,
            InventoryType.HeadPortrait => avatars,
            InventoryType.HeadFrame => frames,
            InventoryType.Skin => skins,
            _ => null,
        };
        // For other kinds cosmetics is null, and null == false is false, so their sub id goes
        // unchecked. Unlike Need, this line doesn't skip 0 or an empty sub id: a pet without one
        // is looked up like any other.
        if (cosmetics?.Contains($"{subId}") == false)
            holes.Add($"{place}: there is no {type} \"{subId}\"");
    }

    private void Wheel(string slots, params string[] weights)
    {
        // Slots are parted by "|", with the kind first and the sub id third: "6,1,12|2,50" makes
        // two prizes, the second without a sub id. The weights "70,30" then fit, and "70,20,10" is
        // reported. Empty cells count as one slot and one weight, so a row without a wheel passes.
        var prizes = slots.Split('|').Select(slot => slot.Split(',')).ToList();
        foreach (var prize in prizes)
            Item(int.TryParse(prize[0], out var kind) ? kind : 0, prize.ElementAtOrDefault(2) ?? "");
        foreach (var list in weights.Where(list => list.Split(',').Length != prizes.Count))
            holes.Add($"{place}: the weights \"{list}\" don't fit {prizes.Count} slots");
    }

    /// <summary>
    /// The tile flag matters only for a step that isn't bought. Distinct keeps an id that repeats
    /// within the chain from being reported twice.
    /// </summary>
    private void Chain(List<int> ids, bool bought, bool tile) =>
        Need(bought ? "product" : "reward of a chain", bought ? products : tile ? tileLinks : links, [.. ids.Distinct()]);

    private void Pictures(params string?[] names) => Need("picture", Art.Exists, names);

    /// <summary>
    /// The ending is added inside the test, so an empty name is still skipped, and LaterWindows is
    /// asked for the name without it.
    /// </summary>
    private void Templates(string ending, params string[] names) =>
        Need("template", name => Catalog.Exists(name + ending) || LaterWindows.Contains(name), names);

    private void Need(string what, HashSet<string> known, params object?[] names) => Need(what, known.Contains, names);

    /// <summary>An empty cell, 0 and -1 name nothing.</summary>
    private void Need(string what, Func<string, bool> exists, params object?[] names)
    {
        // Interpolation turns null into an empty text and numbers into digits, so one comparison
        // covers cells of any type.
        foreach (var name in names.Select(name => $"{name}"))
        {
            if (name is not ("" or "0" or "-1") && !exists(name))
                holes.Add($"{place}: there is no {what} \"{name}\"");
        }
    }

    /// <summary>
    /// Compares the exact type, so rows of a derived type don't lend their ids to the set of their
    /// base type.
    /// </summary>
    private static HashSet<string> Keys<T>(List<TableRow> rows, Func<T, object> key) =>
        [.. rows.Where(row => row.Data.GetType() == typeof(T)).Select(row => $"{key((T)row.Data)}")];
}
