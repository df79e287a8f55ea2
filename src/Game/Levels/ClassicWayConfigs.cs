namespace Tovel.Game;

/// <summary>Whether the main line is played as crosswords.</summary>
public sealed class ClassicCrossWayConfig() : WebABConfig<ClassicCrossWayConfigData>(ServerCode.ClassicCrossWay);

/// <summary>Whether the main line is played on the newer board.</summary>
public sealed class ClassicUpgradeWayConfig() : WebABConfig<ClassicUpgradeWayConfigData>(ServerCode.ClassicUpgradeWay);

/// <summary>A second test of the main line's board.</summary>
public sealed class ClassicGameModelWayConfig() : WebABConfig<ClassicUpgradeWayConfigData>(ServerCode.ClassicGameModelWay);

/// <summary>The test group of the crossword line's words.</summary>
public sealed class ClassicCrossWordConfig() : WebABConfig<ClassicCrossWordConfigData>(ServerCode.ClassicCrossWord);

/// <summary>The test group of the main line's words.</summary>
public sealed class ClassicUpgradeWordConfig() : WebABConfig<ClassicUpgradeWordConfigData>(ServerCode.ClassicUpgradeWord);

/// <summary>The switch of the crossword line.</summary>
public sealed class ClassicCrossWayConfigData
{
    public int useClassicCross;
}

/// <summary>The switch of the newer board.</summary>
public sealed class ClassicUpgradeWayConfigData
{
    public int useClassicUpgrade;
}

/// <summary>Empty: only the group counts.</summary>
public sealed class ClassicCrossWordConfigData;

/// <summary>Empty: only the group counts.</summary>
public sealed class ClassicUpgradeWordConfigData;
