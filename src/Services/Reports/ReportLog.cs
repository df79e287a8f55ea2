using System.Text;

namespace Tovel.Services;

/// <summary>One event that the game reported to a service; its parameters are JSON, in the order given.</summary>
public sealed record Report(string Service, string Name, string Parameters)
{
    public override string ToString() => $"{Service} {Name} {Parameters}".TrimEnd();
}

/// <summary>The readable log of all that the game reports: reports.log beside the store, and the one before it as reports.old.log.</summary>
public static class ReportLog
{
    private const int LargestFile = 1 << 20;

    private static FileStream? file;
    private static bool broken;

    public static event Action<Report>? Written;

    public static string FilePath => Path.Combine(Store.Folder, "reports.log");

    /// <summary>The parameters may be anything that <see cref="Json"/> writes: a map, a record, a text.</summary>
    public static void Write(string service, string name, object? parameters = null)
    {
        var report = new Report(service, name, parameters is null ? "" : Json.Write(parameters));
        if (!broken) Append($"{Clock.UtcNow:yyyy-MM-dd HH:mm:ss} {report.ToString().ReplaceLineEndings(" ")}\n");
        Written?.Invoke(report);
    }

    /// <summary>For an SDK that keeps its events until it is online: it loses one only when told to refuse, and then it throws.</summary>
    public static void WriteUnlessRefused(string service, string name, object? parameters = null)
    {
        if (Outside.ConductOf(service).Refusal is not null) throw new InvalidOperationException($"The {service} service refuses.");
        Write(service, name, parameters);
    }

    private static void Append(string line)
    {
        try
        {
            file ??= PrivateFiles.Open(FilePath, FileMode.Append);
            file.Write(Encoding.UTF8.GetBytes(line));
            file.Flush();
            if (file.Position < LargestFile) return;
            file.Dispose();
            file = null;
            File.Move(FilePath, Path.ChangeExtension(FilePath, "old.log"), overwrite: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            broken = true;
            Log.Warning($"reports.log can't be written: {e.Message}");
        }
    }
}
