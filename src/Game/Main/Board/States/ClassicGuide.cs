namespace Tovel.Game;

/// <summary>The tutorials of the main line. Those of the keywords follow each other in the order of their stored marks.</summary>
public enum ClassicGuide
{
    none,
    welcome,
    firstWord,
    hint1,
    hint2,
    hint3,
    hint4,
    VoiceWordGui1,
    VoiceWordGui2,
    VoiceWordGui3,
    themeWord,
    bee,
    rateReward,
    rateReward2,
    ball,
    doubleStar,
    rainbow,
    verticalWord,
    linkWord,
    themeWord_keyWordAmend,
    themeWord_keyWordRelational,
    themeWord_keyWordMorph,
    themeWord_keyWordAnagram,
    themeNewWord,
}
