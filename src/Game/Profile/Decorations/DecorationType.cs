namespace Tovel.Game;

/// <summary>The kinds of thing that a player can wear; the reports use these names.</summary>
public enum DecorationType
{
    skin,
    pet,
    head,
    frame,
    title,
}
