/*
 * SetLayer picks a UICameraData by key, moves the window under that set's parent for its layer,
 * and brings it in front of its siblings.
 */
namespace Tovel.Game;

/// <summary>Puts each window under the parent of its layer.</summary>
public sealed class UILayerManager : Component
{
    /// <summary>The first is the default.</summary>
    public List<UICameraData> UICameraList = [];

    public Node BlockUI = null!;

    public void SetLayer(UIWindowBase ui, string? cameraKey = null)
    {
        ui.Node.MoveTo(GetUICameraDataByKey(cameraKey ?? ui.cameraKey).ParentOf(ui.m_UIType));
        ui.Node.SetScale(1);
        ui.Node.Fill();
        ui.Node.ToFront();
    }

    /// <summary>
    /// No key means the first set; an unknown key throws instead of falling back to it.
    /// </summary>
    public UICameraData GetUICameraDataByKey(string? key) => string.IsNullOrEmpty(key)
        ? UICameraList.FirstOrDefault() ?? throw new InvalidOperationException("UICameraList is null ! " + key)
        : UICameraList.Find(camera => camera.m_key == key) ?? throw new ArgumentException("Dont Find UILayerData by " + key);
}
