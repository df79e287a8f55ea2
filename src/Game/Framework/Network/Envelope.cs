namespace Tovel.Game;

/// <summary>Base of every message to the game server; a message adds its own members.</summary>
public class BaseRequestParam
{
    public int mId;

    public BaseRequestParam()
    {
    }

    public BaseRequestParam(int id) => mId = id;

    public BaseRequestParam(ServerCode id) => mId = (int)id;
}

/// <summary>A message that names the platform and the app's version.</summary>
public class CommonRequestParam(int id) : BaseRequestParam(id)
{
    public string platform = Const.Platform.ToLowerInvariant();
    public string ver = PlatformUtil.GetVersionName();

    public CommonRequestParam(ServerCode id) : this((int)id)
    {
    }
}

/// <summary>A message that asks for a configuration newer than the stored one, for a test group.</summary>
public sealed class MoreRequestParamVersion(int id, string platform, int version, string group) : BaseRequestParam(id)
{
    public string platform = platform;
    public int version = version;
    public string group = group;
}

/// <summary>A message whose payload is one object.</summary>
public class CommDataRequest<T>(ServerCode id, T data) : BaseRequestParam(id)
{
    public T data = data;
}

/// <summary>Base of every answer of the game server.</summary>
public class BaseResponse
{
    public const int Success = 200;

    public int mId;
    public int code;
}

/// <summary>An answer with a payload.</summary>
public class BaseResponseData<T> : BaseResponse
{
    public T? data;
}
