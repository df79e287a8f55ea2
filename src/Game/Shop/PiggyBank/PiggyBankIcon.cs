namespace Tovel.Game;

/// <summary>The piggy bank's place on the win window; the feature is closed.</summary>
public sealed class PiggyBankIcon : Component
{
    public IEnumerator AddCoinsAnimation(int addCount)
    {
        yield break;
    }
}
