namespace Tovel.Game;

/// <summary>What the pet is asked to say.</summary>
public enum PetTip
{
    /// <summary>Comfort after wrong answers.</summary>
    Type1 = 0,

    /// <summary>Encouragement after a near miss.</summary>
    Type2 = 1,

    /// <summary>A line that names a letter.</summary>
    Type3 = 2,

    /// <summary>A cheer, without a bubble.</summary>
    Type4 = 3,
}
