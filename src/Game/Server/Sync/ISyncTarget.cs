namespace Tovel.Game;

/// <summary>The owner of a record. Fields ask it at each access, because a server copy replaces the record object.</summary>
public abstract class ISyncTarget
{
    public abstract object Target();
}
