namespace Tovel.Services;

/// <summary>What the local service shows as a wall of offers: small favours to oneself, done by a tap.</summary>
public sealed class PlaceholderOfferwall : Component
{
    public int[] pays = [];
    public Button[] buttons = [];
    public Node[] ticks = [];
    public Label words = null!;
    public string doneWords = "";

    private List<int> done = [];
    private Action<int, int>? fulfilled;
    private Action? closed;

    public void Begin(List<int> doneToday, Action<int, int> whenFulfilled, Action whenClosed)
    {
        (done, fulfilled, closed) = (doneToday, whenFulfilled, whenClosed);
        ShowDone();
    }

    public void Fulfil(int offer)
    {
        if (done.Contains(offer))
            return;
        fulfilled?.Invoke(offer, pays[offer]);
        ShowDone();
    }

    public void Close()
    {
        if (Gone)
            return;
        Node.Destroy();
        closed?.Invoke();
    }

    // Again and again, since a window that is made behind the wall would otherwise hear the keys first.
    protected override void WhenStepped(float seconds) => Input.ListenForKeys(this, UseKey);

    private void ShowDone()
    {
        for (int offer = 0; offer < pays.Length; offer++)
        {
            buttons[offer].Node.Active = !done.Contains(offer);
            ticks[offer].Active = done.Contains(offer);
        }
        if (done.Count == pays.Length)
            words.Text = doneWords;
    }

    /// <summary>No key reaches the game below, but those of the window itself.</summary>
    private bool UseKey(KeyPress press)
    {
        if (!press.Repeat && press.Key == Key.Escape)
            Close();
        return press.Key is not (Key.F9 or Key.F11 or Key.Tab or Key.Enter or Key.Space);
    }
}
