using System.Numerics;

namespace Tovel.Game;

/// <summary>A clue with a small picture beside it, and the boxes that show the picture or its video large.</summary>
public class PicturedQuestionDisplay : BaseQuestionDisplay
{
    public enum BoxType { None = 0, Picture = 1, Video = 2 }

    private const float WidestPicture = 240;

    public Node imageContent = null!;
    public Picture questionImage = null!;
    public ClassicWordPicBox picBox = null!;
    public ClassicWordVideoBox videoBox = null!;

    private float pictureRoom;

    /// <summary>The box that a tap on the small picture opens again.</summary>
    public BoxType boxType { get; private set; }

    public override void Init()
    {
        base.Init();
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
        if (clue?.ImageSprite == null || !OpensFor(word))
        {
            if (!ClosePicBox() & !CloseVideoBox())
                OnPicBoxClosed();
            return;
        }
        boxType = string.IsNullOrEmpty(clue.VideoName) ? BoxType.Picture : BoxType.Video;
        OpenBox();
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

    /// <summary>No box is open any more.</summary>
    public virtual void OnPicBoxClosed()
    {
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

    /// <summary>Whether the picture opens by itself when the word is chosen.</summary>
    protected virtual bool OpensFor(BaseWord word) => !word.IsComplete;

    /// <summary>The board may step aside for a box that opens.</summary>
    protected virtual void MakeRoom(ClassicWordPicBox box)
    {
    }

    private static PicturedQuestion? ClueOf(BaseWord word) => word.BaseQuestion as PicturedQuestion;

    private void OpenBox()
    {
        if (boxType == BoxType.Video)
            ShowVideoBox(curWord);
        else if (boxType == BoxType.Picture)
            ShowPicBox(curWord);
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
}
