using static Tovel.Game.ProfileShortcuts;

namespace Tovel.Game;

/// <summary>One day of the sign-in week: taken, today's, or still to come.</summary>
public sealed class SevenDaysSignItem : Component
{
    private const int WithoutPet = 3, WithPet = 4;
    private const float TakenAlpha = 0.45f;

    /// <summary>The day, from 1.</summary>
    public int index;

    /// <summary>3 stands only for a gift without a pet, 4 only for one whose second item is a pet, any other for both.</summary>
    public int itemType;

    public Label? titleText, currentTitleText, completedTitleText;
    public Node? commonState, currentState, completedState;

    /// <summary>Each lies in a slot of its own, which is shown when the gift fills it.</summary>
    public Picture? rewardImg, reward2Img, reward3Img;
    public Label? rewardCountText, reward2CountText, reward3CountText;
    public Node? petContent;

    public bool IsToday { get; private set; }

    /// <summary><paramref name="todayIndex"/> counts from 0.</summary>
    public void Init(int todayIndex, string rewardId)
    {
        var gift = InventoryData.GetRewards(rewardId);
        var pet = gift is [_, { type: InventoryType.Pet } second, ..] ? second : null;
        Node.Active = itemType != (pet == null ? WithPet : WithoutPet);
        if (!Node.Active)
            return;

        foreach (var title in new[] { titleText, currentTitleText, completedTitleText })
            title?.Text = $"DAY {index}";
        bool taken = index <= todayIndex;
        IsToday = index == todayIndex + 1;
        completedState?.Active = taken;
        currentState?.Active = IsToday;
        commonState?.Active = !taken && !IsToday;
        Node.Get<Button>()?.Enabled = IsToday;

        Fill(rewardImg, rewardCountText, gift.ElementAtOrDefault(0), taken);
        Fill(reward2Img, reward2CountText, pet == null ? gift.ElementAtOrDefault(1) : null, taken);
        Fill(reward3Img, reward3CountText, gift.ElementAtOrDefault(2), taken);
        if (pet != null)
            ShowPet(pet.subId);
    }

    public void OnClick()
    {
        if (IsToday)
            Node.Above<SevenDaysSignDialog>()?.Claim("");
    }

    private static void Fill(Picture? picture, Label? count, InventoryInfo? item, bool taken)
    {
        count?.Text = item == null ? "" : $"+{item.count}";
        if (picture == null)
            return;
        picture.Node.Parent!.Active = item != null;
        picture.Node.Alpha = taken ? TakenAlpha : 1;
        picture.Art = item == null ? null : PictureOf(InventoryData.GetInventoryConfig(item.type, item.count)?.Sprite + ".png");
    }

    private void ShowPet(string? id)
    {
        if (petContent == null || PetOf(id) is not { } pet)
            return;
        petContent.DestroyChildren();
        petContent.Parent!.Active = true;
        ResourceManager.LoadAsync<Template>($"{pet.prefab}.prefab", figure =>
        {
            if (!Gone)
                figure?.Make(petContent);
        }).Forget();
    }
}
