namespace Zumbrile;

/// <summary>Sets the logic puzzles up once the player's record is there.</summary>
public sealed class LogicSystem : ISystem
{
    public override void InitSystem()
    {
        GameMgr.SetUp();
        base.InitSystem();
    }
}
