namespace Tovel.Game;

/// <summary>Lets a node fly across the screen, in front of the dialogs, and then vanish.</summary>
public static class FlyMgr
{
    private const float RestSeconds = 1;

    /// <summary>In front of dialogs and guides, behind the curtains.</summary>
    public static readonly DrawOrder Order = new(DrawLayer.UI, 650);

    public static Node TopBar => UIManager.UIManagerGo.At("DefaultUI/TopBar");

    public static void FlyTo(Node flyObj, Vector2 target, Vector2 scale, float duration, Action? callback = null)
    {
        flyObj.MoveTo(TopBar, keepPlace: true);
        FlyTo(flyObj, target, flyObj.Scale, scale, duration, callback);
    }

    /// <summary>The target is a world point. The callback runs at the arrival; the node rests there for a second more.</summary>
    public static void FlyTo(Node flyObj, Vector2 target, Vector2 fromScale, Vector2 targetScale, float duration, Action? callback = null)
    {
        flyObj.MoveTo(TopBar, keepPlace: true);
        flyObj.Order = Order;
        flyObj.Scale = fromScale;
        new Sequence(flyObj).Append(flyObj.TweenWorld(target, duration)).Join(flyObj.TweenScale(targetScale, duration)).Call(() =>
        {
            Tween.Call(flyObj, RestSeconds, flyObj.Destroy);
            callback?.Invoke();
        });
    }
}
