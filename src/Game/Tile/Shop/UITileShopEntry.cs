/*
 * Opens the shop on a tap, and flashes when the tile game comes to the screen, where the button is
 * also set to whether the game is open. The handlers are added on creation and removed on
 * destruction, or the static EnterTileUI would go on calling a destroyed button.
 */
namespace Tovel.Game;

/// <summary>The button on a tile screen that leads to the shop for lives and props.</summary>
public sealed class UITileShopEntry : Component
{
    public Button entry = null!;
    public Animator ani = null!;

    public void Click()
    {
        ani.Play("Tan");
        UIManager.OpenUIAsync("UITilePropShop.prefab", OpenType.Over);
    }

    public void ShowFlash() => ani.Play("SaoGuang");

    protected override void WhenCreated()
    {
        TileGameManager.EnterTileUI += Greet;
        ActivityManager.Instance.CloseActivityEvent += Lock;
    }

    protected override void WhenDestroyed()
    {
        TileGameManager.EnterTileUI -= Greet;
        ActivityManager.Instance.CloseActivityEvent -= Lock;
    }

    private void Greet()
    {
        ShowFlash();
        entry.Interactive = TileGameManager.IsOpen;
    }

    private void Lock(ActivityType type, int id)
    {
        // The event comes for other activities too, and those leave the button as it is.
        if (type == ActivityType.TileGame)
            entry.Interactive = false;
    }
}
