namespace Tovel.Game;

/// <summary>One flight from a ball to a square of the same letter.</summary>
public sealed class TriggerBallFlyTask(BaseCell fromCell, BaseCell toCell, Template? flyPrefab, float effectScale)
{
    public void Run()
    {
        PlaySound("ballDown.wav");
        toCell.After(1, toCell.OnTriggerBall);
        if (flyPrefab?.Make(fromCell.Node.Parent!.Parent) is not { } ball)
            return;
        ball.LayoutPosition = fromCell.Node.LayoutPosition;
        ball.SetScale(effectScale);
        ball.TweenWorld(toCell.Node.WorldPosition, 1).Then(ball.Destroy);
    }
}
