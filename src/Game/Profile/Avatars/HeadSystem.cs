/*
 * Joins the avatar and frame tables with the player's saved ids to tell what exists, what is owned
 * and what is worn. InitSystem loads both tables and hands out the default heads; until then the
 * lists are empty. Applying writes the worn id straight to the player, while new items pass an
 * ownership check and go through Decorations.Grant.
 */
using static Tovel.Game.ProfileShortcuts;

namespace Scripts_Game.Managers;

/// <summary>The avatars and their frames: which there are, which the player owns, and which are worn.</summary>
public sealed class HeadSystem : ISystem
{
    /// <summary>Wearing this head means the picture of the social account.</summary>
    public const string FBHeadID = "0";
    public const string DefaultHeadID = "1", DefaultHeadFrameID = "1";

    private const string NoPicture = "xxx.png";

    public static readonly string[] DefaultOwendHeads = ["1", "2", "9", "11"];

    private HeadConfig? _headConfig;
    private HeadFrameConfig? _headFrameConfig;

    public List<HeadConfig_Data> AllHeads => _headConfig?.dataList ?? [];

    public List<HeadFrameConfig_Data> AllHeadFrames => _headFrameConfig?.dataList ?? [];

    /// <summary>
    /// While the social picture is worn the id is "0", which gives the default row unless the table
    /// has a row "0"; draw from SelfPicture instead.
    /// </summary>
    public HeadConfig_Data? CurHead => GetHead(Player.CurHeadID.Value);

    public HeadFrameConfig_Data? CurHeadFrame => GetHeadFrame(Player.CurHeadFrameID.Value);

    /// <summary>The name or address of the picture that the player wears.</summary>
    public string? SelfPicture => Player.CurHeadID.Value == FBHeadID ? PlayerInfoSystem.Current.PlayerFBImageUrl.Value : CurHead?.Resource;

    public override void InitSystem()
    {
        _headConfig = PreLoadManager.GetPreLoadConfig<HeadConfig>("HeadConfig_config.asset");
        _headFrameConfig = PreLoadManager.GetPreLoadConfig<HeadFrameConfig>("HeadFrameConfig_config.asset");
        // Only missing ids are appended, so repeated starts add no duplicates: a player owning 1
        // and 2 gains 9 and 11.
        foreach (var id in DefaultOwendHeads.Where(id => !IsHeadOwned(id)))
            Player.OwnHeadIDs.AppendValue(id);
        base.InitSystem();
    }

    public bool IsHeadOwned(string? id) => Player.OwnHeadIDs.StrArray.Contains(id);

    public bool IsHeadFrameOwned(string? id) => Player.OwnHeadFrameIDs.StrArray.Contains(id);

    public List<HeadConfig_Data> GetVisibleHeads() => AllHeads.FindAll(row => IsHeadOwned(row.ID));

    public List<HeadFrameConfig_Data> GetVisibleHeadFrames() => AllHeadFrames.FindAll(row => IsHeadFrameOwned(row.ID));

    /// <summary>
    /// Before the table is loaded this returns a new row with id "1" and NoPicture. Afterwards an
    /// unknown id falls back to row "1", and null comes back only if that is missing too.
    /// </summary>
    public HeadConfig_Data? GetHead(string? id) =>
        _headConfig == null ? new() { ID = DefaultHeadID, Resource = NoPicture } : RowOr(AllHeads, id, DefaultHeadID);

    /// <summary>
    /// HeadDisplay asks this for any player's frame, so a null, empty or unknown id ends at frame
    /// "1" by the same fallback.
    /// </summary>
    public HeadFrameConfig_Data? GetHeadFrame(string? id) =>
        _headFrameConfig == null ? new() { ID = DefaultHeadFrameID, Resource = NoPicture } : RowOr(AllHeadFrames, id, DefaultHeadFrameID);

    /// <summary>The caller makes sure that the player owns it.</summary>
    public void ApplyHead(string ID) => Player.CurHeadID.Value = ID;

    /// <summary>
    /// Does not check ownership either. PlayerHeadFrame redraws through this field's
    /// DataUpdateEvent.
    /// </summary>
    public void ApplyHeadFrame(string ID) => Player.CurHeadFrameID.Value = ID;

    /// <summary>
    /// An id already owned is passed over without any grant.
    /// </summary>
    public void GotHead(string id, RewardLocation rewardLocation)
    {
        if (!IsHeadOwned(id))
            Decorations.Grant(DecorationType.head, InventoryType.HeadPortrait, id, rewardLocation);
    }

    public void GotHeadFrame(string id, RewardLocation rewardLocation)
    {
        if (!IsHeadFrameOwned(id))
            Decorations.Grant(DecorationType.frame, InventoryType.HeadFrame, id, rewardLocation);
    }

    /// <summary>Makes a widget show the player's own avatar.</summary>
    public void RefreshSelfHead(HeadDisplay head) => head.SetData(SelfPicture, null, Player.CurHeadFrameID.Value);

    private static T? RowOr<T>(List<T> rows, string? id, string fallback) where T : BaseExcelData =>
        rows.Find(row => row.ID == id) ?? rows.Find(row => row.ID == fallback);
}
