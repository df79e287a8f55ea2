namespace Tovel.Game;

/// <summary>Can fetch the online level backgrounds ahead of need.</summary>
public sealed class DownLoadResSystem : ISystem
{
    private const string OnlineBackgrounds = "OnlineBG";

    /// <summary>Does nothing when the catalogue has no such group, as with a game that brings all its pictures along.</summary>
    public async Task LoadBG()
    {
        if (ResourceManager.IsExists(OnlineBackgrounds))
            await ResourceManager.LoadAsync<byte[]>(OnlineBackgrounds, persistent: true);
    }
}
