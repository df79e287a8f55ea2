/*
 * Letter case matters in these values: ShopTitleType is the only one written with capitals, so
 * pass the constant on instead of typing its text again.
 */
namespace Tovel.Game;

/// <summary>The places of sale, as the reports name them.</summary>
public static class PayType
{
    public const string NormalType = "normal";
    public const string ResidentType = "resident";
    public const string RemoveadsType = "removeads";
    public const string ShopgreenhandType = "shopgreenhand";
    public const string ShopLimitsaleType = "shoplimitsale";
    public const string ShopTitleType = "ShopTitleType";
    public const string DialogGreenhandType = "dialoggreenhand";
    public const string DialoglimitsaleType = "dialoglimitsale";
    public const string RestoreType = "restore";
}
