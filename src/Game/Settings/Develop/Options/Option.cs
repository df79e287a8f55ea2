using System.Globalization;
using System.Reflection;

namespace Tovel.Game;

/// <summary>A value or an action of <see cref="SROptions"/>, read, changed and run by its name.</summary>
public sealed class Option
{
    private readonly MemberInfo member;
    private readonly OptionAttribute shown;

    private Option(MemberInfo member) => (this.member, shown) = (member, member.GetCustomAttribute<OptionAttribute>()!);

    /// <summary>In the order of the page.</summary>
    public static IReadOnlyList<Option> All => field ??=
    [
        .. typeof(SROptions).GetMembers().Where(member => member.IsDefined(typeof(OptionAttribute))).Select(member => new Option(member))
            .OrderBy(option => Array.IndexOf(SROptions.Groups, option.Group)).ThenBy(option => option.shown.Sort).ThenBy(option => option.IsAction),
    ];

    public string Name => member.Name;
    public string Group => shown.Group;
    public string Label => shown.Label;
    public string Meaning => shown.Meaning;

    public bool IsAction => Property == null;
    public bool IsSwitch => CanEdit && Property!.PropertyType == typeof(bool);
    public bool HasSteps => CanEdit && (shown.Step > 0 || Property!.PropertyType.IsEnum);
    public bool CanEdit => Property?.SetMethod is { IsPublic: true };

    /// <summary>The value as text; what can't be read tells why.</summary>
    public string Text
    {
        get
        {
            try
            {
                return Convert.ToString(Property?.GetValue(SROptions.Current, BindingFlags.DoNotWrapExceptions, null, null, null), CultureInfo.InvariantCulture) ?? "";
            }
            catch (Exception error)
            {
                return error.Message;
            }
        }
    }

    private PropertyInfo? Property => member as PropertyInfo;

    /// <summary>Lists the lines of the developer's page; reads or sets a value by its name, or runs an action.</summary>
    [DevCommand("option")]
    public static object? Use(string name = "", string? value = null)
    {
        if (name == "")
            return All.Select(option => option.Name).ToList();
        var option = All.FirstOrDefault(option => option.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
            ?? throw new DevCommandException($"There is no option {name}.");
        if (option.IsAction)
            return option.Run();
        if (value != null)
            option.Set(value);
        return option.Text;
    }

    public bool Fits(string search) => $"{Name} {Group} {Label} {Meaning}" is var all
        && search.Split(' ', StringSplitOptions.RemoveEmptyEntries).All(word => all.Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>Sets the value that is written there, moved into its range.</summary>
    /// <exception cref="DevCommandException">It is no such value, or the option is none to set.</exception>
    public void Set(string text)
    {
        if (!CanEdit)
            throw new DevCommandException($"{Name} can only be read.");
        var type = Property!.PropertyType;
        object value;
        try
        {
            value = type.IsEnum ? Enum.Parse(type, text, ignoreCase: true) : Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
            if (value is int or float or double)
                value = Convert.ChangeType(Math.Clamp(Convert.ToDouble(value), shown.Min, shown.Max), type, CultureInfo.InvariantCulture);
            if (value is double.NaN or float.NaN || (type.IsEnum && !Enum.IsDefined(type, value)))
                throw new FormatException();
        }
        catch (Exception error) when (error is FormatException or OverflowException or ArgumentException)
        {
            throw new DevCommandException($"{Name} can't be \"{text}\".");
        }
        Property.SetValue(SROptions.Current, value, BindingFlags.DoNotWrapExceptions, null, null, null);
    }

    /// <summary>Moves the value by so many steps: a choice goes round, a number stops at its ends.</summary>
    public void Move(int steps)
    {
        if (Property!.PropertyType.IsEnum)
        {
            string[] names = Enum.GetNames(Property.PropertyType);
            Set(names[(Array.IndexOf(names, Text) + steps + names.Length) % names.Length]);
        }
        else
        {
            Set((Convert.ToDouble(Text, CultureInfo.InvariantCulture) + steps * shown.Step).ToString(CultureInfo.InvariantCulture));
        }
    }

    /// <summary>Runs the action; some have an answer.</summary>
    public object? Run() => ((MethodInfo)member).Invoke(SROptions.Current, BindingFlags.DoNotWrapExceptions, null, null, null);
}
