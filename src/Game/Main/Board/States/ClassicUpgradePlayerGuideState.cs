/*
 * Decides which tutorial the main board shows next and which events end it. CheckToShowGuide tries
 * the candidates in a fixed order and returns the first that is due, and ShowGuide opens its
 * window. What the player has seen is kept in the guide marks of Player. The rating tutorial has
 * two steps, carried from one check to the next by flags in ProcessData.
 */
namespace Tovel.Game;

/// <summary>The tutorials of the main board.</summary>
public sealed partial class ClassicUpgradePlayerGuideState : MainGuideState<ClassicGuide>
{
    /// <summary>
    /// The order is shared with the four enum values from themeWord_keyWordAmend on and with the
    /// characters of the stored marks. Moving an entry would show the wrong text and misread marks
    /// that players already have.
    /// </summary>
    private static readonly (string Word, string Text)[] KeyWords =
    [
        ("Amend", "[Amend] clues require you to add, delete, or change one letter from the previous answer to get the new answer!"),
        ("Relational", "[Relational] clues refer to another answer in the puzzle. What could the answer be?"),
        ("Morph", "[Morph] clues require you to transform part of the previous answer to get the answer!"),
        ("Anagram", "[Anagram] answers use the same letters as the previous answer!"),
    ];

    private ClassicUpgradeCellManager Board => GameManager.GetEntity<ClassicUpgradeCellManager>()!;
    private ClassicUpgradeQuestionRate Rating => GameManager.GetEntity<ClassicUpgradeQuestionRate>()!;

    /// <summary>
    /// An event counts only while a tutorial it belongs to is current; at other times it is
    /// ignored.
    /// </summary>
    protected override bool EndsWith(string eventName) => eventName switch
    {
        BaseFSMManager.Event_GuideClose_Hint => guide is >= ClassicGuide.hint1 and <= ClassicGuide.hint4,
        BaseFSMManager.Event_GuideClose_First => guide == ClassicGuide.firstWord,
        BaseFSMManager.Event_GuideClose_RateReward => guide is ClassicGuide.rateReward or ClassicGuide.rateReward2,
        _ => false,
    };

    protected override void Forget()
    {
        // Stops the button animation that ShowGuide started. It is asked before the base call,
        // while guide still holds the step that is ending.
        if (guide == ClassicGuide.rateReward2)
            Rating.PlayGuideAni(false);
        base.Forget();
    }

    /// <summary>
    /// The order of the checks is the order of precedence. One call returns one tutorial, so when
    /// several are due on a level, the later ones wait for another check.
    /// </summary>
    protected override ClassicGuide CheckToShowGuide()
    {
        if (Const.AutoPlay || Board.CheckIsFull())
            return ClassicGuide.none;

        int level = Player.ClassicLevel.Value;
        if (level == 1 && FirstTime(Player.GuideWelcome))
            return ClassicGuide.welcome;
        // The hand spells the word from its first letter, and could never finish one that has been begun.
        if (level == 1 && FirstTime(Player.GuideFirstWord) && Board.Words[0].Cells.TrueForAll(cell => cell.Letter == ""))
            return ClassicGuide.firstWord;

        if (IsLanternDue())
            return ClassicGuide.ball;

        // Same order as Hints: index 2 checks the third mark and returns hint1 + 2, which is
        // hint3.
        BoolSyncField[] hintMarks = [Player.GuideHint1Unlock, Player.GuideHint2Unlock, Player.GuideHint3Unlock, Player.GuideHint4Unlock];
        foreach (var (index, hint) in Hints.Index())
            if (level == hint.UnlockLevel && FirstTime(hintMarks[index]))
                return ClassicGuide.hint1 + index;

        // This call changes the rating flags, so it may run only when nothing above was chosen.
        // Null means that no step is due and the search goes on.
        if (ChooseRatingStep() is { } step)
            return step;
        if (IsDoubleStarDue())
            return ClassicGuide.doubleStar;

        // A mode whose mark is already set falls through to none. Themed levels differ: after
        // their own tutorial they go on to the keywords.
        return Board.LevelMode switch
        {
            UpgradeLevelMode.bomb when FirstTime(Player.GuideRainbowWord) => ClassicGuide.rainbow,
            UpgradeLevelMode.vertical when FirstTime(Player.GuideVerticalWord) => ClassicGuide.verticalWord,
            UpgradeLevelMode.relational when FirstTime(Player.GuideLinkWord) => ClassicGuide.linkWord,
            UpgradeLevelMode.themed => FirstTime(Player.GuideThemeWord) ? ClassicGuide.themeWord : ChooseKeyWord(),
            UpgradeLevelMode.themeNew when FirstTime(Player.GuideThemeNewWord) => ClassicGuide.themeNewWord,
            _ => ClassicGuide.none,
        };
    }

    private ClassicGuide? ChooseRatingStep()
    {
        var process = DataManager.ProcessData;
        if (process.CanShowRateRewardWord?.CellManager != Board)
        {
            // None, or that of a level which ended before its tutorial could begin.
            process.CanShowRateRewardWord = null;
            // Cleared with the word, or the next rewarded word would begin with the second step.
            process.CanShowRateRewardStep2 = false;
            return null;
        }
        // The first check sets this flag and returns rateReward; the next one finds it, clears it
        // and returns rateReward2. The lasting mark is set only then, so a tutorial broken off
        // after the first step can start over on a later level.
        if (process.CanShowRateRewardStep2)
        {
            process.CanShowRateRewardStep2 = false;
            Player.GuideRateReward.Value = true;
            return ClassicGuide.rateReward2;
        }
        if (Player.GuideRateReward.Value)
            return null;
        process.CanShowRateRewardStep2 = true;
        return ClassicGuide.rateReward;
    }

    private ClassicGuide ChooseKeyWord()
    {
        // Without a selected word the clue is empty, contains no keyword and leads to none.
        string clue = Board.CurWord?.GetWordQuestion() ?? "";
        // One character for each keyword, '0' while it is unexplained. A value of any other length
        // starts over as 0000; after Morph alone it is 0010.
        char[] seen = [.. Player.GuideThemeWord_KeyWords.Value is { Length: 4 } stored ? stored : "0000"];
        foreach (var (index, (word, _)) in KeyWords.Index())
        {
            // The search respects capitals. If a clue holds two unexplained keywords, the earlier
            // one in the table comes now and the other stays unmarked for a later check.
            if (seen[index] != '0' || !clue.Contains(word))
                continue;
            seen[index] = '1';
            Player.GuideThemeWord_KeyWords.Value = new string(seen);
            return ClassicGuide.themeWord_keyWordAmend + index;
        }
        return ClassicGuide.none;
    }
}
