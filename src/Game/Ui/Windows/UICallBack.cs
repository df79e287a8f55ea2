namespace Tovel.Game;

/// <summary>Told when a window has finished arriving or leaving.</summary>
public delegate void UICallBack(UIWindowBase UI, object[] objs);

/// <summary>Told when a window has been made, or has closed.</summary>
public delegate void UISimpleCallBack(UIWindowBase UI);
