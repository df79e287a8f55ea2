/*
 * Holds one chest as plain data: amounts, a title and a percentage, with no logic of its own.
 * Until something fills it, a new row has zero in its numbers and an empty, not null, TitleName.
 */
namespace Tovel.Game;

/// <summary>The contents of a chest that products and events name by its id.</summary>
[ListFile("treasurechestconfig.json", WithEvents = true)]
public sealed class TreasureChestConfig
{
    public int ID;
    public int CoinCount;
    public int FingerCount;
    public int BulbCount;
    public int LightningCount;
    public int ProductHint4;
    public int BeeCount;
    public int RemoveAD;
    public int LifeCount;
    public int RetreatCount;
    public int MagnetCount;
    public int ShuffleCount;
    public int KeyCount;
    public int SeewrongCount;
    public int FortuneTicket;
    public int ProductType;
    public string TitleName = "";
    public int SubScript;
    public float PercentMore;
}
