namespace Tovel.Game;

/// <summary>A column of entrances, each of which can ask it to refresh them all.</summary>
public abstract class BaseEntranceCtrl : BaseHomeUI
{
    private readonly List<BaseEntranceBtn> btnList = [];

    public override void Init(HomeRoot root)
    {
        childHomeUIs = [.. Node.Children.Select(child => child.Get<BaseHomeUI>())];
        base.Init(root);
        foreach (var child in childHomeUIs)
        {
            if (child is not BaseEntranceBtn button)
                continue;
            button.SetParentCtrl(this);
            UpdateBtnWeight(ref button);
            btnList.Add(button);
        }
    }

    public virtual void UpdateBtnWeight(ref BaseEntranceBtn btn)
    {
    }

    public virtual void UpdateChildren() => btnList.ForEach(button => button.Refresh());
}

/// <summary>The entrances of the home tab.</summary>
public sealed class HomeEntranceController : BaseEntranceCtrl;

/// <summary>The entrances of the menu.</summary>
public sealed class MenuEntranceController : BaseEntranceCtrl;
