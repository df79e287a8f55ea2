namespace Framework;

/// <summary>The player's group, and the small stored values of the events' features.</summary>
public static class DataMgr
{
    private const int Paying = 1;
    private const int Older = 2;
    private const int New = 3;

    public static LocalData localData => field ??= new LocalData();

    public static BoolPrefData ZumbrileScale => field ??= new BoolPrefData("LocalData.ZumbrileScale", false);

    /// <summary>1 for a paying player, 3 for one first seen within a week, else 2. Decided once, then kept in the player's record.</summary>
    public static int UserGroup
    {
        get
        {
            if (Player.ActivityUserGroup.Value == 0)
            {
                var isNew = FirstLogin == DateTime.MinValue || Clock.Now - FirstLogin <= TimeSpan.FromDays(7);
                Player.ActivityUserGroup.Value = Player.PlayerPay.Value >= 1 ? Paying : isNew ? New : Older;
            }
            return Player.ActivityUserGroup.Value;
        }
    }

    public static int PlayerCurHeadId => int.TryParse(Player.CurHeadID.Value, out var id) ? id : 0;

    private static DateTime FirstLogin => Player.FirstLoginDate.Date;

    public static TimeSpan UserInstallTime() => FirstLogin == DateTime.MinValue ? TimeSpan.Zero : DateMgr.UtcNow - FirstLogin;
}
