/*
 * Holds the controls common to the settings windows and keeps them in step with the stored
 * settings. Opening decides which buttons are visible, while each enabling binds the toggles
 * afresh through InitToggleButton, which derived windows can extend.
 */
namespace Tovel.Game;

/// <summary>What the settings at home and in a level share: the switches, the shop and the mail to support.</summary>
public abstract class BaseSettingPanel : UIWindowBase
{
    protected const string Shop = "ShopDialog.prefab";

    public CommonToggleButton Sound = null!, Music = null!, SkipFilled = null!, EraWrongWord = null!;
    public Node shopButton = null!, Btn_Email = null!;

    protected static bool IsDeveloper => !PlatformUtil.GetAppIsRelease(false);

    protected static bool HasFreeLetters => DataManager.PlayerData.KeepNewFlyRule.Value;

    public override void OnOpen()
    {
        base.OnOpen();
        // The shop button is hidden while UIManager reports the shop window as one for later.
        shopButton.Active = !UIManager.IsLater(Shop);
        // Without a real support address the mail button has nothing to offer, so it is hidden.
        Btn_Email.Active = AppSettings.IsReal(AppSettings.SupportMail);
    }

    public virtual void InitToggleButton()
    {
        Sound.SetBoolData(Settings.Sound);
        Music.SetBoolData(Settings.Music);
        SkipFilled.SetBoolData(Settings.SkipFilledSquares);
        EraWrongWord.SetBoolData(Settings.EraseWrongWord);
    }

    public void CloseSetting() => Close();

    public void ClickTestAdBtn() { }

    public void OnMusicClick() { }

    protected override void WhenEnabled() => InitToggleButton();

    protected void WriteToSupport()
    {
        XUtils.SendEmail("", Const.APP_EMAIL);
        Close();
    }
}
