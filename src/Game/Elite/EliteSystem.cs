namespace Tovel.Game;

/// <summary>Keeps its feature's place in the order of start; the feature is closed.</summary>
public sealed class EliteSystem : ISystem
{
    public Action<bool>? RewardGiftStateAction { get; set; }

    public bool PopupSelectLvDialog { get; set; }

    public int currentWordID { get; set; } = 1;

    public int currentLevelID { get; set; } = 11;

    public int GetUnLockLevel() => Const.UnlockLevel_elite;

    public bool EliteUnlock() => Player.ClassicLevel.Value >= GetUnLockLevel();

    public bool ConfigOK() => false;

    public bool CanShowNew() => false;

    public EliteWorld_Data? GetCanNewSubWorld() => null;

    public int GetTotalSubworld() => 0;

    public void CheckRedPoint() => RewardGiftStateAction?.Invoke(false);
}
