/*
 * Fetches the signed-in user's profile as JSON, keeps it, and later copies it to the player.
 * GetPlayerInfo asks the network, and GetPlayerInfoCallback stores the answer both parsed and as
 * raw text before it starts the login check. UpdataPlayerFBInfo needs that stored answer; it sets
 * name, email and picture address and starts the download that FBDownLoadListener finishes.
 */
using System.Text.Json.Nodes;

namespace Tovel.Game;

/// <summary>Fetches the profile of the signed-in user, and gives the player its name and picture.</summary>
public static class FBGraph
{
    private const string ProfilePath = "/me?fields=id,name,age_range,address,email,gender,work,picture.width(120).height(120),birthday,install_type,link&access_token={0}";
    private const string ReportedKey = "FBLoginReport";
    private const int MostRestarts = 5, PictureSeconds = 30;

    /// <summary>
    /// Counts over the whole run of the app, not per request.
    /// </summary>
    private static int restartCount;
    private static JsonObject fbInfo = [];

    /// <summary>Uses the network's current token, refreshed if it has expired.</summary>
    public static void GetPlayerInfo(string token)
    {
        if (FaceBookSDK.Social is not { Token: { } current } social)
            return;
        if (current.Expires > Clock.Now)
            Fetch();
        else
            social.RefreshToken(Fetch);

        // Reads the token only when called, so after a refresh the request carries the new one.
        void Fetch() => social.Get(string.Format(ProfilePath, social.Token?.Text), GetPlayerInfoCallback);
    }

    public static void GetPlayerInfoCallback(string? result)
    {
        if (!Json.TryRead(result ?? "", out JsonObject? profile))
        {
            // The old count is compared, so 0 to 4 pass: five restarts, then an unreadable answer
            // is given up.
            if (restartCount++ < MostRestarts)
                GetPlayerInfo("");
            return;
        }
        // Set together with the raw text below: UpdataPlayerFBInfo tests the text but reads its
        // values from this object.
        fbInfo = profile;
        DataManager.ProcessData.tempFBInfo = result!;
        // Without an id the profile is still kept, but no login check follows.
        if (TextOf("id") is not { } id)
            return;
        PlayerInfoSystem.Current.PlayerFBID.Value = id;
        PlayerLoginSystem.Current.CheckFBLogin();
    }

    /// <summary>Does nothing before a profile was fetched.</summary>
    public static void UpdataPlayerFBInfo()
    {
        if (DataManager.ProcessData.tempFBInfo == "")
            return;
        var player = PlayerInfoSystem.Current;
        if (TextOf("name") is { } name)
        {
            player.SetPlayerFBName(name);
            EventDispatcher.TriggerEvent(GlobalEvents.NickNameChanged);
        }
        if (TextOf("email") is { } email)
            player.PlayerFBEmail.Value = email;

        if (GraphUtil.DeserializePictureURL(fbInfo) is { } picture)
        {
            // Only a changed address is passed on as changed player info; the picture itself is
            // downloaded each time.
            if (player.PlayerFBImageUrl.Value != picture)
            {
                player.PlayerFBImageUrl.Value = picture;
                PlayerLoginSystem.Current.ChangePlayerInfo();
            }
            AppEngine.SDownloadManager.GetBytes(new FBDownLoadListener(), picture, timeout: PictureSeconds);
        }
        EventDispatcher.TriggerEvent(GlobalEvents.FaceBookUserInfoLoaded);

        if (Record.GetBool(ReportedKey, false))
            return;
        // Set before the two reports, so a failure in them does not make them go out again.
        Record.SetBool(ReportedKey, true);
        GameAnalyze.LogFBLoginInfo(TextOf("id"), TextOf("name"), TextOf("email"));
        BQReport.FBLoginInfo(TextOf("id"), TextOf("name"), TextOf("email"));
    }

    /// <summary>
    /// Gives null for a missing member and also for one that is not a string, such as a number.
    /// </summary>
    private static string? TextOf(string member) => fbInfo[member] is JsonValue value && value.TryGetValue(out string? text) ? text : null;
}

/// <summary>Reads the network's answers.</summary>
public static class GraphUtil
{
    public static string? DeserializePictureURL(JsonObject profile) => (profile["picture"] as JsonObject)?["data"]?["url"]?.ToString();
}

/// <summary>Takes the picture of the social account as the player's own.</summary>
public sealed class FBDownLoadListener : IDownloadListener
{
    private const float ShowSeconds = 0.8f;

    public void OnError(int transactionId, string errorMessage) { }

    public void OnUpdate(int transactionId, float progress) { }

    public void OnSuccess(int transactionId, byte[] bytes)
    {
        // An empty download leaves the current picture as it is.
        if (bytes.Length == 0)
            return;
        PlayerInfoSystem.Current.ChangeFBPic(bytes);
        // Listeners hear of the new picture 0.8 seconds after it was handed over.
        TimersManager.SetTimer(ShowSeconds, () => EventDispatcher.TriggerEvent(GlobalEvents.HeadChanged));
    }
}
