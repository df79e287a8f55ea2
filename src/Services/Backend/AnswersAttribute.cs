namespace Tovel.Services;

/// <summary>
/// Marks a static method <c>(Call) → data</c> as the local backend's answer to one message. What it returns goes out as
/// <c>data</c> with code 200; a <see cref="WebAnswer"/> goes out as it is; a <see cref="Refusal"/> sets another code.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class AnswersAttribute : Attribute
{
    /// <summary>A message of the game server, or of the cloud function at <paramref name="path"/>.</summary>
    public AnswersAttribute(ServerCode message, string path = "/api") => (Message, Path) = ((int)message, path);

    /// <summary>Whatever is posted to the cloud function at <paramref name="path"/>.</summary>
    public AnswersAttribute(string path) => Path = path;

    public int? Message { get; }

    public string Path { get; }

    /// <summary>The name under which <see cref="Outside"/> says how it behaves.</summary>
    public string Service { get; set; } = LocalBackend.Service;
}

/// <summary>Ends an answer with a code other than 200.</summary>
public sealed class Refusal(int code) : Exception($"Refused with code {code}")
{
    public const int BadMessage = 400, NoLogin = 401, Unknown = 404, Broken = 500;

    public int Code => code;
}
