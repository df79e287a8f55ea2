namespace Tovel.Game;

/// <summary>A text whose lines are aligned by tags in it, which every label understands.</summary>
public sealed class TextPro : Label;
