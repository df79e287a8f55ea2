namespace Tovel.Game;

/// <summary>Moves a coin counter when coins arrive.</summary>
public sealed class AdsOnSaleIconCtrl : Component
{
    public void TriggerRubyAni(RubyAniType type)
    {
        string? clip = type switch
        {
            RubyAniType.SingleCoin => "Shake",
            RubyAniType.MoreCoin => "Coinmore",
            RubyAniType.PromoUp => "Shadow",
            _ => null,
        };
        if (clip != null)
            Node.Find("AniPack")?.Get<Animator>()?.Play(clip);
    }
}
