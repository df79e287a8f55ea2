namespace Tovel.Game;

/// <summary>How the next spin of the prize wheel is paid for.</summary>
public enum SectionType
{
    none,
    free,
    ad_free,
    pay,
    limit,
}
