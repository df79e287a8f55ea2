namespace Scripts_Game.Managers;

/// <summary>The shop of skins. It is closed, and only keeps its place in the order of start.</summary>
public sealed class SkinShopSystem : ISystem;
