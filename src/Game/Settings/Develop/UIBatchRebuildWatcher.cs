/*
 * Finds out which visuals below a node are redrawn most often. WhenEnabled lists the visuals with
 * their sizes and subscribes to Visual.Restyled, which reports changes of look, while
 * WhenSteppedLate finds layout changes by comparing sizes. Both count into a Stat for each visual,
 * with one set of numbers for the current frame and one since enabling. The frame's numbers are
 * cleared at the end of each late step, so printing has to come before that.
 */
using System.Numerics;
using System.Text;

namespace Tovel.Game;

/// <summary>Counts what is drawn anew below a node, and names those that cost most.</summary>
public sealed class UIBatchRebuildWatcher : Component
{
    private const string Tag = "[UIBatchRebuildWatcher]";

    /// <summary>Its own node where none is set.</summary>
    public Node? root;

    public bool logEachFrame;
    public int topN = 10;
    public Key dumpKey = Key.F9;

    private readonly Dictionary<Visual, Stat> _stats = [];

    /// <summary>What made a visual be drawn anew.</summary>
    public enum DirtyKind { Layout, Vertices, Material }

    private Node Root => root ?? Node;

    /// <summary>Writes all counts to a file, and answers its path.</summary>
    public string DumpCsv()
    {
        var text = new StringBuilder("Type,Path,Frame_Layout,Frame_Vertices,Frame_Material,Total_Layout,Total_Vertices,Total_Material\n");
        // The numbers follow the heading's order, frame before total: counts of 1, 0, 2 and 5, 3,
        // 4 give "1,0,2,5,3,4". Quotes keep a comma in a path from splitting the column.
        foreach (var stat in _stats.Values.OrderByDescending(stat => stat.Frame.Sum()).ThenByDescending(stat => stat.Total.Sum()))
            text.Append($"{stat.Type},\"{stat.Path}\",{string.Join(',', stat.Frame.Concat(stat.Total))}\n");
        string path = Path.Combine(Store.Folder, "UIWatcher", $"UIBatchRebuild_{Clock.Now:yyyyMMdd_HHmmss}.csv");
        SafeFile.Write(path, Encoding.UTF8.GetBytes(text.ToString()));
        Log.Info($"{Tag} CSV => {path}");
        return path;
    }

    public void PrintTopThisFrame(int n)
    {
        // Visuals without a change in this frame are left out, so a quiet frame logs nothing.
        var worst = _stats.Values.Where(stat => stat.Frame.Sum() > 0).OrderByDescending(stat => stat.Frame.Sum()).Take(n).ToList();
        if (worst.Count == 0)
            return;
        Log.Info($"{Tag} Frame offenders (Top {n}) under \"{Root.Path}\":" + string.Concat(worst.Select(stat =>
            $"\n - {stat.Type} | {stat.Path}  | L:{stat.Frame[0]}  V:{stat.Frame[1]}  M:{stat.Frame[2]}")));
    }

    protected override void WhenEnabled()
    {
        _stats.Clear();
        // Records the present sizes first, so that the first late step has something to compare
        // with and does not count old layouts as new.
        Root.AllBelow<Visual>().ForEach(visual => StatOf(visual));
        Log.Info($"{Tag} Hooked Graphics: {_stats.Count} under \"{Root.Path}\"");
        Visual.Restyled += OnRestyled;
        Input.ListenForKeys(this, press =>
        {
            if (press.Key == dumpKey)
                DumpCsv();
            // Answers true for the dump key alone, so that other keys are not claimed.
            return press.Key == dumpKey;
        });
    }

    /// <summary>
    /// The event is static and would otherwise go on calling this component.
    /// </summary>
    protected override void WhenDisabled() => Visual.Restyled -= OnRestyled;

    protected override void WhenSteppedLate()
    {
        // Gone is tested first, so the node of a removed visual is not touched. Several resizes
        // within a frame count as one, and one that ends at the old size is not seen.
        foreach (var (visual, stat) in _stats.Where(one => !one.Key.Gone && one.Key.Node.Size != one.Value.Size))
        {
            stat.Size = visual.Node.Size;
            stat.Count(DirtyKind.Layout);
        }
        if (logEachFrame)
            PrintTopThisFrame(topN);
        foreach (var stat in _stats.Values)
            Array.Clear(stat.Frame);
    }

    private void OnRestyled(Visual visual, bool onlyColour)
    {
        // The event reports visuals from anywhere, so those outside the root are dropped. One
        // added after enabling gets its entry here.
        if (visual.Node is { } node && node.IsWithin(Root))
            StatOf(visual).Count(onlyColour ? DirtyKind.Material : DirtyKind.Vertices);
    }

    /// <summary>
    /// The path is taken when a visual is first met and is not updated if it moves later.
    /// </summary>
    private Stat StatOf(Visual visual) =>
        _stats.TryGetValue(visual, out var known) ? known : _stats[visual] = new(visual.Node.Path, visual.GetType().Name) { Size = visual.Node.Size };

    private sealed record Stat(string Path, string Type)
    {
        // By kind.
        public int[] Frame { get; } = new int[3];
        public int[] Total { get; } = new int[3];
        public Vector2 Size { get; set; }

        public void Count(DirtyKind kind)
        {
            // The enum's value is the index: Layout 0, Vertices 1, Material 2. A further kind
            // needs longer arrays and new columns in the CSV.
            Frame[(int)kind]++;
            Total[(int)kind]++;
        }
    }
}
