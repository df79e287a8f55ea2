namespace Tovel.Game;

/// <summary>The shelf: a book for each volume, two in a row, the latest first.</summary>
public sealed class MagazineDialog : UIWindowBase
{
    private const int BooksInARow = 2;

    public ScrollView shelf = null!;
    public Node bookContent = null!;

    /// <summary>A row of the shelf.</summary>
    public Template BookItem = null!;

    public Button playButton = null!;
    public Label inPlay = null!;

    private static EliteSystem Elite => AppEngine.GetSystem<EliteSystem>();

    private MagazingBook? InPlay => Node.AllBelow<MagazingBook>().Find(book => book.IsInPlay);

    public override void OnOpen()
    {
        base.OnOpen();
        CreatUI();
        ShowVolumeInPlay();
        if (Elite.LeftContentY > 0)
            shelf.Position = Elite.LeftContentY;
        Elite.LeftContentY = 0;
    }

    public override void OnClose()
    {
        if (!Player.GuideBeeReward.Value && Elite.CloseRefresh)
        {
            Elite.CloseRefresh = false;
            HomeTabs.Refresh();
        }
        base.OnClose();
    }

    public void CreatUI()
    {
        var volumes = Elite.GetAllSubWorld()?.OrderByDescending(volume => volume.order) ?? Enumerable.Empty<EliteWorld_Data>();
        foreach (var row in volumes.Chunk(BooksInARow))
            BookItem.Make<MagazingBookItem>(bookContent).SetData(this, row);
        Layout.Now(bookContent);
    }

    /// <summary>The main button opens the book that is lit.</summary>
    public void Continue() => InPlay?.ClickBook();

    /// <summary>Puts the shelf away and opens the current volume. Who waits for the one waits for the other.</summary>
    public void OpenVolume()
    {
        if (!ResponseClick)
            return;
        Elite.LeftContentY = shelf.Position;
        var waiting = m_CloseCallback;
        m_CloseCallback = null;
        UIManager.OpenUIAsync(HappinessSelectDialog.Window, OpenType.Replace, waiting);
    }

    private void ShowVolumeInPlay()
    {
        playButton.Node.Active = inPlay.Node.Active = InPlay != null;
        if (InPlay is not { } book)
            return;
        inPlay.Text = $"Vol.{book.elitedata.id} · Level {EliteSystem.Progress.GetElitePref(book.elitedata.id).NextLevel + 1}";
        shelf.Position = Math.Clamp(shelf.Position + shelf.Node.LayoutBox.Middle.Y - book.Node.LayoutBox.Middle.Y, 0, shelf.Range);
    }
}
