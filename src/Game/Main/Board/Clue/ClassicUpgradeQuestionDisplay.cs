using System.Numerics;
using System.Text.RegularExpressions;

namespace Tovel.Game;

/// <summary>The clue of the main board, with its small picture and the boxes that show a picture or a video large.</summary>
public sealed partial class ClassicUpgradeQuestionDisplay : BaseQuestionDisplay, ITapped
{
    public enum BoxType { None = 0, Picture = 1, Video = 2 }

    /// <summary>How far a box may reach into the margin under the last row.</summary>
    private const float Overlap = 20;

    private const float WidestPicture = 240;

    public Node imageContent = null!;
    public Picture questionImage = null!;
    public ClassicUpgradeWordPicBox picBox = null!;
    public ClassicUpgradeWordVideoBox videoBox = null!;

    private float pictureRoom;

    /// <summary>The box that a tap on the small picture opens again.</summary>
    public BoxType boxType { get; private set; }

    private ClassicUpgradeCellManager Board => (ClassicUpgradeCellManager)GameManager.CellManager;

    public override void Init()
    {
        base.Init();
        // In a chain only one row is open at a time, and the arrows have nowhere to go.
        foreach (var arrow in new[] { leftBtn, rightBtn })
            arrow?.Node.Alpha = Board.LevelMode == UpgradeLevelMode.themed ? 0.3f : 1;
        ShowSmallPicture(null);
        picBox.Init();
        videoBox.Init();
        picBox.SetCloseCallback(OnPicBoxClosed);
        videoBox.SetCloseCallback(OnPicBoxClosed);
    }

    public override void OnWordChanged(BaseWord word)
    {
        var previous = curWord;
        base.OnWordChanged(word);
        boxType = BoxType.None;
        var clue = ClueOf(word);
        if (clue?.ImageSprite != null && word == previous)
            return;

        ShowSmallPicture(clue?.ImageSprite);
        if (clue?.ImageSprite == null || word.IsComplete)
        {
            if (!ClosePicBox() & !CloseVideoBox())
                OnPicBoxClosed();
            return;
        }
        boxType = string.IsNullOrEmpty(clue.VideoName) ? BoxType.Picture : BoxType.Video;
        OpenBox();
    }

    public override void OnClickPrev()
    {
        if (Board.LevelMode != UpgradeLevelMode.themed)
            base.OnClickPrev();
    }

    public override void OnClickNext()
    {
        if (Board.LevelMode != UpgradeLevelMode.themed)
            base.OnClickNext();
    }

    public override void OnGameCompleted() => SetBoxesVisible(false, useAni: true);

    public void ShowPicBox(BaseWord? word)
    {
        if (word == null || ClueOf(word)?.ImageSprite is not { } picture)
        {
            ClosePicBox();
            return;
        }
        if (picBox.IsShown(word))
            return;
        CloseVideoBox();
        picBox.Show(word, picture);
        MakeRoom(picBox);
    }

    public void ShowVideoBox(BaseWord? word)
    {
        if (word == null || ClueOf(word) is not { VideoName.Length: > 0 } clue)
        {
            CloseVideoBox();
            return;
        }
        // A level doesn't begin with a film: that of the first word waits until it is asked for again.
        if (word is { Index: 0, ShowVideoTime: 0 })
        {
            word.ShowVideoTime = 1;
            return;
        }
        if (videoBox.IsShown(word))
            return;
        ClosePicBox();
        videoBox.Show(word, clue.VideoName, clue.ImageSprite);
        MakeRoom(videoBox);
    }

    public bool ClosePicBox() => picBox.Close(true);

    public bool CloseVideoBox() => videoBox.Close(true);

    /// <summary>Lets an open box step aside, or come back.</summary>
    public void SetBoxesVisible(bool visible, bool useAni)
    {
        picBox.SetVisible(visible, useAni);
        videoBox.SetVisible(visible, useAni);
    }

    public void OnPicBoxClosed()
    {
        // The next word's box may have opened while this one was closing.
        if (picBox.IsShown() || videoBox.IsShown())
            return;
        Board.OpenOrCloseThemeTitle(true);
        Board.ChangeScrollRect(0);
    }

    public void OnCompleteOneWord(BaseWord word)
    {
        if (word == curWord)
            ClosePicBox();
    }

    public void OnClickQuestionImage()
    {
        if (!ClosePicBox() && !CloseVideoBox())
            OpenBox();
    }

    /// <summary>A tap on the keyword with which a clue begins explains it.</summary>
    public void OnClickText_Des(Vector2 point)
    {
        bool marked = Board.LevelMode == UpgradeLevelMode.themed || (Board.LevelMode == UpgradeLevelMode.bomb && curWord?.Index == 0);
        if (!marked || questionText is not { } label || FirstWord().Match(label.PlainText) is not { Success: true } word)
            return;
        var first = label.CharacterBox(word.Index);
        var last = label.CharacterBox(word.Index + word.Length - 1);
        if (new Box(first.Left, first.Bottom, last.Right, first.Top).Contains(label.Node.FromLayout(point)))
            ThemeNotice.Show(word.Groups[1].Value);
    }

    void ITapped.Tapped(Pointer pointer) => OnClickText_Des(pointer.Position);

    private static ClassicUpgradeQuestion? ClueOf(BaseWord word) => (word as ClassicUpgradeNormalWord)?.Question;

    private void OpenBox()
    {
        if (boxType == BoxType.Video)
            ShowVideoBox(curWord);
        else if (boxType == BoxType.Picture)
            ShowPicBox(curWord);
    }

    private void MakeRoom(ClassicWordPicBox box)
    {
        Board.OpenOrCloseThemeTitle(false);
        Board.ChangeScrollRect(box.Height - Overlap);
    }

    /// <summary>The text gives way to the picture at its right.</summary>
    private void ShowSmallPicture(Art? picture)
    {
        imageContent.Active = picture != null;
        questionImage.Art = picture;
        if (picture != null)
            imageContent.Width = Math.Min(picture.Size.X / picture.Size.Y * imageContent.Height, WidestPicture);
        float more = (picture == null ? 0 : imageContent.Width + 12) - pictureRoom;
        pictureRoom += more;
        questionText?.Node.Size -= new Vector2(more, 0);
        questionText?.Node.Offset -= new Vector2(more / 2, 0);
    }

    [GeneratedRegex(@"\[?(\w+)\]?")]
    private static partial Regex FirstWord();
}
