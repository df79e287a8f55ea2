namespace Tovel.Game;

/// <summary>A board entity that gathers the event items lying on squares.</summary>
public interface ICollectionBar
{
    void AddCollectionItem(BaseCell cell);
}
