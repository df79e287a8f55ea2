namespace Tovel.Game;

/// <summary>A place in the order of start; the test groups themselves are kept by the systems that they concern.</summary>
public sealed class TestABSystem : ISystem;
