namespace Tovel.Game;

/// <summary>Keeps the player's group in the word test. Once given, a group never changes.</summary>
public sealed class TestABWordLibSystem : ISystem
{
    private const string Key = "WordTestAB";
    private const string NoGroup = "X";

    public string WordAB => Store.GetText(Key, NoGroup);

    public override void InitSystem()
    {
        if (WordAB == NoGroup)
        {
            if (Player.ClassicLevel.Value > 1) SetADAB("A");
            else RequestAB();
        }
        OnCompleted();
    }

    public void SetADAB(string? group)
    {
        if (group is "A" or "B" && WordAB == NoGroup) Store.SetText(Key, group);
    }

    public void RequestAB() => WebRequestPostUtility.Instance.PostJson(
        Const.ServerUrl,
        answer => SetADAB(answer.Accepted<TestABResponseData>()?.data?.group),
        Json.Write(new CommonRequestParam(ServerCode.TestWordAB))).Forget();

    public string GetUserTestLib() => "";
}

/// <summary>The server's answer with the player's group.</summary>
public class TestABResponseData : BaseResponseData<TestABGroup>;
