namespace Config;

/// <summary>Whether the win window invites to the tile game.</summary>
public sealed class TilePopupConfig
{
    public bool IsOpen { get; set; }

    /// <summary>Minutes between two invitations.</summary>
    public int CD { get; set; } = 999999;
}
