namespace Tovel.Game;

/// <summary>The entrance to the tile game.</summary>
public sealed class TileGameEnter : BaseEntranceBtn
{
    public override void OnEnter()
    {
        base.OnEnter();
        ShowFor(TileEntry.Window, TileEntry.IsOpen);
    }

    public void OnClick() => TileEntry.Open(TileGameMode.Normal);
}
