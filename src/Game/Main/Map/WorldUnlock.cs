namespace Tovel.Game;

/// <summary>Welcomes the player to a new world. Its arguments: the name, the picture's pattern, and what to call at the reveal.</summary>
public class WorldUnlock : UIWindowBase
{
    private const float AutoPlaySeconds = 3;

    public Backdrop WorldImageLock = null!;
    public Backdrop WorldImageUnLock = null!;
    public Label nameLocked = null!;
    public Label nameUnlocked = null!;
    public Label greeting = null!;
    public Label range = null!;
    public Figure pet = null!;
    public Particles confetti = null!;
    public Node curtains = null!;

    private string worldName = "";
    private string worldImageName = "";
    private ConstDelegate.RewardCallBack? callback;

    public override void OnOpen()
    {
        base.OnOpen();
        AppEngine.SSoundManager.BgmPause();
        PlaySound("unlockWorld.wav");
        worldName = Arg<string>(0) ?? "";
        worldImageName = Arg<string>(1) ?? "";
        callback = Arg<ConstDelegate.RewardCallBack>(2);
        nameLocked.Text = nameUnlocked.Text = worldName;
        pet.Art = MapArt.Pet;
        Greet().Forget();
        LoadImageLock();
        if (Const.AutoPlay) After(AutoPlaySeconds, ClickClaim);
    }

    public void LoadImageLock() => MapArt.LoadWorld(worldImageName, locked: true, art =>
    {
        if (art != null && WorldImageLock.Exists()) WorldPicture.Show(WorldImageLock, art.Name);
        LoadImageUnLock();
    });

    public void LoadImageUnLock() => MapArt.LoadWorld(worldImageName, locked: false, art =>
    {
        if (art != null && WorldImageUnLock.Exists()) WorldPicture.Show(WorldImageUnLock, art.Name);
    });

    /// <summary>Called by the enter animation when the padlock springs.</summary>
    public void Cheer()
    {
        confetti.Play();
        pet.Play("cheer");
    }

    /// <summary>Called by the enter animation at its end.</summary>
    public void ChangeBG()
    {
        AppEngine.SSoundManager.BgmUnPause();
        var revealed = callback;
        callback = null;
        revealed?.Invoke();
    }

    public void ClickClaim() => Close();

    public override IEnumerator ExitAnim(UICallBack? callback, params object[] args)
    {
        // Left early, the reveal must still run to its end, or the music would stay off.
        anim?.Finish();
        PlaySound("airfly.wav");
        return base.ExitAnim(callback, args);
    }

    /// <summary>The curtains hang at the sides of the window, whatever its shape.</summary>
    protected override void WhenStepped(float seconds) => curtains.Size = Screen.Visible.Size;

    private async Task Greet()
    {
        var worlds = await AppEngine.SSystemManager.GetSystem<ClassicGameSystem>().GetClassicWorldContainer();
        if (worlds?.dataList.Find(each => each.Name == worldName) is not { } world) return;
        greeting.Text = world.Greeting;
        range.Text = $"Episode {world.ID}";
    }
}
