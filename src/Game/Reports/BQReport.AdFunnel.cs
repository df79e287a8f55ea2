/*
 * Builds the warehouse row for one step of a rewarded video, mixing the ad's own values with
 * columns that AddCommon fills by name, and posts it without waiting for the answer.
 */
using System.Text.Json.Nodes;

namespace Tovel.Game;

public static partial class BQReport
{
    /// <summary>One step on the way from a video's button to its reward.</summary>
    public static void RewardADFunnel(AdData model, string location, string status)
    {
        var row = new JsonObject();
        AddCommon(row, "user_id");
        row["ingame_position"] = location;
        row["ad_platform"] = model.Platform;
        row["placement_id"] = model.PlacementId;
        row["video_id"] = model.VideoId;
        row["ecpm"] = model.Ecpm;
        // Split into several calls because JsonObject keeps the order in which columns are added.
        AddCommon(row, "event_time", "app_version", "device_type", "device_mode", "os_version", "classiclevel_position");
        row["entrance_status"] = status;
        row["user_id_new"] = PlatformUtil.GetAdId();
        AddCommon(row, "is_test", "fb_id", "login_id", "simulate_device_id", "app_set_id");
        PostTable("RewardADFunnel", row).Forget();
    }
}
