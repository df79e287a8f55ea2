namespace Scripts_Game.Managers;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
public sealed class TurntableSystem : ISystem
{
    public bool canPopup { get; set; } = true;

    public SectionType sectionType => SectionType.none;

    public bool IsEnable() => false;
}
