namespace Framework;

/// <summary>Starts the services that live beside the game's systems: those of the trivia challenge, which is closed.</summary>
public static class SystemMgr
{
    public static void Init()
    {
    }
}
