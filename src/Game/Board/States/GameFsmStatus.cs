/*
 * Holds string constants only, each equal to its own identifier: the same eight states under the
 * prefixes Base, Classic and Daily, and one name apart. BaseFSMManager also creates a pre-video
 * and a pre-skill state, which have no name here.
 */
namespace Tovel.Game;

/// <summary>Names for the states of the base, classic and daily boards, for a machine that wants to tag its states.</summary>
public static class GameFsmStatus
{
    /// <summary>
    /// The Base names are the state classes without their ending: BaseCreatSceneState becomes
    /// BaseCreatScene.
    /// </summary>
    public const string BaseCreatScene = "BaseCreatScene";
    public const string BaseEnterAnimation = "BaseEnterAnimation";
    public const string BasePlayerGuide = "BasePlayerGuide";
    public const string BasePlaying = "BasePlaying";
    public const string BasePopup = "BasePopup";
    public const string BaseAnimation = "BaseAnimation";
    public const string BaseExitAnim = "BaseExitAnim";
    public const string BaseWin = "BaseWin";

    /// <summary>
    /// Constants are copied into the assemblies that use them, so after a changed value those must
    /// be rebuilt too.
    /// </summary>
    public const string ClassicCreatScene = "ClassicCreatScene";
    public const string ClassicEnterAnimation = "ClassicEnterAnimation";
    public const string ClassicPlayerGuide = "ClassicPlayerGuide";
    public const string ClassicPlaying = "ClassicPlaying";
    public const string ClassicPopup = "ClassicPopup";
    public const string ClassicAnimation = "ClassicAnimation";
    public const string ClassicExitAnim = "ClassicExitAnim";
    public const string ClassicWin = "ClassicWin";

    public const string DailyCreatScene = "DailyCreatScene";
    public const string DailyEnterAnimation = "DailyEnterAnimation";
    public const string DailyPlayerGuide = "DailyPlayerGuide";
    public const string DailyPlaying = "DailyPlaying";
    public const string DailyPopup = "DailyPopup";
    public const string DailyAnimation = "DailyAnimation";
    public const string DailyExitAnim = "DailyExitAnim";
    public const string DailyWin = "DailyWin";

    /// <summary>
    /// Doesn't follow the pattern of prefix and state, so code that takes names apart by prefix
    /// must treat it separately.
    /// </summary>
    public const string rewardPet4 = "rewardPet4";
}
