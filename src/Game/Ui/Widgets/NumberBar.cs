namespace Scripts_Game.Views;

/// <summary>A number with an icon, which can count to a new value.</summary>
public class NumberBar : Component
{
    public Node? iconImg;
    public Label? numberText, numberRichText;
    public Button? btn;

    private Tween? counting;

    /// <summary>The number shown, also while it counts.</summary>
    public int curNumber { get; protected set; }

    public Node? Icon => iconImg;

    protected override void WhenStarted()
    {
        btn?.Click.Add(OnClick);
        OnStart();
    }

    protected override void WhenDestroyed() => OnRelease();

    public virtual void OnStart() { }

    public virtual void OnRelease() { }

    public virtual void OnClick() { }

    public virtual void SetNumber(int num)
    {
        // A count that is still running would end on its older number.
        counting?.Kill(complete: true);
        ShowNumber(num);
    }

    public virtual string GetNumText(int num) => CommUtil.ShortNum(num, 1);

    public virtual void SetText(string text)
    {
        numberText.SetText(text);
        numberRichText.SetText(text);
    }

    public virtual void ChangeNumberWithAni(int targetCount, Action? callback = null, float duration = 0.3f)
    {
        int from = curNumber;
        counting?.Kill(complete: true);
        ShowNumber(from);
        counting = Tween.Count(Node, from, targetCount, duration, ShowNumber).Then(() => callback?.Invoke());
    }

    private void ShowNumber(int num)
    {
        curNumber = num;
        SetText(GetNumText(num));
    }
}
