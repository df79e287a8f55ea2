namespace Tovel.Game;

/// <summary>Runs a level in the older format on the plain board: a main level without kinds, whose rows may spell a word.</summary>
public sealed class ClassicGameManager : ClassicUpgradeGameManager
{
    public ClassicLevelEntity? Older { get; private set; }

    protected override string ProgressKey => "ClassicLevelProgress";

    protected override bool MayTell(BaseWord word) => word is not ClassicThemeWord && base.MayTell(word);

    protected override ClassicUpgradeLevel? FindLevel(int number)
    {
        Older = Levels.GetClassicLevel(number);
        return Older?.ToRows();
    }
}
