/*
 * Clears the stored shop hint flag on a click, then opens the shop window; the base start hook
 * binds that click, so the override must call it.
 */
namespace Tovel.Game;

/// <summary>A button that opens the shop.</summary>
public sealed class ButtonOpenDialog : MyButton
{
    public Label? textText;

    protected override void WhenStarted()
    {
        base.WhenStarted();
        textText?.Text = LanguageManager.Get("ExtraWordsAlreadyHave");
    }

    public override void OnButtonClick()
    {
        Record.SetBool("shop_open_hint", false);
        UIManager.OpenUIAsync("ShopDialog.prefab");
    }
}
