/*
 * Keeps the player's identity, purchases and last visit in stored preferences, and derives from
 * them the name, the head picture and the days since install or payment. InitSystem restores the
 * purchases, handles a first start, draws a head and subscribes to the server's time. CheckPassDay
 * runs at each pause call, and from Execute when the server's date changes; it resets the day's
 * counters and ends in UpdateActive, which measures the absence. Both compare with the stored time
 * before they overwrite it, and that order must stay.
 */
namespace Tovel.Game;

/// <summary>Who the player is on this device: name, picture, what they have paid, and when they were last here.</summary>
public sealed class PlayerInfoSystem : ISystem
{
    public const string WordNewPlayer = "WordNewPlayer";

    private const string PictureFile = "FaceBookImageCache";

    public readonly StringPrefData LastLoginTime = new("LastLoginTime", StrDateSyncField.DateToStr(Clock.Now));
    /// <summary>
    /// The default of now keeps a device without a stored time from counting as long absent.
    /// </summary>
    public readonly DatePrefData LastActiveTime = new("LastActiveTime", Clock.Now);

    /// <summary>The number of purchases of each product, as JSON.</summary>
    public readonly StringPrefData PlayerPayInfo = new("PlayerPayInfo", "");

    /// <summary>In US cents.</summary>
    public readonly IntPrefData PlayerPay = new("PlayerPay", 0);

    // These keys have been stored with this spelling, so it stays.
    public readonly StringPrefData PlayerFBImageUrl = new("PlsyerFBImageUrl", "");
    public readonly StringPrefData PlayerFBName = new("PlsyerFBName", "");
    public readonly StringPrefData PlayerFBEmail = new("PlsyerFBEmail", "");
    public readonly StringPrefData PlayerFBID = new("PlsyerFBID", "");

    public readonly BoolPrefData FBLogined = new("FBLogined", false);
    /// <summary>
    /// -1 means that no head has been drawn yet.
    /// </summary>
    public readonly IntPrefData headImageIndex = new("headII", -1);
    public readonly StringPrefData randomName = new("randomName", "");
    public readonly BoolPrefData EliteOldPlayer = new("EliteOldPlayer", false);
    public readonly BoolPrefData CupOldPlayer = new("CupOldPlayer", false);
    public readonly BoolPrefData DailyOneWordShowed = new("DailyOneWordShowed", false);

    private readonly Random dice = new(Device.Seed);
    /// <summary>
    /// The purchases in PlayerPayInfo, parsed once at the start; PlayBuy changes both together.
    /// </summary>
    private Dictionary<string, int> playerPayDict = [];
    /// <summary>
    /// The picture set in this session; null sends GetPlayerFBPic to the file.
    /// </summary>
    private byte[]? bytes;
    /// <summary>
    /// The date of the last CheckPassDay. Until the first one it is default, and Execute does
    /// nothing.
    /// </summary>
    private DateTime checkedDay;

    public static PlayerInfoSystem Current => AppEngine.SSystemManager.GetSystem<PlayerInfoSystem>()!;

    public override void InitSystem()
    {
        // Empty or unreadable JSON leaves the dictionary empty.
        if (Json.TryRead(PlayerPayInfo.Value, out Dictionary<string, int>? purchases))
            playerPayDict = purchases;
        CheckNewPlayer();
        CheckPlayerName();
        // The start is over before the server has told the time, so the absence is measured when it does.
        AppEngine.STimeHeart.OnTimeUpdate += UpdateActive;
        base.InitSystem();
    }

    public override void Pause(bool pause, int leaveTime)
    {
        base.Pause(pause, leaveTime);
        // Runs whichever value pause has: going away stamps the time, and coming back measures
        // from that stamp.
        CheckPassDay();
    }

    /// <summary>Midnight may pass while the player plays on. The first look at the day is the start's.</summary>
    public override void Execute(float deltaTime)
    {
        if (checkedDay != default && ServerTime.Date != checkedDay)
            CheckPassDay();
    }

    public string GetPlayerName()
    {
        if (PlayerFBName.Value != "")
            return PlayerFBName.Value;
        // The made-up name is stored the first time it is needed, so a later login doesn't change
        // it. Without a login the number runs from 100000 to 999998, as the upper bound is
        // exclusive.
        if (randomName.Value == "")
        {
            var login = PlayerLoginSystem.Current;
            randomName.Value = "Player_" + (login.PlayerLogin ? login.LoginID.Value : dice.Next(100000, 999999).ToString());
        }
        return randomName.Value;
    }

    public string GetPlayerFBName() => PlayerFBName.Value != "" ? PlayerFBName.Value : "Rivazuzovad";

    public void SetPlayerFBName(string name) => PlayerFBName.Value = name;

    public void ChangePalyerName(string strName)
    {
        // Stored before the event, so that listeners read the new name.
        PlayerFBName.Value = strName;
        EventDispatcher.TriggerEvent(GlobalEvents.NickNameChanged);
        PlayerLoginSystem.Current.ChangePlayerInfo();
    }

    public int GetCustomHeadIndex() => headImageIndex.Value;

    public string GetPlayerHeadUrl()
    {
        // Draws the head if there is none, as the address would otherwise be "head_-1".
        CheckPlayerName();
        return PlayerFBImageUrl.Value != "" ? PlayerFBImageUrl.Value : $"head_{headImageIndex.Value}";
    }

    public string GetPlayerSelfShowHeadUrl() => PlayerFBImageUrl.Value != "" ? PlayerFBImageUrl.Value : "head_21";

    /// <summary>
    /// Bytes read from the file are not kept, so each call reads it again until ChangeFBPic has set
    /// a picture. An empty picture counts as none.
    /// </summary>
    public Art? GetPlayerFBPic() => (bytes ?? Record.LoadFileByBytes(PictureFile)) is { Length: > 0 } picture ? Art.FromEncoded(picture) : null;

    public void ChangeFBPic(byte[] picture) => Record.SaveStringInFileAnsy(bytes = picture, PictureFile);

    public void LoginOutFB()
    {
        bytes = null;
        PlayerFBName.Value = PlayerFBID.Value = "";
    }

    public void PlayBuy(string itemid, int cent)
    {
        playerPayDict[itemid] = playerPayDict.GetValueOrDefault(itemid) + 1;
        Player.LastPayDate.Date = Clock.Now;
        // The device and the player's record each hold a total, and the larger one is carried on
        // in both: 500 and 800 with a purchase of 199 make 999 in each.
        Player.PlayerPay.Value = PlayerPay.Value = Math.Max(PlayerPay.Value, Player.PlayerPay.Value) + cent;
        PlayerPayInfo.Value = Json.Write(playerPayDict);
        // Raised last, so that listeners find the new totals.
        EventDispatcher.TriggerEvent(GlobalEvents.Paid);
    }

    public bool IsPlayerBuyItem(string itemId) => playerPayDict.GetValueOrDefault(itemId) > 0;

    public int GetTotalPayTimes() => playerPayDict.Values.Sum();

    /// <summary>
    /// Whole periods of 24 hours, not calendar days: 47 hours after the first login this is 1.
    /// </summary>
    public int GetPlayerInstallDays() => (ServerTime - Player.FirstLoginDate.Date).Days;

    public double GetPlayerInstallHours() => (ServerTime - Player.FirstLoginDate.Date).TotalHours;

    /// <summary>-1 for a player who has never paid.</summary>
    public int GetLastPayDays() => Clock.Now < Player.LastPayDate.Date ? -1 : (Clock.Now - Player.LastPayDate.Date).Days;

    /// <summary>On a new day the day's counters begin again.</summary>
    public void CheckPassDay()
    {
        // Noted first, so that Execute doesn't find the same new day again in the next frame.
        checkedDay = ServerTime.Date;
        var last = StrDateSyncField.StrToDate(LastLoginTime.Value);
        // Only the dates are compared, so 23:59 and 00:01 are two days although two minutes apart.
        // A stored time of DateTime.MinValue resets nothing.
        if (last != DateTime.MinValue && last.Date != ServerTime.Date)
        {
            foreach (var counter in DataManager.PlayerData.DayCounters)
                counter.Value = 0;
            // The counters are 0 by now, so listeners already see the new day.
            EventDispatcher.TriggerEvent(GlobalEvents.DayPassed);
        }
        LastLoginTime.Value = StrDateSyncField.DateToStr(ServerTime);
        UpdateActive();
    }

    /// <summary>After a long absence by the server's clock, the home screen has a welcome-back gift.</summary>
    public void UpdateActive()
    {
        // Without the server's time the old stamp stays untouched, so the absence can still be
        // measured when OnTimeUpdate comes.
        if (!AppEngine.STimeHeart.IsTimeReal)
            return;
        var hoursAway = (ServerTime - LastActiveTime.Value).TotalHours;
        // 61 hours give box 1 and 157 hours box 2. Exactly 60 hours give none, and a shorter
        // absence leaves BackGiftBox as it was.
        if (hoursAway > 60)
            DataManager.ProcessData.BackGiftBox = hoursAway > 156 ? 2 : 1;
        LastActiveTime.Value = ServerTime;
    }

    private static void CheckNewPlayer()
    {
        // The flag counts as true while nothing is stored, so the first start passes here and
        // clears it for later ones.
        if (!Record.GetBool(WordNewPlayer, true))
            return;
        Record.SetBool(WordNewPlayer, false);
        Player.FirstLoginDate.Date = ServerTime;
        EventDispatcher.TriggerEvent(GlobalEvents.FirstOpened);
    }

    private void CheckPlayerName()
    {
        // Draws from 1 to 20, as the upper bound is exclusive, and keeps a head that was drawn
        // before.
        if (headImageIndex.Value == -1)
            headImageIndex.Value = dice.Next(1, 21);
    }
}
