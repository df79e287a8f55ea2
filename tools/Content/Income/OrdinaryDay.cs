using System.Text.RegularExpressions;
using Tovel.Engine;

namespace Tovel.Content;

/// <summary>
/// What a day brings to somebody who never pays, plays twenty levels, watches three videos and takes what is free: the mean of the first
/// four months, worked out from the game's own tables.
/// </summary>
public sealed partial class OrdinaryDay(Tables tables, Pack pack, List<Level> levels)
{
    const int Days = 120, LevelsADay = 20, DaysInMonth = 30;
    const int HardLevelBonus = 20, RaceLevelBonus = 6, DaysOfRace = 3;

    readonly List<Level> played = levels.GetRange(0, Days * LevelsADay);
    readonly Dictionary<string, TableRow> rewards = tables.Sheet("RewardAB_Android_IOS_Others_A").ToDictionary(row => row["ID"]);

    /// <summary>A bee shows one letter of a word, and leaves a coin on each of the others.</summary>
    public double CoinsFromBee => played.SelectMany(level => level.Rows).Average(row => row.Answer.Length) - 1;

    /// <summary>A trophy for each square, and more for hard levels.</summary>
    public double Trophies => played.Sum(level => level.Rows.Sum(row => row.Answer.Length) + (level.Hard ? HardLevelBonus : 0)) / (double)Days;

    double Stars => played.Sum(level => level.Rows.Count) / (double)Days;

    /// <summary>A chapter has five levels. The larger chests at the end of a world come on top, every week or two.</summary>
    public Goods Chests()
    {
        var chests = Tables.RowsOf(Journey.Text(pack, Journey.ChestsFile)).Where(chest => chest["TreasureType"] == "0").ToList();
        return Goods.Sum(chests.Select(chest => Reward(chest["RewardId"]))) / chests.Count * (LevelsADay / Journey.LevelsInChapter);
    }

    /// <summary>One after a win, one for a chest, one for the word of the day.</summary>
    public Goods Videos() => (Video("40001") + Video("40002") + Video("40003")) / 3 + Video("2001") + Video("8001");

    public Goods Pass()
    {
        var steps = tables.Json("remote/web-records.json").GetProperty("BattlePass").GetProperty("data").GetProperty("layerData")[0]
            .GetProperty("list").EnumerateArray().Select(Tables.RowOf).ToList();
        double trophies = Trophies * DaysInMonth;
        var free = steps.FindAll(step => step["paid"] == "0" && step.Number("trophy") <= trophies);
        var box = steps.Find(step => step["paid"] == "2")!;
        double boxes = Math.Max(0, trophies - steps.Where(step => step["paid"] == "0").Max(step => step.Number("trophy"))) / box.Number("trophy");
        return (Goods.Sum(free.Select(PassReward)) + PassReward(box) * boxes) / DaysInMonth;

        static Goods PassReward(TableRow step) =>
            Goods.Sum(step["rewardId"].Split(';').Select(item => item.Split(',')).Select(item => Goods.Of(int.Parse(item[0]), int.Parse(item[2]))));
    }

    /// <summary>The first week is richer than all others.</summary>
    public Goods DailyGifts()
    {
        var gifts = tables.Sheet("PlayerSign_Sign").ConvertAll(day => Reward(day["RewardId"]));
        return (Goods.Sum(gifts.Take(7)) + Goods.Sum(gifts.Skip(7)) * (Days / 7.0 - 1)) / Days;
    }

    /// <summary>An event of ten weeks with all that is free in it, but for the levels of its tile line.</summary>
    public Goods Event()
    {
        const int Weeks = 10;
        const string Item = "Reward{0}ID", Count = "Reward{0}Count";
        var tasks = tables.List("marketingactivitiestaskconfig").ConvertAll(task => task.Gives("StageRewardId{0}", "StageRewardCount{0}"));
        // The next gift of the chain waits behind one that is sold.
        int freeGifts = tables.List("anniversarychainedgiftpackconfig").TakeWhile(step => step["RewardGetWay"] == "1").Count();
        Goods[] parts =
        [
            .. tables.List("marketingactivitiessign7dayrewardconfig").Select(day => day.Gives(Item, Count)),
            .. tables.List("marketingactivitiessignprogressrewardconfig").Select(box => Reward(box["RewardID"])),
            .. tables.List("android_marketingactivitieswordlevelrewardconfig_default").Select(step => step.Gives(Item, Count)),
            .. tables.List("marketingactivitieslogiclevelrewardconfig").Select(step => step.Gives(Item, Count)),
            .. tables.List("anniversarychainedgiftpackrewardconfig").Take(freeGifts).Select(gift => gift.Gives(Item, Count)),
            Goods.Sum(tasks[..5]) * 7 * Weeks, Goods.Sum(tasks[5..10]) * Weeks, Goods.Sum(tasks[10..]),
        ];
        return Goods.Sum(parts) / (7 * Weeks);
    }

    /// <summary>Whoever sees each evening's quiz through to its last question wins it one time in twenty, with 15 to 60 others.</summary>
    public Goods Quiz()
    {
        const int CoinsOnTheWay = 5 + 15 + 20, Pot = 10000;
        const double Wins = 0.05;
        var evenings = QuizDays().Match(tables.Json("remote/remote-published.json").ToString());
        double share = Enumerable.Range(15, 46).Average(winners => (double)Pot / winners);
        return new Goods(CoinsOnTheWay + Wins * share) * int.Parse(evenings.Groups[1].Value) / 7;
    }

    public Goods TrophyBoxes() => Goods.Sum(tables.Sheet("WebBox_ProbabilityPool")
        .Where(box => box.Number("FanTarget") <= Trophies * Days).Select(box => Reward(box["RewardId"]))) / Days;

    /// <summary>As many topics a month as fill its track.</summary>
    public Goods DailyPuzzles()
    {
        var month = tables.Sheet("DailyRewardAB_Android_ItemReward_A")[0];
        int[] steps = [1, 2, 3, 4];
        int coins = tables.Sheet("PropertyAB_Android_Prop_A").Find(row => row["ID"] == "Daily")!.Number("DefaultCount");
        return new Goods(steps.Sum(step => month.Number($"Star{step}") * coins + month.Number($"Coin{step}"))) / DaysInMonth;
    }

    /// <summary>The free turn.</summary>
    public Goods Wheel()
    {
        var wheel = tables.Sheet("TurnTableReward_rewardv2")[0];
        var slots = wheel["Reward"].Split('|').Select(slot => slot.Split(',')).Select(slot => Goods.Of(int.Parse(slot[0]), int.Parse(slot[1])));
        int[] weights = [.. wheel["NormalProbability"].Split(',').Select(int.Parse)];
        return Goods.Sum(slots.Zip(weights, (goods, weight) => goods * weight)) / weights.Sum();
    }

    public Goods OneWord() => Reward("8001");

    public Goods Cup() => new Rivals(tables, "weekly").Prize(Trophies * 7 + DaysOfRace * LevelsADay * RaceLevelBonus) / 7;

    public Goods Race() => new Rivals(tables, "race").Prize(Stars * DaysOfRace) / 7;

    Goods Reward(string id) => rewards[id].Gives("ITEMID{0}", "Quantity{0}");

    Goods Video(string id) => Goods.Of(rewards[id].Number("VIDEOITEM"), rewards[id].Number("VIDEOQuantity"));

    [GeneratedRegex("""for (\d) days":\s*\{\s*"WordTriviaTimeControlConfig""")]
    private static partial Regex QuizDays();
}
