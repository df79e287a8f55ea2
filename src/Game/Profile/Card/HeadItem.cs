namespace Tovel.Game;

/// <summary>One picture to choose.</summary>
public sealed class HeadItem : Component
{
    public Toggle toggle = null!;

    /// <summary>Leads to the social login, and the mark of the social account's picture.</summary>
    public Node fbAddBtn = null!, fbFlag = null!;

    /// <summary>Its parent is the frame that goes when there is no picture.</summary>
    public Picture headImage = null!;

    private int index;
    private Action<int>? callback;

    public void Init(Action<int>? listener, int index, Node toggleGroup)
    {
        (callback, this.index) = (listener, index);
        Node.MoveTo(toggleGroup);
        Node.SetScale(1);
        toggle.Group = toggleGroup.Path;
        toggle.Changed.Add(OnSelChanged);
    }

    public void InitLocalHeadImage(int index, Art? sprite, Node toggleGroup, Action<int>? listener)
    {
        fbAddBtn.Active = fbFlag.Active = false;
        Show(sprite);
        Init(listener, index, toggleGroup);
    }

    public void InitFBImage(int index, bool isFbLogin, byte[]? bytes, Node toggleGroup, Action<int>? listener)
    {
        fbAddBtn.Active = !isFbLogin;
        fbFlag.Active = isFbLogin;
        Show(Art.FromEncoded(bytes ?? []));
        Init(listener, index, toggleGroup);
    }

    public void OnSelChanged(bool selected)
    {
        if (selected)
            callback?.Invoke(index);
    }

    public void ClickFbLogin() => FaceBookSDK.ShowLoginPanel(null);

    private void Show(Art? picture)
    {
        headImage.Art = picture;
        headImage.Node.Parent!.Active = picture != null;
    }
}
