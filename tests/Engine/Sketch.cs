/*
 * Helps engine tests by turning XML text into templates and by supplying components that record
 * their life cycle or lack a required part.
 */
namespace Tovel.Tests;

/// <summary>Templates written inside a test.</summary>
static class Sketch
{
    public static Template Of(string xml)
    {
        // A fresh Guid keeps sketches apart; its "N" form has no hyphens, so \w+ in TemplateTests
        // matches the whole name.
        string path = Path.Combine(Store.Folder, $"Sketch{Guid.NewGuid():N}.xml");
        File.WriteAllText(path, xml);
        return Template.FromFile(path);
    }

    public static Node Make(string xml) => Of(xml).Make();
}

/// <summary>Writes down what happens to it.</summary>
public sealed class Witness : Component
{
    public Label? Caption;
    public List<Node> Others = [];
    public bool Fails;

    [field: NotCopied]
    public List<string> Heard { get; } = [];

    public void Note(string what) => Heard.Add(what);

    public void Flag(bool on) => Heard.Add($"flag {on}");

    protected override void WhenCreated() => Note("created");

    protected override void WhenEnabled() => Note("enabled");

    /// <summary>
    /// The throw is evaluated before Note is called, so a failing start leaves no "started" in
    /// Heard.
    /// </summary>
    protected override void WhenStarted() => Note(Fails ? throw new InvalidOperationException("a faulty component") : "started");

    protected override void WhenDisabled() => Note("disabled");

    protected override void WhenDestroyed() => Note("destroyed");
}

public sealed class NeedsATitle : Component
{
    public Label Heading = null!;
}
