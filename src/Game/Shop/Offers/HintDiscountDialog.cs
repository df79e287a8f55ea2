using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>Offers a hint at a lower price. The offer begins when the player closes it; opened again with the argument false, it only tells the time left.</summary>
public sealed class HintDiscountDialog : UIWindowBase
{
    public const string Template = "HintDiscountDialog.prefab";

    private static readonly string[] names = ["Reveals", "Erases", "Letter Storms", "Solves"];

    public Label desText = null!, discountText = null!, timeText = null!;
    public Picture hintImg = null!;

    /// <summary>From the first hint on.</summary>
    public Art[] hintIcons = [];
    public bool discountStart = true;

    private static HintDiscountSystem Offer => AppEngine.GetSystem<HintDiscountSystem>();

    public override void OnOpen()
    {
        base.OnOpen();
        int hint = Math.Clamp(Offer.Hint, 1, names.Length) - 1;
        hintImg.Art = hintIcons[hint];
        desText.Text = names[hint] + " are ";
        discountText.Text = $"{100 - Offer.HintDiscount}%";
        ShowTime(Offer.DurationSec);
        discountStart = Arg(0, discountStart);
        if (!discountStart)
            Offer.OnTimeUpdate += ShowTime;
    }

    public override void Close()
    {
        if (ResponseClick && discountStart)
            Offer.StartHintDiscount();
        base.Close();
    }

    protected override void WhenDestroyed() => Offer.OnTimeUpdate -= ShowTime;

    private void ShowTime(int seconds) => timeText.Text = new CountDownTime(seconds).ToString();
}
