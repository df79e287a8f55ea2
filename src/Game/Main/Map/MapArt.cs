namespace Tovel.Game;

/// <summary>The pictures that the map and the welcome to a world have in common.</summary>
internal static class MapArt
{
    /// <summary>The pet that travels with the player.</summary>
    public static Art? Pet => PreLoadManager.GetPreLoadConfig<Pets>("Pets_Pet.asset")?.dataList
        .Find(pet => pet.ID == Player.Pets.Value.currentPetId) is { } row ? Art.Named(row.PreloadingImage) : null;

    /// <summary>Where the pattern has no {0}, one picture serves both looks.</summary>
    public static void LoadWorld(string pattern, bool locked, Action<Art?> loaded) =>
        EngineCommUtil.LoadLocalImage(pattern.Replace("{0}", locked ? "_locked" : "_unlock"), loaded);
}
