/*
 * Gives the headings of the developer options as constants, which the Option attributes name as
 * their first argument, and lists them in Groups in display order. A new heading needs both its
 * constant and a place in that list.
 */
namespace Tovel.Game;

public sealed partial class SROptions
{
    /// <summary>
    /// These have to stay constants, since an attribute takes nothing else for its text.
    /// </summary>
    private const string Levels = "Levels · 关卡", Data = "Progress and purse · 数据", Daily = "Daily crossword and clock · 新每日",
        SignIn = "Sign-in · 7日签到", OneWord = "One word a day · 每日一词", Quiz = "Trivia", LogicPages = "Logic", Tiles = "TileGame",
        Race = "Race · 锦标赛发奖励", Event = "Event · 活动", EventSignIn = "Event: sign-in · 活动_签到", EventTiles = "Event: tiles · 活动_Tile",
        EventWords = "Event: crosswords · 活动_推关", EventLogic = "Event: logic pages · 活动_logic推关", Tests = "Test groups · AB信息",
        Sdk = "SDK Test", Ads = "ADTest", Tools = "Tools · 工具", Others = "Other", Hardware = "This device · 设备信息";

    /// <summary>The headings from top to bottom, each with the name that the team knows it by.</summary>
    public static readonly string[] Groups =
    [
        Levels, Data, Daily, SignIn, OneWord, Quiz, LogicPages, Tiles, Race, Event, EventSignIn, EventTiles, EventWords, EventLogic,
        Tests, Sdk, Ads, Tools, Others, Hardware,
    ];
}
