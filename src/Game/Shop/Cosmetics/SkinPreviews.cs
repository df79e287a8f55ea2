using Scripts_Game.Managers;
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>Shows a skin before it is bought. Its arguments are the picture and the name.</summary>
public sealed class SkinShopPreviewDialog : UIWindowBase
{
    public Picture img = null!;
    public Label themeTxt = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        Preview(PictureOf(Arg<string>(0)), Arg(1, themeTxt.Text)!);
    }

    public void Preview(Art? picture, string text)
    {
        (img.Art, themeTxt.Text) = (picture, text);
        Node.Active = true;
    }
}

/// <summary>Shows the skin that an event gives. Its argument is the skin's id.</summary>
public sealed class SkinPreviewDialog : UIWindowBase
{
    public Picture? img;
    public Label themeTxt = null!;

    public override void OnOpen()
    {
        base.OnOpen();
        var skin = AppEngine.GetSystem<GameSkinSystem>().GetSkin(Arg<string>(0));
        themeTxt.Text = skin.DisplayName;
        img?.Art = PictureOf(skin.PreviewImg);
    }
}

/// <summary>Shows a new look, which can be worn at once. Of its argument, a <see cref="SkinShopConfigDetailData"/>, it reads type and sub-id.</summary>
public sealed class SkinShopBuySuccessDialog : UIWindowBase
{
    public Picture image = null!;

    public SkinShopConfigDetailData data { get; private set; } = new();

    private static GameSkinSystem Skins => AppEngine.GetSystem<GameSkinSystem>();

    private static HeadSystem Heads => AppEngine.GetSystem<HeadSystem>();

    public override void OnOpen()
    {
        base.OnOpen();
        data = Arg<SkinShopConfigDetailData>(0) ?? data;
        image.Art = PictureOf((InventoryType)data.type switch
        {
            InventoryType.HeadPortrait => Heads.GetHead(data.subId)?.Resource,
            InventoryType.HeadFrame => Heads.GetHeadFrame(data.subId)?.Resource,
            InventoryType.Skin => Skins.GetSkin(data.subId).IconImg,
            _ => null,
        });
        PlaySound("GiftDialog.wav");
    }

    /// <summary>Wears it.</summary>
    public void Equip()
    {
        if (!ResponseClick)
            return;
        switch ((InventoryType)data.type)
        {
            case InventoryType.HeadPortrait:
                Heads.ApplyHead(data.subId);
                break;
            case InventoryType.HeadFrame:
                Heads.ApplyHeadFrame(data.subId);
                break;
            case InventoryType.Skin:
                Skins.ApplySkin(data.subId);
                break;
        }
        Close();
    }
}
