namespace Tovel.Game;

/// <summary>The developer's handles on the player's record.</summary>
public static class RecordCommands
{
    /// <summary>Grants an item as a feature would, or spends it if the count is negative; answers how many the player has now.</summary>
    [DevCommand("give")]
    public static int? Give(InventoryType item, int count = 1, string? subId = null)
    {
        if (count < 0)
            BQReport.ItemConsume(() => DataManager.Inventory.ConsumeInventory(item, -count));
        else
            DataManager.Inventory.RewardInventory("", [new InventoryInfo(item, count, subId)], RewardLocation.unknown);
        Store.Flush();
        return InventoryData.CounterOf(item)?.Value;
    }

    /// <summary>Puts the player before a level of the main line, on the home screen.</summary>
    [DevCommand("level")]
    public static void GoToLevel(int level)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(level, 1);
        Player.ClassicLevel.Value = level;
        Player.ClassicLevel.ResetLastValue();
        SyncDataAccesser.ForgetPlayInProgress();
        Store.Flush();
        AppEngine.SyncManager.ChangeScene();
    }

    [DevCommand("sync")]
    public static void Sync() => AppEngine.SyncManager.DoSync(forceExecute: true);

    /// <summary>Reads a member of the record by its JSON name or its property's, after setting it if a value is given.</summary>
    [DevCommand("field")]
    public static object? Field(string name, string? value = null)
    {
        var data = Player ?? throw new InvalidOperationException("The record is not loaded yet.");
        var member = data.Fields.FirstOrDefault(one => one.FieldName.Equals(name, StringComparison.OrdinalIgnoreCase))
            ?? typeof(SyncDataAccesser).GetProperty(name)?.GetValue(data) as SyncBaseField
            ?? throw new ArgumentException($"The record has no member '{name}'.");
        if (value == null)
            return member.GetValObj();
        var parsed = member.ValueType == typeof(string) ? value : Json.Read(value, member.ValueType);
        member.SetValObj(parsed ?? throw new FormatException($"'{value}' is no value for {name}."));
        return member.GetValObj();
    }
}
