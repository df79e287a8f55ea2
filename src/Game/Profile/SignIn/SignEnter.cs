namespace Tovel.Game;

/// <summary>An entrance to the older sign-in.</summary>
public sealed class SignEnter : BaseEntranceBtn
{
    public void OnClick() => UIManager.OpenUIAsync("SignPanel.prefab");
}
