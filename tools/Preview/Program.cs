// Draws one template to an image with most of the game's own components taken off, or checks all
// templates. Logged errors, failed checks and bad options gather in one list, which is printed
// without repeats at the end and decides the exit code: 0 if it is empty, else 1. The log is
// listened to before the stage opens, so that errors during opening count too.
const string Usage = """
    Draws a template to a PNG, as it is written: the game's own classes are checked, but do not run.

      Preview TEMPLATE-OR-FILE OUT.png [--size 540x960] [--run SECONDS] [--scroll UNITS]
              [--text NODE=TEXT]... [--show NODE]... [--hide NODE]...
      Preview --check                     names every mistake in every template
    """;

var mistakes = new List<string>();
Log.Written += entry =>
{
    if (entry.Level >= LogLevel.Error) mistakes.Add(entry.Exception?.ToString() ?? entry.Text);
};
Stage.Open();

if (args is ["--check"])
{
    foreach (string name in Template.AllNames) mistakes.AddRange(Template.Find(name)!.Check());
}
else if (args is [var name, var file, .. var options] && options.Length % 2 == 0)
{
    if ((File.Exists(name) ? Template.FromFile(Path.GetFullPath(name)) : Template.Find(name)) is { } template) Draw(template, file, options);
    else mistakes.Add($"There is no template \"{name}\".");
}
else
{
    mistakes.Add(Usage);
}
foreach (string mistake in mistakes.Distinct()) Console.Error.WriteLine(mistake);
return mistakes.Count == 0 ? 0 : 1;

void Draw(Template template, string file, string[] options)
{
    mistakes.AddRange(template.Check());
    var root = template.MakeOffStage();
    // Done while the tree is still off the stage and before it is made active, so that the removed
    // components get no frame.
    foreach (var component in root.AllBelow<Component>().Where(component => !IsLook(component))) component.Remove();
    root.Active = true;
    float seconds = 0.6f, scroll = 0;
    foreach (string[] option in options.Chunk(2))
    {
        // The limit of two keeps later separators in the value: "--text Title=a=b" gives "Title"
        // and "a=b", and "--size 540x960" gives "540" and "960". A pair that fits no case adds the
        // usage to the mistakes, yet the picture is still drawn.
        switch (option[0], option[1].Split(option[0] == "--size" ? 'x' : '=', 2))
        {
            case ("--size", [var wide, var high]): Screen.Resize(int.Parse(wide), int.Parse(high)); break;
            case ("--run", [var time]): seconds = float.Parse(time); break;
            case ("--scroll", [var units]): scroll = float.Parse(units); break;
            case ("--text", [var node, var text]): Named(root, node)?.Below<Label>()?.Text = text; break;
            case ("--show" or "--hide", [var node]): Named(root, node)?.Active = option[0] == "--show"; break;
            default: mistakes.Add(Usage); break;
        }
    }
    // The lowest order in the background layer puts the ground behind whatever the template draws
    // there.
    var ground = new Node("Ground") { Order = new(DrawLayer.BG, int.MinValue) }.Add<Backdrop>();
    (ground.Art, ground.Hazy) = (Art.Named("worlds/harbour"), true);
    root.MoveTo(null);
    root.Get<Animator>()?.Play("show");
    // Gives the "show" animation time to play; the default of 0.6 seconds is about 36 frames.
    for (float time = 0; time < seconds; time += 1 / 60f)
    {
        Stage.Frame(1 / 60f);
        Work.Finish();
    }
    if (scroll != 0) root.Below<ScrollView>()?.ScrollTo(scroll, 0);
    Painter.Shot(file);
}

// Reports a missing node and returns null, on which the options above change nothing.
Node? Named(Node root, string name)
{
    if (root.Search(name) is null) mistakes.Add($"There is no node \"{name}\".");
    return root.Search(name);
}

// Keeps components from the engine's assembly, and of the others only recycling lists and visuals
// that are not buttons.
static bool IsLook(Component component) =>
    component.GetType().Assembly == typeof(Component).Assembly || component is (Visual and not Button) or RecyclingList;
