namespace Tovel.Game;

/// <summary>A holder of local data, made by <see cref="DataManager"/> when it is first asked for.</summary>
public interface IData
{
    /// <summary>Runs once, right after the holder is made.</summary>
    void Initilize()
    {
    }
}
