namespace Tovel.Game;

/// <summary>The player's holdings before and after a grant or spending, and what else its row tells.</summary>
public sealed class GetRewardData
{
    public Holdings Before, After;
    public List<int>? beforeTileSkinList, afterTileSkinList;

    public int get_Logicpuzzle_lives, get_Logicpuzzle_bulb, get_bee_coin;
    public string get_bb_id = "", get_title_id = "";
    public string? get_source, buyitem_id, get_pic, get_frame;
    public float money_cost;

    /// <summary>The tile skin that was won, or 0.</summary>
    public int GetTileSkin() => afterTileSkinList?.Count > beforeTileSkinList?.Count ? afterTileSkinList[^1] : 0;
}
