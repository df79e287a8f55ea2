namespace Tovel.Game;

/// <summary>What the pet says.</summary>
public sealed class PetTipsList : BaseSheet<PetTipsList_Data>
{
    public string GetRandomTip(int type)
    {
        var lines = dataList.FindAll(row => row.Type == type);
        return lines.Count == 0 ? "" : lines[Dice.Next(lines.Count)].Response;
    }
}

/// <summary>A line of kind 1, 2 or 3; in kind 3, {0} stands for what the pet gives away.</summary>
public sealed class PetTipsList_Data : BaseExcelData
{
    public string Response = "";
    public int Type;
}
