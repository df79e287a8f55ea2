/*
 * Holds the parent nodes for the layers of windows. UILayerManager finds the set by m_key and asks
 * ParentOf where a window belongs.
 */
namespace Tovel.Game;

/// <summary>One set of layer parents, which windows choose by their camera key.</summary>
public sealed class UICameraData : Component
{
    public string m_key = "";
    public Node m_GameUILayerParent = null!, m_FixedLayerParent = null!, m_NormalLayerParent = null!, m_TopbarLayerParent = null!;
    public Node m_PopUpLayerParent = null!, m_GuideLayerParent = null!, m_HighestLayerParent = null!;

    public Node m_root => Node;

    /// <summary>
    /// A layer without a case of its own goes to m_HighestLayerParent.
    /// </summary>
    public Node ParentOf(UIType layer) => layer switch
    {
        UIType.GameUI => m_GameUILayerParent,
        UIType.Fixed => m_FixedLayerParent,
        UIType.Normal => m_NormalLayerParent,
        UIType.TopBar => m_TopbarLayerParent,
        UIType.PopUp => m_PopUpLayerParent,
        UIType.Guide => m_GuideLayerParent,
        _ => m_HighestLayerParent,
    };
}
