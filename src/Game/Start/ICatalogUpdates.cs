namespace Tovel.Game;

/// <summary>The outside service that brings newer sheets, lists and windows between two releases.</summary>
public interface ICatalogUpdates
{
    /// <summary>The names of the catalogues that this device lacks; none when the service can't be asked.</summary>
    Task<IReadOnlyList<string>> Check();

    Task Update(IReadOnlyList<string> catalogues);
}
