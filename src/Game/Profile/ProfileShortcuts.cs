namespace Tovel.Game;

/// <summary>Marks, pictures and pets as the profile asks for them; meant for <c>using static</c>.</summary>
internal static class ProfileShortcuts
{
    public static DecorationSystem Decorations => AppEngine.GetSystem<DecorationSystem>();

    public static RedDotSystem Badges => AppEngine.GetSystem<RedDotSystem>();

    /// <summary>Nothing for a name that no picture has.</summary>
    public static Art? PictureOf(string? name) => !string.IsNullOrEmpty(name) && Art.Exists(name) ? Art.Named(name) : null;

    public static Pets_Data? PetOf(string? id) => AllPets?.Find(row => row.ID == id);

    public static Pets_Data? PetNamed(string name) => AllPets?.Find(row => row.name == name);

    private static List<Pets_Data>? AllPets => PreLoadManager.GetPreLoadConfig<Pets>("Pets_Pet.asset")?.dataList;
}
