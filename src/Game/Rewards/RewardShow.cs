namespace Tovel.Game;

/// <summary>A tune for which the music keeps quiet.</summary>
public static class Fanfare
{
    public static void Play(string? sound, float quietSeconds)
    {
        AppEngine.SSoundManager.BgmRest(quietSeconds);
        if (sound != null)
            PlaySound(sound);
    }
}

/// <summary>Small steps that all windows of rewards take.</summary>
public static class RewardShow
{
    /// <summary>Makes a button unseen and out of reach, until it is offered.</summary>
    public static void Withhold(this Node button)
    {
        button.KillTweens();
        button.Alpha = 0;
        button.Interactive = button.TakesTouches = false;
    }

    /// <summary>Fades a button in; it can be pressed when it is whole.</summary>
    public static void Offer(this Node button, float seconds = 0.5f) =>
        button.TweenAlpha(1, seconds).Then(() => button.Interactive = button.TakesTouches = true);

    /// <summary>An item without an icon leaves the picture as it is.</summary>
    public static void ShowItem(this Picture picture, InventoryInfo item) => Show(picture, item).Forget();

    /// <summary>Adds to the entry of the same kind and sub-id, or makes one at the end.</summary>
    public static void Merge(this List<InventoryInfo> items, InventoryInfo added)
    {
        if (items.Find(item => item.type == added.type && item.subId == added.subId) is { } same)
            same.count += added.count;
        else
            items.Add(added);
    }

    private static async Task Show(Picture picture, InventoryInfo item)
    {
        if (await InventoryData.GetInventoryIcon(item.type, item.subId, item.count) is { } icon && !picture.Gone)
            picture.Art = icon;
    }
}
