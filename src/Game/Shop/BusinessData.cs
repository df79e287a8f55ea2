/*
 * Keeps these values in Record and holds no copy of its own, so renaming a key loses what was
 * stored under it.
 */
namespace Tovel.Game;

/// <summary>What the game knows of how the player came to it.</summary>
public sealed class BusinessData : IData
{
    public static string Campaign
    {
        get => Record.GetString("campaign");
        set
        {
            // Reads come from Record alone; the synced copy is only written.
            Record.SetString("campaign", value);
            AppEngine.SyncManager.Data.Campaign.Value = value;
        }
    }

    public AFChannel PlayerAFChannel
    {
        // Stored as a number, so renumbering AFChannel would change the meaning of saved values.
        get => (AFChannel)Record.GetInt("AFBackI");
        set => Record.SetInt("AFBackI", (int)value);
    }

    public string Af_status
    {
        get => Record.GetString("Af_status");
        set => Record.SetString("Af_status", value);
    }

    public string Install_time
    {
        get => Record.GetString("Install_time");
        set => Record.SetString("Install_time", value);
    }
}
