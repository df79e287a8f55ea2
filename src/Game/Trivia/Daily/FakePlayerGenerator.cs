/*
 * Builds lists of made-up players, where the two public methods differ only in the avatar they
 * hand to Make.
 */
using Framework;
using Scripts_Game.Managers;

namespace Trivia;

/// <summary>Makes rivals.</summary>
public static class FakePlayerGenerator
{
    /// <summary>Their avatars differ, as long as there are enough of them.</summary>
    public static List<FakePlayerInfo> GenerateFakePlayersLocal(int count)
    {
        var avatars = PreLoadManager.GetPreLoadConfig<HeadConfig>("HeadConfig_config.asset")?.dataList.ConvertAll(row => row.ID) ?? [];
        List<string> left = [];
        return Make(count, AvatarType.Local, () =>
        {
            // Refills from a copy, so the full list of avatars stays whole for the next refill.
            if (left.Count == 0)
                left = [.. avatars];
            return Util.RandomOneFromList(left) ?? HeadSystem.DefaultHeadID;
        });
    }

    public static List<FakePlayerInfo> GenerateFakePlayersInitialLetter(int count) =>
        Make(count, AvatarType.InitialLetter, () => $"{(char)Dice.Next('A', 'Z' + 1)}");

    /// <summary>
    /// Calls avatar once per player. Ids run from 0 to count - 1 in each list, so two lists share
    /// ids; a count of 0 gives an empty list and a negative one throws.
    /// </summary>
    private static List<FakePlayerInfo> Make(int count, AvatarType type, Func<string> avatar) =>
        [.. Enumerable.Range(0, count).Select(id => new FakePlayerInfo { Id = id, AvatarType = type, PlayerAvatarInfo = avatar(), IsAlive = true })];
}
