namespace Tovel.Game;

/// <summary>The developer's values and actions under their headings; what is written in the search field leaves only the lines that hold it.</summary>
public sealed class OptionsPage : Component
{
    public ScrollView Scroll = null!;
    public Node Lines = null!, Nothing = null!;
    public Template row = null!, heading = null!;

    private readonly List<(Node Heading, List<OptionRow> Rows)> groups = [];

    public void Search(string words)
    {
        foreach (var (heading, rows) in groups)
        {
            rows.ForEach(row => row.Node.Active = row.Option.Fits(words));
            heading.Active = rows.Exists(row => row.Node.Active);
        }
        Nothing.Active = !groups.Exists(group => group.Heading.Active);
        Scroll.Position = 0;
    }

    /// <summary>One value may move others, so all are read again.</summary>
    public void Refresh() => groups.ForEach(group => group.Rows.ForEach(row => row.Refresh()));

    protected override void WhenCreated()
    {
        foreach (var group in Option.All.GroupBy(option => option.Group))
        {
            var title = heading.Make<Label>(Lines);
            title.Text = string.Join(" · ", group.Key.Split(" · ").Where(Label.CanShow));
            groups.Add((title.Node, [.. group.Select(option => row.Make<OptionRow>(Lines).Of(option, this))]));
        }
    }

    protected override void WhenEnabled() => Refresh();
}
