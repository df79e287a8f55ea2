using System.Text.Json.Serialization;

namespace Trivia;

/// <summary>Where the picture of a player comes from.</summary>
public enum AvatarType
{
    Local = 0,
    InitialLetter = 1,
    URL = 2,
}

/// <summary>One of the few rivals that have a face.</summary>
public sealed class FakePlayerInfo
{
    /// <summary>Its place among those that were made with it.</summary>
    public int Id;

    public AvatarType AvatarType;

    /// <summary>The number of an avatar, or a letter.</summary>
    public string PlayerAvatarInfo = "";

    public bool IsAlive;

    /// <summary>The head that shows this player now.</summary>
    [JsonIgnore] public FakePlayerHead? HeadDisplay;
}
