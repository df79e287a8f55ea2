namespace Tovel.Game;

/// <summary>Asks for the player's titles.</summary>
public sealed class ReqTagData() : BaseRequestParam(ServerCode.GetOwendTitle);

/// <summary>The answer that lists them.</summary>
public sealed class GetTitle : BaseResponseData<GetTitleData>;

/// <summary>The titles that the server knows the player to have.</summary>
public sealed class GetTitleData
{
    public List<DataList> list = [];
}

/// <summary>One of them; its time is the expiry in Unix seconds, or at most 0 for none.</summary>
public sealed class DataList
{
    public int id;
    public int time;
}

/// <summary>Tells the server of a new title.</summary>
public sealed class UploadTitleData() : BaseRequestParam(ServerCode.UploadTitleData)
{
    public int obtainId;
    public int showTime;
}

/// <summary>Tells the server that a title is gone.</summary>
public sealed class DeleteTitleData() : BaseRequestParam(ServerCode.DeleteTitle)
{
    public string delId = "";
}

/// <summary>The answer to either.</summary>
public sealed class TitleBackData : BaseResponse
{
    public string? ok;
}
