namespace Tovel.Game;

/// <summary>The sea with an island for each world, opened at the one the player has reached.</summary>
public class WorldMap : UIWindowBase
{
    public Node content = null!;

    /// <summary>Where the player's world is brought to.</summary>
    public Node centPos = null!;

    public ScrollView _ScrollRect = null!;

    private bool canGoToTarget;
    private bool animGoToTarget;
    private WorldMapItem? _worldMapItem;

    public override void OnOpen()
    {
        base.OnOpen();
        _ScrollRect.Locked = true;
        CreatMap().Forget();
    }

    public async Task CreatMap()
    {
        var worlds = await AppEngine.SSystemManager.GetSystem<ClassicGameSystem>().GetClassicWorldContainer();
        var entry = await ResourceManager.LoadAsync<Template>("WorldMapItem.prefab", false);
        if (Gone || worlds == null || entry == null) return;
        for (int index = worlds.dataList.Count - 1; index >= 0; index--)
        {
            var item = entry.Make<WorldMapItem>(content);
            if (!item.SetData(worlds.dataList[index], showBottom: index > 0)) _worldMapItem ??= item;
        }
        StartRoutine(MoveToTargetPos(_worldMapItem));
    }

    /// <summary>The map is centred once its islands are built and the window has appeared, in whichever order that happens.</summary>
    public IEnumerator MoveToTargetPos(WorldMapItem? item)
    {
        if (item == null) yield break;
        animGoToTarget = true;
        if (!canGoToTarget) yield break;
        canGoToTarget = false;
        yield return MoveToTarget();
    }

    /// <summary>Called by the enter animation at its end.</summary>
    public void MoveScrollView()
    {
        canGoToTarget = true;
        if (animGoToTarget) StartRoutine(MoveToTarget());
    }

    public IEnumerator MoveToTarget()
    {
        yield return Wait.EndOfFrame;
        Layout.Now(content);
        float below = content.FromLayout(centPos.LayoutPosition).Y - _worldMapItem!.Node.LocalPosition.Y;
        _ScrollRect.Position = Math.Clamp(_ScrollRect.Position + below, 0, _ScrollRect.Range);
        // The islands stay unseen until now, or the map would jump before the player's eyes.
        content.TweenAlpha(1, 0.2f);
        yield return Wait.Seconds(0.1f);
        _ScrollRect.Locked = false;
        animGoToTarget = false;
    }

    public void CloseClick() => Close();
}
