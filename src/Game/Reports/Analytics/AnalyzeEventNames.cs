/*
 * Holds the texts by which reports are named. Each is made with nameof, so identifier and text are
 * the same, casing included: renaming a constant also renames the event or table it stands for.
 */
namespace Tovel.Game;

/// <summary>The names of the older reports; some are also tables of the warehouse.</summary>
public static class AnalyzeEventNames
{
    public const string levelPass = nameof(levelPass);
    public const string userActive = nameof(userActive);
    public const string classicLevelWords = nameof(classicLevelWords);
    public const string FBLoginInfo = nameof(FBLoginInfo);
    public const string getReward = nameof(getReward);
    public const string itemConsume = nameof(itemConsume);
    /// <summary>
    /// Not the name that GameAnalyze.LogusersBuy sends: that is "usersBuy", with an s, written out
    /// there.
    /// </summary>
    public const string userBuy = nameof(userBuy);
    public const string queFeedback = nameof(queFeedback);
    public const string blogClick = nameof(blogClick);
    public const string flashTovelPass = nameof(flashTovelPass);
    public const string AdBtnClick = nameof(AdBtnClick);
    public const string FriendTouch = nameof(FriendTouch);
    public const string TovelFriendsUI = nameof(TovelFriendsUI);
    public const string ChangeFriend = nameof(ChangeFriend);
    public const string Loading = nameof(Loading);
    public const string InsertVideoData = nameof(InsertVideoData);
    public const string ClassicLevelStep = nameof(ClassicLevelStep);
}
