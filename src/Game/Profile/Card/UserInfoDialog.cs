using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The card behind a row of a rank list. Its argument is a <see cref="UserInfo"/>.</summary>
public sealed class UserInfoDialog : UIWindowBase
{
    public HeadDisplay head = null!;
    public Label userNameText = null!, levelText = null!, trophyText = null!, signDaysText = null!;

    /// <summary>Its parent is the row that goes when there is no title.</summary>
    public TitleItem titleItem = null!;

    private UserInfo _userInfo = new();

    public override void OnOpen()
    {
        base.OnOpen();
        _userInfo = Arg(0, _userInfo)!;
        if (_userInfo.isSelf)
        {
            AppEngine.GetSystem<HeadSystem>().RefreshSelfHead(head);
            _userInfo.trophy = Player.Cup.Value;
        }
        else
        {
            head.SetData(_userInfo.headUrl, _userInfo.headId, _userInfo.headFrameId);
        }

        userNameText.Text = _userInfo.userName;
        levelText.Text = $"{_userInfo.level}";
        trophyText.Text = $"{_userInfo.trophy}";
        signDaysText.Text = $"{_userInfo.signDays}";
        ShowTitle(_userInfo.isSelf ? Player.currentTitleId.Value : _userInfo.titleId);
    }

    private void ShowTitle(int title)
    {
        var row = titleItem.Node.Parent!;
        if (title < 1)
        {
            row.Active = false;
        }
        else if (Player.ClassicLevel.Value > 0 || Player.GuideTitle.Value)
        {
            row.Active = true;
            titleItem.Show(title, _userInfo.level);
        }
    }

    /// <summary>What a rank list knows of a player.</summary>
    public sealed class UserInfo
    {
        public bool isSelf;
        public string headUrl = "", headId = "", headFrameId = "", userName = "";
        public int titleId, level, trophy, signDays;
    }
}
