namespace Tovel.Game;

/// <summary>First names.</summary>
public sealed class NameConfig : BaseSheet<NameConfig_Data>
{
    /// <summary>Any name but the first.</summary>
    public string GetRandomName() => dataList[Dice.Next(1, dataList.Count)].Name;
}

/// <summary>One name.</summary>
public sealed class NameConfig_Data : BaseExcelData
{
    public string Name = "";
}
