namespace Tovel.Game;

/// <summary>Sets the letters of its node's label apart.</summary>
public sealed class TextSpacing : Component
{
    public float _textSpacing = 1;

    protected override void WhenEnabled() => Node.Get<Label>()?.Spacing += _textSpacing;

    protected override void WhenDisabled() => Node.Get<Label>()?.Spacing -= _textSpacing;
}
