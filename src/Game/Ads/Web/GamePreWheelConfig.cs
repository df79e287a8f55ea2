namespace Tovel.Game;

/// <summary>The wheel offered before a level, by player layer.</summary>
public sealed class GamePreWheelConfig() : WebABConfig<GamePreWheelConfigData>(ServerCode.GamePreWheelNew)
{
    public override string KeepOldGroup() => Store.GetText(GroupKeyOf(ServerCode.GamePreWheel));

    public override void OnLoadComplete()
    {
        if (data == null)
            MakeDefaultData();
    }
}

/// <summary>The layers of the wheel; a player without one gets an empty row.</summary>
public sealed class GamePreWheelConfigData : WebConfigLayerData<GamePreWheelConfigLayerData>
{
    public string versionName = "";

    public override GamePreWheelConfigLayerData GetLayerData() => _curLayerData = base.GetLayerData() ?? _curLayerData ?? new();
}

/// <summary>One layer's wheel on each kind of board.</summary>
public sealed class GamePreWheelConfigLayerData : BaseConfigLayerData
{
    public int wheelStartLevel;
    public int classicSwitch;
    public int eliteSwitch;
    public int dailySwitch;
    public int balance;
    public string wheelWeight = "";
    public string classicItemsCount = "";
    public string classicItemsWeight = "";
    public string eliteItemsCount = "";
    public string eliteItemsWeight = "";
    public string dailyItemsCount = "";
    public string dailyItemsWeight = "";
}
