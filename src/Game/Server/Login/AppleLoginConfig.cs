namespace Tovel.Game;

/// <summary>The switch of a sign-in that this platform never offers.</summary>
public sealed class AppleLoginConfig() : WebConfig<AppleLoginData>(ServerCode.AppleLogin)
{
    public override object GetRequest => new { mId = (int)mId };

    public override void OnLoadComplete()
    {
        if (data?.osSwitch != null)
            data.osSwitch = "";
    }
}

/// <summary>The switch.</summary>
public sealed class AppleLoginData
{
    public string? osSwitch;
}
