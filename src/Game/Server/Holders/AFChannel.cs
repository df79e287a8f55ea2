namespace Tovel.Game;

/// <summary>The aim of the campaign that brought the player; it selects their offers.</summary>
public enum AFChannel
{
    Normal = 0,
    PCH = 1,
    RETENTION = 2,
    INSTALL = 3,
    VO = 4,
}
