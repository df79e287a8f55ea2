/*
 * Gives the guides one place to look up and set what has been shown. The properties at the top
 * hold nothing themselves but pass on the fields of Player, so a change made through them lands in
 * the player's record. The preferences below are objects of this system and exist once InitSystem
 * has run, so nothing may read them earlier.
 */
namespace Tovel.Game;

/// <summary>Which guides the player has seen. Most flags follow the player's record; those of the voice keyboard stay on the device.</summary>
public sealed class GuideSystem : ISystem
{
    /// <summary>
    /// Looked up in Player at each access; keeping no copy here means there is nothing to bring up
    /// to date when the record changes.
    /// </summary>
    public BoolSyncField GuideShown_Welcome => Player.GuideWelcome;
    public BoolSyncField GuideShown_FirstWord => Player.GuideFirstWord;
    public BoolSyncField GuideShown_Hint1Unlock => Player.GuideHint1Unlock;
    public BoolSyncField GuideShown_Hint2Unlock => Player.GuideHint2Unlock;
    public BoolSyncField GuideShown_Hint3Unlock => Player.GuideHint3Unlock;
    public BoolSyncField GuideShown_Hint4Unlock => Player.GuideHint4Unlock;
    public BoolSyncField GuideShown_BlogEnter => Player.GuideBlogEnter;
    public BoolSyncField GuideShown_BlogCard => Player.GuideBlogCard;
    public BoolSyncField GuideShown_DailyEnter => Player.GuideDailyEnter;
    public BoolSyncField GuideShown_DailyReward => Player.GuideDailyReward;
    public BoolSyncField GuideShown_RainbowWord => Player.GuideRainbowWord;
    public BoolSyncField GuideShown_VerticalWord => Player.GuideVerticalWord;
    public BoolSyncField GuideShown_LinkWord => Player.GuideLinkWord;
    public BoolSyncField GuideShown_ThemeWord => Player.GuideThemeWord;
    public BoolSyncField GuideShown_ThemeNewWord => Player.GuideThemeNewWord;

    /// <summary>One character for each of "Amend", "Relational", "Morph" and "Anagram": "1" once it has been explained.</summary>
    public StringSyncField GuideShown_ThemeWord_KeyWord => Player.GuideThemeWord_KeyWords;

    public BoolPrefData GuideShown_Wiki { get; private set; } = null!;
    public BoolPrefData GuideShown_GuideVoice { get; private set; } = null!;
    public BoolPrefData GuideShown_GuideVoice3 { get; private set; } = null!;
    public BoolPrefData FinishWord_GuideVoice3 { get; private set; } = null!;
    /// <summary>
    /// A number and not a flag, because this guide has several steps; it starts at 0.
    /// </summary>
    public IntPrefData GuideShown_GuideVoice2Step { get; private set; } = null!;
    public BoolPrefData ShowSetting_GuideVoice3 { get; private set; } = null!;

    public override void InitSystem()
    {
        // The texts are the keys under which the values are stored. Their spelling is uneven but
        // must stay: under a changed key the old value isn't found, the default returns, and a
        // guide already seen counts as new.
        GuideShown_Wiki = new BoolPrefData("wiki_guide", false);
        GuideShown_GuideVoice = new BoolPrefData("guide_shown_voice", false);
        GuideShown_GuideVoice3 = new BoolPrefData("guide_shown_voice3", false);
        FinishWord_GuideVoice3 = new BoolPrefData("FinishWord_GuideVoice3", false);
        GuideShown_GuideVoice2Step = new IntPrefData("GuideShown_GuideVoice2Step", 0);
        ShowSetting_GuideVoice3 = new BoolPrefData("ShowSetting_GuideVoice3", false);
        // Called last, so that the preferences exist before the base class goes on.
        base.InitSystem();
    }
}
