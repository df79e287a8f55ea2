namespace Tovel.Services;

/// <summary>What the local store lays over the game: the product, its price, and that nothing is charged.</summary>
public sealed class StoreSheet : Component
{
    public Label title = null!, price = null!;

    private Action? bought, cancelled;

    public void Begin(StoreProduct product, Action whenBought, Action whenCancelled)
    {
        (bought, cancelled) = (whenBought, whenCancelled);
        title.Text = product.Title;
        price.Text = product.PriceText;
    }

    public void Buy() => Leave(bought);

    public void Cancel() => Leave(cancelled);

    // Again and again, since a window that is made behind the sheet would otherwise hear the keys first.
    protected override void WhenStepped(float seconds) => Input.ListenForKeys(this, UseKey);

    private void Leave(Action? answer)
    {
        if (Gone)
            return;
        Node.Destroy();
        answer?.Invoke();
    }

    /// <summary>No key reaches the game below, but those of the window itself.</summary>
    private bool UseKey(KeyPress press)
    {
        if (!press.Repeat && press.Key == Key.Escape)
            Cancel();
        return press.Key is not (Key.F9 or Key.F11 or Key.Tab or Key.Enter or Key.Space);
    }
}
