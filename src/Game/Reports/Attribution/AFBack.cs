/*
 * Leads a stored answer from AFCache and a fresh one from onAttributionChanged into
 * onAttributeChangedHelper, which fills AFConversionEntity.instance at once and queues
 * UserLayerHandler for the main thread. That handler fills BusinessData and raises the AFBack
 * event, at most once per run. A fresh answer is taken only while none is stored.
 */
namespace Tovel.Game;

/// <summary>Keeps the first conversion answer, derives the player's channel from it, and replays it at every start.</summary>
public static class AFBack
{
    private const string AnswerKey = "AFInfo";

    private static bool comeIn;

    public static void AFCache()
    {
        if (Record.HasKey(AnswerKey))
            onAttributeChangedHelper(Record.GetString(AnswerKey));
    }

    /// <summary>A new answer, from any thread.</summary>
    public static void onAttributionChanged(string jsonAttr) => Loom.QueueOnMainThread(() =>
    {
        if (!Record.HasKey(AnswerKey))
            onAttributeChangedHelper(jsonAttr);
    });

    public static void onAttributeChangedHelper(string jsonAttr)
    {
        Loom.QueueOnMainThread(() =>
        {
            // Checked when the queued step runs, not when it is queued; once the channel is no
            // longer Normal, a replayed answer changes only the conversion entity.
            if (DataManager.BusinessData.PlayerAFChannel == AFChannel.Normal)
                UserLayerHandler(jsonAttr);
        });
        if (Json.TryRead(jsonAttr, out AFConversionEntity? entity))
            AFConversionEntity.instance = entity;
    }

    public static void UserLayerHandler(string jsonAttr)
    {
        if (Json.Read<AFConfig>(jsonAttr) is not { attribution: { campaign: { } campaign } install } answer || comeIn)
            return;
        // Must be read before SetString below, which makes the key exist and would make every
        // answer look old.
        var isNew = !Record.HasKey(AnswerKey);
        comeIn = true;
        Record.SetString(AnswerKey, jsonAttr);

        var business = DataManager.BusinessData;
        business.PlayerAFChannel = ChannelOf(campaign) ?? business.PlayerAFChannel;
        business.Af_status = install.af_status ?? "";
        BusinessData.Campaign = campaign;
        business.Install_time = install.install_time ?? "";
        EventDispatcher.TriggerEvent(GlobalEvents.AFBack);
        if (isNew)
        {
            GameAnalyze.LogAFBackInfo(
                answer.channel, campaign, install.campaign_id, install.adgroup, install.adgroup_id, install.media_source, install.af_channel);
        }
    }

    public static void UserFromHandler(string jsonAttr) { }

    private static AFChannel? ChannelOf(string campaign)
    {
        bool Names(string word) => CommUtil.ContainsString(campaign, word);

        // Order decides: "roas+pch" also contains "pch" and so must be tried first, or VO could
        // never result. With no match the caller keeps the present channel.
        return Names("roas+pch") ? AFChannel.VO
            : Names("pch") ? AFChannel.PCH
            : Names("retention") ? AFChannel.RETENTION
            : Names("install") ? AFChannel.INSTALL
            : null;
    }
}
