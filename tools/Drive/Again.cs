using System.Diagnostics;
using System.Reflection;
using System.Runtime.InteropServices;

namespace Tovel.Drive;

/// <summary>Starts a program of ours once more, on the runtime that is running now.</summary>
public static class Again
{
    public static ProcessStartInfo StartInfo(Assembly program, params IEnumerable<string> arguments)
    {
        string host = Path.GetFullPath(Path.Combine(RuntimeEnvironment.GetRuntimeDirectory(), "../../..", OperatingSystem.IsWindows() ? "dotnet.exe" : "dotnet"));
        return new ProcessStartInfo(host, [program.Location, .. arguments]);
    }
}
