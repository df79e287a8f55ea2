using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>The badge of a title, wherever one is shown: its picture, its name on a plate in the hue of its rarity, and its effect.</summary>
public sealed class TitleItem : Component
{
    private const int FirstTraveler = 100001, LastTraveler = 100080;

    /// <summary>From this rarity on, an effect takes the picture's place.</summary>
    private const int Dazzling = 4;

    private static readonly Colour LockedTint = Colour.Parse("#595959");

    /// <summary>Its parent is the picture's frame.</summary>
    public Picture titleImg = null!;
    public Label? lv, nameText;

    /// <summary>What takes the hue of the rarity.</summary>
    public Panel? plate, ring;
    public Node? displayBox, effectRoot;

    /// <summary>The plate's hue for each rarity, from 1.</summary>
    public string[] hues = ["bronze", "silver", "sun", "grape"];

    public int id { get; private set; }

    /// <summary>The row of the last title shown that has one.</summary>
    public Title_Data? data { get; private set; }

    public bool isLock { get; private set; }

    private static bool EffectsAllowed => DevicePerformanceUtil.GetDevicePerformanceLevel() != DevicePerformanceLevel.Low;

    private Node Frame => titleImg.Node.Parent!;

    private bool EffectReplacesPicture => data?.scarcity >= Dazzling && effectRoot?.Children.Any(effect => !effect.Gone) == true;

    /// <summary>Title 0 hides the badge, and a negative one leaves it alone. A negative level is the player's own.</summary>
    public void Show(int itemId, int level)
    {
        if (itemId < 0 || !DataManager.ProcessData.showTittleEffect)
            return;
        DisableSelf(true);
        id = itemId;
        Refresh(level);
        ShowPicture();
        ShowEffect().Forget();
    }

    /// <summary>The level line, which only the World Traveler titles have.</summary>
    public void Refresh(int level)
    {
        lv?.Node.Active = id is >= FirstTraveler and <= LastTraveler;
        lv?.Text = $"World Traveler\nLv.{(level < 0 ? Player.ClassicLevel.Value : level)}";
    }

    public void SetTitleState(bool islock, int titleID)
    {
        isLock = islock;
        titleImg.Tint = islock ? LockedTint : Colour.White;
        lv?.Colour = titleImg.Tint;
        if (titleID == id)
            return;
        id = titleID;
        ShowPicture();
    }

    public void ControlEffect(bool enable)
    {
        if (enable)
            OpenEffect();
        else
            CloseEffect();
    }

    public void OpenEffect()
    {
        if (!EffectsAllowed)
            return;
        Frame.Active = !EffectReplacesPicture;
        effectRoot?.Active = true;
    }

    public void CloseEffect()
    {
        if (!EffectsAllowed)
            return;
        if (EffectReplacesPicture)
            titleImg.Tint = Colour.White;
        Frame.Active = true;
        effectRoot?.Active = false;
    }

    public void DisableSelf(bool show) => (displayBox ?? Node).Active = show;

    protected override void WhenCreated() => EventDispatcher.AddEventListener<bool>(GlobalEvents.TittleEffect, ControlEffect);

    protected override void WhenDestroyed() => EventDispatcher.RemoveEventListener<bool>(GlobalEvents.TittleEffect, ControlEffect);

    private void ShowPicture()
    {
        if (id < 1)
        {
            DisableSelf(false);
        }
        else if (TitleData.GetReceiveData(id) is { } row)
        {
            data = row;
            titleImg.Art = PictureOf(row.resources);
            nameText?.Text = row.Name;
            string hue = hues[Math.Clamp(row.scarcity, 1, hues.Length) - 1];
            plate?.Hue = hue;
            ring?.Hue = hue;
        }
        else
        {
            // The badge may have shown another player's title before.
            DisableSelf(false);
            Log.Error($"Can not find title {id} data");
        }
    }

    private async Task ShowEffect()
    {
        if (data is not { } shown || effectRoot == null)
            return;
        effectRoot.DestroyChildren();
        Frame.Active = true;
        if (!EffectsAllowed || shown.effect == "")
            return;
        if (await ResourceManager.LoadAsync<Template>($"{shown.effect}.prefab") is not { } effect || Gone || data != shown)
            return;
        effectRoot.DestroyChildren();
        effect.Make(effectRoot);
        Frame.Active = !EffectReplacesPicture || !effectRoot.Active;
    }
}
