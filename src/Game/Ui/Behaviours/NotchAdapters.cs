/*
 * Shifts or stretches nodes for notched screens. IphoneXScaler works alone from a table of
 * distances for one exact resolution, while the NotchAdapter classes share a check in WhenStarted
 * and say in Adapt what to move. Distances are added to the present Offset, so adapting twice, or
 * naming a node in two places, moves it by the sum.
 */
namespace Tovel.Game;

// Each moves what a notch or a home bar would hide, once, when its node is first shown.

/// <summary>Makes room on a screen of 1125 × 2436 pixels.</summary>
public sealed class IphoneXScaler : Component
{
    public List<Node> uptrans = [], downtrans = [], downtransmore = [], rightandleftbutton = [], TipsTransforms = [];
    public Node? hint, shuffe, setting, WordRegionTransform, HomeScoreTransform, DailyScoreTransform;
    public Node? RewordVideoTransform, ShopButtonLimitSaleTransform, RemoveAdsGuideTransform;

    protected override void WhenStarted()
    {
        // Both numbers must match, so the same screen turned on its side is left alone.
        if ((Screen.PixelWidth, Screen.PixelHeight) != (1125, 2436))
            return;
        (Node? Node, float Up)[] moves =
        [
            (hint, 120), (shuffe, -120), (setting, 50), (ShopButtonLimitSaleTransform, -50), (WordRegionTransform, -108), (HomeScoreTransform, 14),
            (RemoveAdsGuideTransform, 140), .. Each(uptrans, -50), .. Each(downtrans, 60), .. Each(downtransmore, 110),
            .. Each(rightandleftbutton, 70), .. Each(TipsTransforms, -80), (DailyScoreTransform, 60), (RewordVideoTransform, 160),
        ];
        // Positive distances go up and negative ones down; nodes left unassigned are skipped.
        foreach (var (node, up) in moves)
            node?.Offset += new System.Numerics.Vector2(0, up);
    }

    private static IEnumerable<(Node?, float)> Each(List<Node> nodes, float up) => nodes.Select(node => ((Node?)node, up));
}

/// <summary>What the adapters for all notched screens share.</summary>
public abstract class NotchAdapter : Component
{
    /// <summary>
    /// Added to the vertical offset by Move, so the default lowers a node by 50. PlaySceneAdapt
    /// measures its own distance and doesn't use this.
    /// </summary>
    public int YDirectionDistance = -50;

    protected override void WhenStarted()
    {
        if (XUtils.IsIphoneX())
            Adapt();
    }

    protected abstract void Adapt();

    protected void Move(Node? node) => node?.Offset += new System.Numerics.Vector2(0, YDirectionDistance);
}

/// <summary>
/// Moves the very node it sits on, so it needs no reference.
/// </summary>
public sealed class AdjusUIForSpecialResolution : NotchAdapter
{
    protected override void Adapt() => Move(Node);
}

public sealed class LoginSceneAdapt : NotchAdapter
{
    public Node? settingButtonTransform;

    protected override void Adapt() => Move(settingButtonTransform);
}

public sealed class MapSceneAdapt : NotchAdapter
{
    public Node? settingTransform, MapButtonList;

    protected override void Adapt()
    {
        Move(settingTransform);
        Move(MapButtonList);
    }
}

/// <summary>Lets two nodes reach the upper edge of their parents.</summary>
public sealed class PlaySceneAdapt : NotchAdapter
{
    public Node? adjustUI, userGuid;

    protected override void Adapt()
    {
        foreach (var node in new[] { adjustUI, userGuid }.OfType<Node>())
        {
            // Distance from the node's upper edge to its parent's: with the parent's top at 960,
            // the node at 800 and its own top at 60, the gap is 100. Without a parent the screen's
            // layout counts instead.
            float gap = (node.Parent?.LocalBox ?? Screen.Layout).Top - node.LocalPosition.Y - node.LocalBox.Top;
            node.Height += gap;
            // Growth spreads around the pivot, so the node rises by the pivot's share to hold its
            // lower edge still. With a pivot of 0.5 and a gap of 100 it rises 50, and the whole
            // gain lands at the top.
            node.Offset += new System.Numerics.Vector2(0, gap * node.Pivot.Y);
        }
    }
}
