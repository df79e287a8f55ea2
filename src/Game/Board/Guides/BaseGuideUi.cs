namespace Tovel.Game;

/// <summary>A guide that is a plain window: it lifts nothing.</summary>
public class BaseGuideUi : UIWindowBase;
