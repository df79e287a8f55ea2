/*
 * Builds a mail body that lists identifiers, device, version and game state between two rules, and
 * hands it to the platform with the subject and address. The login system is read directly, so it
 * must exist before this is called.
 */
using Scripts_Game.Managers;

namespace Tovel.Game;

public static partial class XUtils
{
    /// <summary>Opens the mail app with what support needs to know about the player's device.</summary>
    public static void SendEmail(string subject, string email)
    {
        var login = AppEngine.GetSystem<PlayerLoginSystem>();
        var system = Device.SystemName;
        var rule = new string('-', 47);
        // The two empty lines leave the player room to write above the block. The system name is
        // cut at its first slash, "Name/1.2" becoming "Name"; without a slash, or with one in
        // front, it stays whole.
        string[] lines =
        [
            "",
            "",
            "***Please don't delete the information below.***",
            rule,
            $"UserId：{DataManager.DeviceData.DeviceId}",
            $"BiId：{login.AFID.Value}",
            $"LoginID:{login.LoginID.Value}",
            $"Device：{Device.Model}",
            $"OS：{(system.IndexOf('/') is > 0 and var cut ? system[..cut] : system)}",
            $"Version：{PlatformUtil.GetVersionName()}",
            $"Language：{Device.Language} / {PlatformUtil.GetNativeCountry()}",
            $"Group：{AppEngine.GetSystem<TestABWordLibSystem>().WordAB}",
            $"GameMode：{DataManager.ProcessData._GameMode}",
            $"subject：{subject}",
            rule,
            "***Please don't delete the information above.***",
        ];
        // Set before the hand-over, so that the flag already holds when the mail app comes up.
        PlatformUtil.LeavesForUs = true;
        PlatformUtil.SendEmail(subject, string.Join("\r\n", lines), email);
    }
}
