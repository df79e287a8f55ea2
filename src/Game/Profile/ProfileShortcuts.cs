namespace Tovel.Game;

/// <summary>What nearly every part of the profile asks for, under short names.</summary>
internal static class ProfileShortcuts
{
    public static SyncDataAccesser Player => AppEngine.SyncManager.Data;

    public static DecorationSystem Decorations => AppEngine.GetSystem<DecorationSystem>();

    public static RedDotSystem Badges => AppEngine.GetSystem<RedDotSystem>();

    public static void PlaySound(string name) => AppEngine.SSoundManager.PlaySFX(name);

    /// <summary>Nothing for a name that no picture has.</summary>
    public static Art? PictureOf(string? name) => !string.IsNullOrEmpty(name) && Art.Exists(name) ? Art.Named(name) : null;

    public static Pets_Data? PetOf(string? id) => PreLoadManager.GetPreLoadConfig<Pets>("Pets_Pet.asset")?.dataList.Find(row => row.ID == id);
}
