/*
 * Notes when the app loses focus, measures the gap when focus returns, and tells the rest of the
 * game through CommandBinder.
 */
namespace Tovel.Game;

/// <summary>Treats a return after more than two hours as a new start.</summary>
public sealed class AppResetDataManager : Component
{
    private static readonly TimeSpan LongAbsence = TimeSpan.FromHours(2);

    private DateTime playergoHomeDateTime;

    protected override void WhenCreated() => playergoHomeDateTime = Clock.UtcNow;

    protected override void WhenAppFocused(bool focused)
    {
        if (!focused)
        {
            playergoHomeDateTime = Clock.UtcNow;
            return;
        }
        // Exactly two hours is still a short absence. If focus comes before any loss, the gap runs
        // from the creation of this component.
        if (Clock.UtcNow - playergoHomeDateTime > LongAbsence)
            CommandBinder.DispatchBinding(GameEvent.AppRestart);
        CommandBinder.DispatchBinding(GameEvent.LocalNotification);
    }
}
