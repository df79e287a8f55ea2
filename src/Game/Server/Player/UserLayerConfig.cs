namespace Tovel.Game;

/// <summary>The bounds of the brackets of level and wealth in the player's tag.</summary>
public sealed class UserLayerConfig
{
    public int level0, level1, level2, level3, level4, level5, level6, level7, level8, level9, level10;
    public int property0, property1, property2, property3, property4, property5, property6, property7, property8;

    /// <summary>Without a readable file all bounds are 0, which still gives everybody a tag.</summary>
    public static UserLayerConfig Load()
    {
        if (Json.TryRead(Catalog.Text("UserLayerConfig.asset"), out UserLayerConfig? config))
            return config;
        Log.Error("lists/user-layers.json is missing or can't be read.");
        return new();
    }

    public int LevelBracket(int level) =>
        Bracket(level, (int.MinValue, level1), (level2, level3), (level4, level5), (level6, level7), (level8, level9));

    public int WealthBracket(int wealth) =>
        Bracket(wealth, (int.MinValue, property1), (property2, property3), (property4, property5), (property6, property7));

    // Counted from 1; what fits none is in a bracket after the last.
    private static int Bracket(int value, params (int From, int To)[] brackets) =>
        1 + brackets.TakeWhile(bracket => value < bracket.From || value > bracket.To).Count();
}
