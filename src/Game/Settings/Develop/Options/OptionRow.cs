/*
 * Shows one option with the control that suits its kind and passes the user's input back to it. Of
 * must come first, since it sets the option and page that all else relies on. Every input goes
 * through Change, which logs the outcome and has the page read all rows again.
 */
namespace Tovel.Game;

/// <summary>A line of the developer's page: what a value or action does, and the control that fits it.</summary>
public sealed class OptionRow : Component
{
    public Label Meaning = null!, Known = null!, Value = null!;
    public TextField Text = null!;
    public Toggle Switch = null!;
    public Node Btn_Less = null!, Btn_More = null!, Btn_Do = null!;

    private OptionsPage page = null!;

    public Option Option { get; private set; } = null!;

    /// <summary>
    /// Values that can be set but have neither steps nor a switch get the text field.
    /// </summary>
    private bool IsWritten => Option is { CanEdit: true, HasSteps: false, IsSwitch: false };

    public OptionRow Of(Option option, OptionsPage shownOn)
    {
        (Option, page) = (option, shownOn);
        Node.Name = option.Name;
        Meaning.Text = option.Meaning;
        Known.Text = option.Label != option.Name && Label.CanShow(option.Label) ? $"{option.Name} · {option.Label}" : option.Name;
        Btn_Do.Active = option.IsAction;
        Switch.Node.Active = option.IsSwitch;
        Btn_Less.Active = Btn_More.Active = option.HasSteps;
        Text.Node.Active = IsWritten;
        Value.Node.Active = !option.IsAction && !option.IsSwitch && !IsWritten;
        // Makes room for the two buttons. The width is reduced in place, so Of should run once per
        // row.
        if (option.HasSteps)
            Value.Node.Width -= 2 * Btn_Less.Width;
        return this;
    }

    public void Refresh()
    {
        if (Option.IsAction)
            return;
        string text = Option.Text;
        Value.Text = text;
        Text.Text = text;
        // Option.Text gives a true bool as "True", which is what bool.TrueString holds.
        Switch.SetQuietly(text == bool.TrueString);
    }

    public void Turn(bool on) => Change(() => Option.Set($"{on}"));

    public void Write(string text)
    {
        // Unchanged text is not set again, which spares a log line and a refresh of the page.
        if (text != Option.Text)
            Change(() => Option.Set(text));
    }

    public void Step(int steps) => Change(() => Option.Move(steps));

    public void Do() => Change(() => DebugConsole.Write($"{Option.Name}: {Option.Run() ?? "done"}"));

    private void Change(Action change)
    {
        try
        {
            change();
            // Actions already wrote their own line in Do and have no value to show.
            if (!Option.IsAction)
                DebugConsole.Write($"{Option.Name} = {Option.Text}");
        }
        catch (Exception error)
        {
            DebugConsole.Write(error.Message);
        }
        // Also runs after a failure, so a refused entry such as "abc" for a number gives way to
        // the value still in force.
        page.Refresh();
    }
}
