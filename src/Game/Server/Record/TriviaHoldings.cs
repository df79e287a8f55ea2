/*
 * Puts a sync field in front of each member of a private Values object, which Target hands to the
 * fields when they ask for the record. The constructor creates all the fields first and then
 * initialises them in one pass; Reset walks the same list.
 */
namespace Tovel.Game;

/// <summary>Trivia's tokens, hints and cards: fields like those of the player's record, but kept on this device only.</summary>
public sealed class TriviaHoldings : ISyncTarget
{
    private const string Prefix = "LocalData.";

    /// <summary>
    /// Field initialisers run before the constructor body, so the record exists by the time a sync
    /// field asks for it.
    /// </summary>
    private readonly Values values = new();

    public TriviaHoldings()
    {
        Level = Count(nameof(Values.TriviaLevel));
        Token = Count(nameof(Values.TriviaToken));
        Hint1 = Count(nameof(Values.TriviaHint1));
        Hint2 = Count(nameof(Values.TriviaHint2));
        Hint3 = Count(nameof(Values.TriviaHint3));
        Cards = new(this, nameof(Values.TriviaCards), Prefix + nameof(Values.TriviaCards));
        foreach (var one in All)
            one.Init();
    }

    public IntSyncField Level { get; }
    public IntSyncField Token { get; }
    public IntSyncField Hint1 { get; }
    public IntSyncField Hint2 { get; }
    public IntSyncField Hint3 { get; }
    public ObjSyncField<TriviaCardData> Cards { get; }

    /// <summary>
    /// Built at each reading, so it must not be read before the constructor has assigned the
    /// properties. A field left out here would be neither initialised nor reset.
    /// </summary>
    private SyncBaseField[] All => [Level, Token, Hint1, Hint2, Hint3, Cards];

    public override object Target() => values;

    public void Reset()
    {
        foreach (var one in All)
            one.Reset(false);
    }

    private IntSyncField Count(string name) => new(this, name, Prefix + name, 0);

    public sealed class Values
    {
        public int TriviaLevel, TriviaToken, TriviaHint1, TriviaHint2, TriviaHint3;
        public TriviaCardData? TriviaCards;
    }
}
