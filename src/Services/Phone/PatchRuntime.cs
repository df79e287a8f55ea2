namespace Tovel.Services;

/// <summary>Stands in for the patch runtime: it runs nothing, and only reports the load.</summary>
public sealed class PatchRuntime : IPatchRuntime
{
    public void Load(Stream patch, bool checkNew) => ReportLog.Write("patch", "load", new Dictionary<string, long> { ["bytes"] = patch.Length });
}
