using System.Text.Json.Serialization;

namespace Tovel.Game;

/// <summary>The player's friends.</summary>
public sealed class FBFriendData
{
    public string id = "";
    public List<FBFriendItem> listFriend = [];

    public FBFriendData()
    {
    }

    public FBFriendData(FBFriendJson friends) => (id, listFriend) = (friends.lid, friends.payload.ConvertAll(one => new FBFriendItem(one)));
}

/// <summary>A friend, and how far he has come.</summary>
public sealed class FBFriendItem(string id, string photoUrl, string name, string world, string subWorld, string level, string score)
{
    public string id = id, photoUrl = photoUrl, name = name, world = world, subWorld = subWorld, level = level, score = score;
    public Dictionary<string, string> sentInvited = [];

    /// <summary>A stand-in, for a friend of whom nothing is known.</summary>
    public FBFriendItem() : this("001", "default", "name", "2", "3", "10", "0")
    {
    }

    public FBFriendItem(FBFriendJsonItem friend) : this() => (id, photoUrl, name) = (friend.uid.ToString(), friend.photo, friend.text);

    public int GetScore() => int.TryParse(score, out int number) ? number : 0;
}

/// <summary>Who has been invited.</summary>
public sealed class FBInviteCallBack
{
    public List<string> to = [];
}

/// <summary>The list of friends as the phone sends it.</summary>
public sealed class FBFriendJson
{
    [JsonPropertyName("__ar")] public int ar;
    [JsonPropertyName("__sf")] public string sf = "";
    public List<FBFriendJsonItem> payload = [];
    public string lid = "";
}

/// <summary>One friend in it.</summary>
public sealed class FBFriendJsonItem
{
    public string path = "", photo = "", text = "", display = "";
    public long uid;
    public List<string> paths = [];
    public int bootstrap;
}
