/*
 * Serves any level number from ten packaged files. LoadLevel reads the file unless it is kept
 * already, checks it, loads its media and card, and keeps it in levels. GetLevel only looks there,
 * so it gives null until a load has succeeded. A file that fails isn't kept, and the next
 * LoadLevel tries it again.
 */
using System.Text.Json;

namespace Scripts_Game.Managers;

/// <summary>The levels in the older format, for the plain board. It is closed to players; a developer opens it with the command "plain".</summary>
public sealed class ClassicLevelSystem : ISystem
{
    /// <summary>After the last one they begin anew.</summary>
    private const int Count = 10;

    private readonly Dictionary<int, ClassicLevelEntity> levels = [];

    public bool IsOpen
    {
        get => Open.Value;
        set => Open.Value = value;
    }

    private static BoolPrefData Open => field ??= new("PlainBoard");

    public ClassicLevelEntity? GetLevel(int number) => levels.GetValueOrDefault(FileNumber(number));

    public void LoadLevel(int number, Action<bool>? callback) => Answer(FileNumber(number), callback).Forget();

    /// <summary>
    /// Numbers below 1 count as 1, and the files repeat: 10 gives 10, 11 gives 1, 25 gives 5.
    /// </summary>
    private static int FileNumber(int number) => (Math.Max(number, 1) - 1) % Count + 1;

    private async Task Answer(int file, Action<bool>? callback)
    {
        try
        {
            if (!levels.ContainsKey(file) && await Read($"ClassicLevel_{file}.txt") is { } level)
                levels[file] = level;
        }
        finally
        {
            // Stands in the finally block so that the caller gets its answer even when reading
            // throws; it is true only if the level is kept.
            callback?.Invoke(levels.ContainsKey(file));
        }
    }

    private static async Task<ClassicLevelEntity?> Read(string name)
    {
        if (await ResourceManager.LoadAsync<string>(name, false) is not { } text)
            return null;
        string? fault;
        try
        {
            var level = Json.Read<ClassicLevelEntity>(text, anyCase: true);
            fault = level?.ToRows().FindFault() ?? (level == null ? "it is empty" : null);
            if (fault == null)
            {
                // Both loads are awaited before the return, so a level enters the dictionary only
                // after them.
                await ClueMedia.LoadPackaged(level!.Questions);
                level.SolutionCard = await AppEngine.GetSystem<ClassicCrossLevelSystem>().LoadCard(level.SolutionCardID);
                return level;
            }
        }
        catch (JsonException error)
        {
            fault = error.Message;
        }
        Log.Warning($"{name} is not used: {fault}");
        return null;
    }
}
