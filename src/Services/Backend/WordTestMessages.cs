namespace Tovel.Services;

/// <summary>Gives new players their group in the word test.</summary>
internal static class WordTestMessages
{
    [Answers(ServerCode.TestWordAB)]
    private static object Group(Call call) => new TestABGroup { group = "A" };
}
