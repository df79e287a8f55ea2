using System.Text.Json.Nodes;

namespace Tovel.Tests;

/// <summary>Listens to what reaches the local backend, and gives the tests of the record their short names.</summary>
sealed class Wire
{
    readonly List<WebRequest> heard = [];

    public Wire() => LocalBackend.Heard += heard.Add;

    public static PlayerLoginSystem Login => PlayerLoginSystem.Current;

    public static CloudRecord Cloud => CloudRecord.Of(Account.Find(Login.LoginID.Value)!)!;

    /// <summary>The members of each upload of the record since the last asking.</summary>
    public List<JsonObject> Uploads() => [.. Take("/syncDatav3").Select(body => body["data"]!["syncData"]!.AsObject())];

    public List<JsonNode> Rows(string table) => [.. Take("/tovelBquerya").Where(row => (string?)row["table"] == table)];

    public List<JsonNode> Take(string path)
    {
        var taken = heard.FindAll(request => request.Url.EndsWith(path));
        heard.RemoveAll(taken.Contains);
        return [.. taken.Select(request => Json.Parse(request.Text)!)];
    }

    /// <summary>Plays until the device has its account and the server the whole record.</summary>
    public static Wire Settled(Driver game)
    {
        game.Run(3);
        game.Do("call sync");
        game.Run(1);
        Assert.False(Player.IsChanged);
        return new Wire();
    }

    /// <summary>A second account on the server, with a record of its own.</summary>
    public static Account OtherAccount(string members, int version)
    {
        var account = Account.Create("another device");
        account.Save();
        new CloudRecord { dataVersion = version, syncData = Json.Parse(members)!.AsObject() }.Save(account);
        return account;
    }
}
