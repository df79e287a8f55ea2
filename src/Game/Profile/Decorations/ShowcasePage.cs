namespace Tovel.Game;

/// <summary>A page of a showcase: one thing on its podium, with its name and the button to wear it.</summary>
public abstract class ShowcasePage : Component
{
    /// <summary>The thing, and what is written and pressed below it.</summary>
    public Node Thing = null!, Words = null!;

    /// <summary>What says that the thing is worn; it covers the button.</summary>
    public Node selected = null!;
    public Node? select, lockObj, notBuy;

    /// <summary>Plays "select" when the thing is put on.</summary>
    public Animator? showAni;

    public abstract string id { get; }

    /// <summary>The player does not own it.</summary>
    public virtual bool islock => !Wardrobe.Owns(Type, id);

    protected abstract DecorationType Type { get; }

    protected Showcase Showcase => Node.Above<Showcase>()!;

    public virtual void SetButtonStatus()
    {
        selected.Active = Wardrobe.Worn(Type) == id;
        lockObj?.Active = islock;
        select?.Active = !islock;
        notBuy?.Active = islock;
    }

    public virtual void Select()
    {
        if (islock)
            return;
        showAni?.Play("select");
        Wardrobe.Wear(Type, id);
        Showcase.RefreshStatus();
    }

    public void ClickBuy()
    {
        ClickCloseBtn();
        UIManager.CloseUIByName("DecorationDialog.prefab");
    }

    public virtual void ClickCloseBtn() => Showcase.Close();

    /// <summary>How many pages away from the front it is.</summary>
    public void Stand(float distance, float aside)
    {
        Thing.Active = distance < 2;
        Thing.SetScale(float.Lerp(1, aside, Math.Min(1, distance)));
        Words.Active = distance < 0.5f;
        Words.Alpha = 1 - 2 * Math.Min(0.5f, distance);
    }
}
