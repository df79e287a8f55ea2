namespace Tovel.Game;

/// <summary>One world on the map: its island, picture and name plate, and the stones that lead to it.</summary>
public class WorldMapItem : Component
{
    public Node lockedLook = null!;
    public Node unlockedLook = null!;

    // These three are filled for an unlocked world, and the next three for a locked one.
    public Label worldNameLock = null!;
    public Label worldIndexLock = null!;
    public Label LevelIndexLock = null!;
    public Label worldNameUnLock = null!;
    public Label worldIndexUnLock = null!;
    public Label LevelIndexUnLock = null!;

    public Picture LockImage = null!;
    public Picture UnlockImage = null!;
    public Picture bottom = null!;
    public Art walkedStones = null!;
    public Node isle = null!;
    public Node water = null!;

    /// <summary>What is met on the water, in turn; an empty entry leaves it calm.</summary>
    public Node?[] sights = [];

    public Animator looks = null!;
    public Panel ring = null!;
    public Figure pet = null!;
    public Slider progress = null!;
    public Label progressText = null!;

    private Picture? worldImage;

    public int[] levelRegion { get; private set; } = [];

    /// <summary>Answers whether the world is locked.</summary>
    public bool SetData(ClassicWorldEntity world, bool showBottom)
    {
        int level = AppEngine.SSystemManager.GetSystem<ClassicGameSystem>().currentLevel.Value;
        bool locked = world.startLevel > level;
        levelRegion = world.GetLevelRegion();
        lockedLook.Active = locked;
        unlockedLook.Active = !locked;
        worldImage = locked ? LockImage : UnlockImage;
        bottom.Enabled = showBottom;
        if (!locked) bottom.Art = walkedStones;

        (locked ? worldNameUnLock : worldNameLock).Text = world.Name;
        (locked ? worldIndexUnLock : worldIndexLock).Text = $"Episode {world.ID}";
        if (world.IsOpenEnded) ShowOpenRange(world.startLevel);
        else (locked ? LevelIndexUnLock : LevelIndexLock).Text = $"Levels {world.startLevel}-{world.endLevel}";

        if (world.ContainLevel(level)) ShowAsCurrent(world, level);
        TakeSide(world.ID);
        LoadImage(world.HomeSmall, locked);
        return locked;
    }

    public void LoadImage(string imageName, bool locked) => MapArt.LoadWorld(imageName, locked, art =>
    {
        if (art != null && worldImage.Exists()) worldImage.Art = art;
    });

    private void ShowOpenRange(int first)
    {
        LevelIndexLock.Text = LevelIndexUnLock.Text = $"Levels {first}- <size=50>∞</size>";
        // The large sign would push its line below the words beside it.
        LevelIndexLock.VAlign = LevelIndexUnLock.VAlign = VAlign.Top;
    }

    private void ShowAsCurrent(ClassicWorldEntity world, int level)
    {
        int won = level - world.startLevel;
        int levels = world.endLevel - world.startLevel + 1;
        looks.Play("current");
        looks.Finish();
        ring.Hue = "sun";
        pet.Art = MapArt.Pet;
        progress.Value = world.IsOpenEnded ? 1 : (float)won / levels;
        progressText.Text = world.IsOpenEnded ? "∞" : $"{won}/{levels}";
    }

    /// <summary>The journey zigzags: the template shows an island on the right, and every other one is mirrored.</summary>
    private void TakeSide(int number)
    {
        if (sights[number % sights.Length] is { } sight) sight.Active = true;
        if (number % 2 == 0) return;
        isle.Offset *= new Vector2(-1, 1);
        water.Scale = new(-1, 1);
    }
}
