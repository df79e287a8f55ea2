/*
 * Fills the skin shop with one card for each available offer, in three sections by type. OnOpen
 * starts Build without waiting for it; Build loads the card templates, reads the offers from
 * SkinShopSystem and makes the cards. From then on each card handles its own purchase.
 */
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>Sells skins, avatars and frames, for coins or for money.</summary>
public sealed class SkinShopDialog : UIWindowBase
{
    public Node themeContent = null!, headContent = null!, headFrameContent = null!;

    /// <summary>The skins with their heading.</summary>
    public Node Themes = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        // This only hides the section; Build fills it in either case.
        Themes.Active = PlayModeMgr.IsNormalMode;
        Build().Forget();
    }

    private async Task Build()
    {
        // WhenAll returns the results in the order of the names, whichever loads first, and the
        // indexes below rely on that.
        var templates = await Task.WhenAll(
            new[] { "ThemeItem.prefab", "HeadItem.prefab", "HeadBoardItem.prefab" }.Select(name => ResourceManager.LoadAsync<Template>(name)));
        // The window can be gone by the time loading ends, and its sections must not be filled
        // then.
        if (Gone)
            return;
        if (AppEngine.GetSystem<SkinShopSystem>().data is not { } shelf)
        {
            UIManager.ShowMessage("Please check your connection and try again later");
            return;
        }

        Fill(themeContent, templates[0], InventoryType.Skin);
        Fill(headContent, templates[1], InventoryType.HeadPortrait);
        Fill(headFrameContent, templates[2], InventoryType.HeadFrame);

        void Fill(Node section, Template? template, InventoryType type)
        {
            // Sorting is stable, so offers with the same orderNum keep the order of the list.
            foreach (var entry in shelf.products.Where(entry => entry.type == (int)type && entry.available == 1).OrderBy(entry => entry.orderNum))
            {
                var card = template!.Make<SkinBuyBaseItem>(section);
                card.skinData = entry;
                // The product has to be there before Initialize, which decides by it between a
                // price in coins and one in money.
                if (entry.purchaseMethod == (int)PurchaseMethod.cash)
                    card.IapItem = DataManager.IapData.GetProductDataByID(entry.IapID);
                card.Initialize();
            }
        }
    }
}
