using Scripts_Game.Views;

namespace Tovel.Game;

/// <summary>One of the two screens of the main scene.</summary>
public abstract class BaseRoot : Component
{
    /// <summary>Darkens the screen behind a guide.</summary>
    public PartTransparentMask _imageMask = null!;

    public abstract GameUI _UiType { get; }

    public virtual void Init()
    {
    }

    public virtual void Show(Action<bool>? callback) => callback?.Invoke(true);

    public virtual void Hidden()
    {
    }

    public virtual bool IsVisible() => true;

    protected override void WhenDestroyed() => Hidden();
}
