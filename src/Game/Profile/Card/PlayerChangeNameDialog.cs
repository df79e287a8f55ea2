namespace Tovel.Game;

/// <summary>Asks for a name. Its arguments are the present one and what to do with the new one, which is not checked here.</summary>
public sealed class PlayerChangeNameDialog : UIWindowBase
{
    public TextField input = null!;
    public Node clearBtn = null!;

    private Action<string>? onChange;

    public override void OnOpen()
    {
        base.OnOpen();
        input.Changed.Add(OnValueCahnge);
        if (objs.Length > 1)
        {
            input.Text = Arg(0, "")!;
            onChange = Arg<Action<string>>(1);
        }
        OnValueCahnge(input.Text);
    }

    public override void OnCompleteEnterAnim()
    {
        base.OnCompleteEnterAnim();
        input.Focus();
    }

    public void OnValueCahnge(string text) => clearBtn.Active = text != "";

    public void ClickClear()
    {
        input.Text = "";
        OnValueCahnge("");
        input.Focus();
    }

    public void ClickSave()
    {
        if (!ResponseClick)
            return;
        onChange?.Invoke(input.Text);
        Close();
    }
}
