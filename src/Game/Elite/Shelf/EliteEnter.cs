namespace Tovel.Game;

/// <summary>The entrance to the elite crosswords on the home tab.</summary>
public sealed class EliteEnter : BaseEntranceBtn
{
    public const string Window = "MagazineListDialog.prefab";

    public override void OnEnter()
    {
        ShowFor(Window, AppEngine.GetSystem<EliteSystem>().EliteUnlock());
        base.OnEnter();
    }

    public void OnClick() => UIManager.OpenUIAsync(Window);
}
