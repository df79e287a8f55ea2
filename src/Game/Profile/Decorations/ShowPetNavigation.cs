namespace Tovel.Game;

/// <summary>The two arrows of every showcase. The arrow keys turn its pages, too.</summary>
public sealed class ShowPetNavigation : Component
{
    public float aniDuration = 0.3f;

    /// <summary>Its children are the pages.</summary>
    public Node? content;

    /// <summary>What covers the next-page arrow and the previous-page arrow where they lead nowhere.</summary>
    public Node[] images = [];
    public PageView pageView = null!;

    public int index { get; private set; }

    public int count { get; private set; }

    private bool HeldByTitleGuide => DataManager.ProcessData.showTitleGuide && Node.Parent?.Parent?.Name == "ShowTitleDialog.prefab";

    public void bindNavigation()
    {
        pageView.OnPageChanged = pageChanged;
        count = content?.Children.Count ?? count;
    }

    public void pageTo(int index)
    {
        pageChanged(index);
        pageView.pageTo(index);
    }

    public void pageChanged(int index)
    {
        this.index = index;
        images[0].Active = index >= count - 1;
        images[1].Active = index == 0;
    }

    public void NextPage() => Turn(1);

    public void PreviousPage() => Turn(-1);

    protected override void WhenCreated() => Input.ListenForKeys(this, press =>
    {
        if (press.Key is not (Key.Left or Key.Right))
            return false;
        Turn(press.Key == Key.Left ? -1 : 1);
        return true;
    });

    private void Turn(int pages)
    {
        PlaySound("right_left.wav");
        if (HeldByTitleGuide)
            return;
        pageChanged(Math.Clamp(index + pages, 0, Math.Max(0, count - 1)));
        pageView.PageToAnimation(index, aniDuration);
    }
}
