using System.Numerics;

namespace Tovel.Game;

/// <summary>A tile as it is seen: on its floor, on its way, or in the bar.</summary>
public sealed class UITileGameItem : Component, IPressed, ITapped
{
    private const float MaxScale = 1.2f, ScaleSeconds = 0.1f, CoveredAlpha = 0.55f;

    public Panel bgImage = null!;
    public Panel sideImage = null!;
    public Picture showIcon = null!;

    /// <summary>Below another tile, and out of the player's reach.</summary>
    public bool iconFreeze { get; private set; }

    /// <summary>Its cell on the board; null in the bar.</summary>
    public FloorData? floorData { get; private set; }

    public int IconIndex { get; private set; }

    /// <summary>Where it belongs in the bar.</summary>
    public Vector2? Slot { get; set; }

    private UITileGame Board => field ??= Node.Above<UITileGame>()!;

    public void SetData(FloorData cell, bool freeze)
    {
        bool comesFree = floorData == cell && iconFreeze && !freeze;
        if (floorData != cell || IconIndex != cell.iconIndex)
            Node.Name = $"floor{cell.floor}_Index{cell.dataIndex}_icon{cell.iconIndex}";
        floorData = cell;
        Show(cell.iconIndex, freeze);
        if (comesFree)
            Swell(1.1f, 1, 0.2f);
    }

    /// <summary>From now on it belongs to the bar.</summary>
    public void Leave()
    {
        floorData = null;
        Node.Name = $"Bar_icon{IconIndex}";
        Show(IconIndex, false);
    }

    public void Show(int icon, bool freeze)
    {
        (IconIndex, iconFreeze) = (icon, freeze);
        showIcon.Art = Board.ItemSprites[icon];
        showIcon.Node.Alpha = freeze ? CoveredAlpha : 1;
        bgImage.Look = freeze ? "tile-covered" : "tile-free";
        sideImage.Look = freeze ? "tile-side-covered" : "tile-side-free";
    }

    public void Pressed(Pointer pointer)
    {
        if (floorData == null || iconFreeze)
            return;
        Node.ToFront();
        Swell(Node.Swell, MaxScale, ScaleSeconds);
    }

    public void Released(Pointer pointer)
    {
        if (Node.Swell != 1)
            Swell(Node.Swell, 1, ScaleSeconds);
    }

    public void Tapped(Pointer pointer)
    {
        if (floorData != null && !iconFreeze)
            Board.OnClickShowItem(floorData);
    }

    private void Swell(float from, float to, float seconds) => Tween.Value(this, from, to, seconds, swell => Node.Swell = swell);
}
