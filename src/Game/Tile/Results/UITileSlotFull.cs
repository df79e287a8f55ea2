namespace Tovel.Game;

/// <summary>The bar is full and the level lost, unless the player pays for another try. Opened with <see cref="UITileSlotFullParam"/>.</summary>
public sealed class UITileSlotFull : UIWindowBase
{
    /// <summary>The place of the lost level on the track.</summary>
    private const int CurrentNode = 2;

    /// <summary>Above the veil of this window.</summary>
    private const int InFront = 501;

    public Label restartCost = null!, describe = null!;
    public ProgressNode[] nodes = [];

    private int level = 1;

    /// <summary>The full bar stays in view.</summary>
    private static IEnumerable<Node> Bar => UITileGame.Instance.Exists() ? [UITileGame.Instance.Tray, UITileGame.Instance.selectedRoot] : [];

    private static UiLayerSystem Layers => AppEngine.GetSystem<UiLayerSystem>();

    private int Price => TileGameManager.GetLevelReplayCoin(level);

    public override void OnOpen()
    {
        base.OnOpen();
        PlaySound("Tile_Reply_Popups.ogg");
        level = Arg<UITileSlotFullParam>(0)?.level ?? level;
        restartCost.Text = $"{Price}";
        describe.Text = string.Format(describe.Text, TileGameManager.CurCheckLevel);
        foreach (var (i, node) in nodes.Index())
            node.Show(level - CurrentNode + i, level);
        foreach (var part in Bar)
            Layers.HighLightUI(part, UILayer.UI, InFront, false);
    }

    public override void OnClose()
    {
        base.OnClose();
        foreach (var part in Bar)
            Layers.ResetUiLayer(part);
    }

    /// <summary>The loss has led back to the checkpoint and cost a life; both are undone.</summary>
    public void OnClickRestart()
    {
        if (!ResponseClick)
            return;
        int price = Price;
        if (Player.Coin.Value < price)
        {
            UIManager.OpenUIAsync("ShopDialog.prefab", OpenType.Over);
            return;
        }
        TileGameManager.CurLevel = level;
        TilePropManager.Instance.AddProp(TilePropManager.Life, 1);
        BQReport.TileLevelPass(6, 0);
        BQItemConsum.data.Init(BQConsumeLocation.tilelevelresurgence);
        BQReport.ItemConsume(() => DataManager.Inventory.ConsumeInventory(InventoryType.Coin, price));
        Close();
        EventDispatcher.TriggerEvent(GlobalEvents.E_TileGameReplay);
    }

    public void OnClickLostProgress()
    {
        if (!ResponseClick)
            return;
        Close();
        UIManager.OpenUIAsync("UITileGameFail.prefab");
    }
}
