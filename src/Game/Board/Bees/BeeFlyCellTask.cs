namespace Tovel.Game;

/// <summary>One step of a bee: a coin on its way to the next square, or the letter where there is no next.</summary>
public sealed class BeeFlyCellTask(BaseCell cell, BaseCell? nextCell)
{
    public void Run()
    {
        if (nextCell == null)
        {
            cell.After(0.7f, Reveal);
        }
        else if (cell.State != CellState.filled)
        {
            PlaySound("beeCoin.wav");
            cell.SetBeeCoin(true);
        }
    }

    private void Reveal()
    {
        cell.SetFilled(true);
        cell.PlayCorrectAni(null);
        cell.CheckAnswer();
        PlaySound("beeHint.wav");
    }
}
