using static Tovel.Game.BoardShortcuts;

namespace Tovel.Game;

/// <summary>The hints of a crossword: the four of every board, and the check of all letters, which a level may give away.</summary>
public class ClassicCrossSkillManager : BaseSkillManager
{
    private const int CheckPrice = 100;

    /// <summary>The chance in percent of a free check, up to a level of the main line.</summary>
    private static readonly (int UpTo, int Chance)[] FreeChecks = [(2, 100), (8, 80), (20, 60), (50, 50), (100, 30), (200, 20), (int.MaxValue, 10)];

    public SeeWrongHint seeWrongHint = null!;

    public override BaseHint[] Hints => [.. base.Hints, seeWrongHint];

    public bool SeeWrong
    {
        get => ProgressData is { SeeWrong: true };
        set
        {
            ProgressData?.SeeWrong = value;
            if (value)
                (CellManager as ClassicCrossCellManager)?.SeeWrongCells();
        }
    }

    public bool SeeWrongUsed
    {
        get => ProgressData is { SeeWrongUsed: true };
        set => ProgressData?.SeeWrongUsed = value;
    }

    private BaseGameProgressData? ProgressData => GameManager.BaseProgressData;

    public override void Init()
    {
        base.Init();
        seeWrongHint.Init(this, new PropertyAB_Data { ID = seeWrongHint.GetReportName(), Coast = CheckPrice, StartLevel = 0 });
        if (ProgressData is not { SeeWrongUsed: false } progress)
            return;
        if (progress.SeeWrongFree < 0)
        {
            progress.SeeWrongFree = SeeWrongCanFree() ? 1 : 0;
            GameManager.SaveLocal();
        }
        seeWrongHint.FreeCount = progress.SeeWrongFree;
    }

    public bool SeeWrongCanFree() => Chance.Next(100) < Array.Find(FreeChecks, band => Player.ClassicLevel.Value <= band.UpTo).Chance;
}
