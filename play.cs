// `dotnet play.cs [options]` starts the game, and builds it first if a source is newer than the last good build.
#:property PublishAot=false
#:property AssemblyName=Tovel.Play

using System.Diagnostics;

string home = (string)AppContext.GetData("EntryPointFileDirectoryPath")!;
string program = Path.Combine(home, "artifacts", "bin", "Desktop", "release", "Tovel.dll");
string stamp = Path.Combine(home, "artifacts", "played.stamp");

// A folder counts too: its time changes when a file in it is deleted.
var sources = new[] { "src", "tools", "assets" }
    .SelectMany(folder => new DirectoryInfo(Path.Combine(home, folder)).EnumerateFileSystemInfos("*", SearchOption.AllDirectories))
    .Concat(new DirectoryInfo(home).EnumerateFiles("Directory.*"));
var built = File.GetLastWriteTimeUtc(stamp);
if (!File.Exists(program) || sources.Any(source => source.LastWriteTimeUtc > built))
{
    Console.WriteLine("Building Tovel …");
    var began = DateTime.UtcNow;
    if (Dotnet("build", Path.Combine(home, "src", "Desktop"), "-c", "Release", "-v", "quiet", "-nologo") != 0) return 1;
    File.WriteAllText(stamp, "");
    File.SetLastWriteTimeUtc(stamp, began);
}
return Dotnet([program, .. args]);

static int Dotnet(params string[] arguments)
{
    using var process = Process.Start(Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet", arguments);
    process.WaitForExit();
    return process.ExitCode;
}
