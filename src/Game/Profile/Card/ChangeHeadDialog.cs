using Scripts_Game.Managers;
using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>Offers pictures to choose from. Its argument hears the place of each choice; who opens it fills it.</summary>
public sealed class ChangeHeadDialog : UIWindowBase
{
    public Template ItemPrefab = null!;

    /// <summary>Keeps one entry selected, and holds them all.</summary>
    public Node toggleGroup = null!;

    private Action<int>? selectCallBack;

    public int curSelHeadIndex { get; private set; } = -1;

    public override void OnOpen()
    {
        selectCallBack = Arg<Action<int>>(0);
        base.OnOpen();
    }

    public void Offer(List<HeadConfig_Data> heads)
    {
        for (int i = 0; i < heads.Count; i++)
        {
            var item = ItemPrefab.Make<HeadItem>(toggleGroup);
            item.InitLocalHeadImage(i, PictureOf(heads[i].Resource), toggleGroup, OnHeadChanged);
            item.toggle.SetQuietly(heads[i].ID == Player.CurHeadID.Value);
        }
    }

    public void OnHeadChanged(int headIndex)
    {
        curSelHeadIndex = headIndex;
        selectCallBack?.Invoke(headIndex);
    }
}
