using System.Diagnostics.CodeAnalysis;

namespace Tovel.Engine;

/// <summary>A node or a component: something that can be destroyed while others still hold it.</summary>
public interface ILiving
{
    bool Gone { get; }
}

/// <summary>Tells whether a node or component is still there.</summary>
public static class Living
{
    /// <summary>Neither null nor destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this ILiving? thing) => thing is { Gone: false };
}
