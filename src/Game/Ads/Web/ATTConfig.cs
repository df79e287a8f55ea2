namespace Tovel.Game;

/// <summary>The question about tracking, and its rewards.</summary>
public sealed class ATTConfig() : WebABConfig<ATTConfigData>(ServerCode.ATT)
{
    public Action<bool>? loadCompleteCallBack;

    public override void OnLoadComplete() => loadCompleteCallBack?.Invoke(online);
}

/// <summary>When and how the question is asked.</summary>
public sealed class ATTConfigData
{
    public int boardType;
    public int att_unlock;
    public string inReview = "";
    public string osVersion = "";
    public List<ATTRewardObj> rewards = [];
}

/// <summary>An item and its count.</summary>
public sealed class ATTRewardObj
{
    public int type;
    public int count;
}
