namespace Tovel.Game;

/// <summary>Settings by the ad source and channel that a player came from.</summary>
public sealed class ChannelKeywordConfig
{
    public List<ChannelKeywordConfigItem>? ConfigList;
    public List<string>? AdSourceList;
    public List<string>? ChannelList;
}

/// <summary>The setting of one source and channel; "default" stands for any.</summary>
public sealed class ChannelKeywordConfigItem
{
    public string? AdSource;
    public string? Channel;
    public bool ForceRefresh;
}
