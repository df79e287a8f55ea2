/*
 * Compares the stored world ID with the current one and opens the unlock window only for a change
 * from one recorded world to another, unless NotShowWorldUnlock holds it back.
 */
namespace Tovel.Game;

/// <summary>Celebrates a newly reached world, and changes the picture to it.</summary>
public sealed class HomeUnlockWorldState : HomeState
{
    protected override void Run()
    {
        if (Const.AutoPlay || HomeThemeRoot.CurrentWorld is not { } world)
        {
            OnCompleted();
            return;
        }

        var known = DataManager.PlayerData.CurClassicWorldID;
        int before = known.Value;
        // Stored before the window opens, so that a world is celebrated once. Going from 0 to 1
        // opens no window, from 1 to 2 does, and from 2 to 2 only sets the picture and name.
        known.Value = world.ID;
        if (before != world.ID)
            TitleData.GetMissingTitle();
        if (before < 1 || before == world.ID)
        {
            ChangeWorld();
        }
        else if (Process.NotShowWorldUnlock)
        {
            Process.NotShowWorldUnlock = false;
            ChangeWorld();
        }
        else
        {
            UIManager.OpenUIAsync("EpisodeUnlockDialog.prefab", OpenType.Over, _ => ChangeWorld(), null, null,
                world.Name, world.HomeSmall, null);
        }
    }

    private void ChangeWorld()
    {
        HomeThemeRoot.ShowCurrentWorld();
        OnCompleted();
    }
}
