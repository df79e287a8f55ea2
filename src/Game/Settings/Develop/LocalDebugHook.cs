using System.Globalization;

namespace Tovel.Game;

/// <summary>Lets a developer's server set counters and stored values. Never in a release, and only once a port is set.</summary>
public static class LocalDebugHook
{
    /// <summary>Whatever logs a player in is neither told nor changed.</summary>
    private static readonly string[] CredentialKeys = ["token", "passportid", "playertovelid", "deviceid", "device_id", "unknown_id"];

    /// <summary>Empty while the hook is off.</summary>
    public static string Endpoint { get; set; } =
        AppSettings.DebugPort == "" ? "" : $"http://{AppSettings.DebugHost}:{AppSettings.DebugPort}/LocalDebug";

    public static async Task LoadLocalServer()
    {
        if (PlatformUtil.GetAppIsRelease(false) || Endpoint == "")
            return;
        var answer = await Post("");
        if (!answer.Ok || !Json.TryRead(answer.Text, out LocalServerBack? orders))
            return;

        var player = Player;
        (IntSyncField Field, int Value)[] counters =
        [
            (player.Coin, orders.coin), (player.ClassicLevel, orders.level), (player.Hint1, orders.hint1), (player.Hint2, orders.hint2),
            (player.Hint3, orders.hint3), (player.Hint4, orders.hint4), (player.Bee, orders.hint5),
        ];
        foreach (var (counter, value) in counters.Where(order => order.Value > 0))
            counter.Value = value;
        if (orders.coin > 0)
            EventDispatcher.TriggerEvent(nameof(InventoryType.Coin), InventoryTrigger.refresh);

        Give(orders.give.Split('|', 3));
        if (orders.need.Split('|') is [var kind, var key, ..])
            await Post(IsCredential(key) ? "" : Stored(kind, key));
    }

    private static void Give(string[] order)
    {
        switch (order)
        {
            case ["debug", ..]:
                ConsoleManager.ShowPanel();
                break;
            case ["int", var key, var text] when !IsCredential(key) && int.TryParse(text, CultureInfo.InvariantCulture, out int number):
                Record.SetInt(key, number);
                break;
            case ["string", var key, var text] when !IsCredential(key):
                Record.SetString(key, text);
                break;
        }
    }

    private static string Stored(string kind, string key) => kind switch
    {
        "int" => $"{Record.GetInt(key, 0)}",
        "string" => Record.GetString(key, ""),
        _ => "",
    };

    private static bool IsCredential(string key) => CredentialKeys.Any(part => key.Contains(part, StringComparison.OrdinalIgnoreCase));

    private static Task<WebAnswer> Post(string info) => WebRequestPostUtility.Instance.PostJsonAsync(Endpoint, Json.Write(new LocalServerData
    {
        device = PlayerLoginSystem.Current.AFID.Value,
        name = PlayerInfoSystem.Current.GetPlayerName(),
        platform = Const.Platform,
        userid = PlayerLoginSystem.Current.LoginID.Value,
        info = info,
    }));
}

/// <summary>Who asks, and the value that the server wanted to know.</summary>
public sealed class LocalServerData
{
    public string device = "", name = "", platform = "", userid = "", info = "";
}

/// <summary>Counters to set where they are above 0, a value to store ("kind|key|value") and one to tell ("kind|key").</summary>
public sealed class LocalServerBack
{
    public int coin, hint1, hint2, hint3, hint4, hint5, level;
    public string give = "", need = "";
}
