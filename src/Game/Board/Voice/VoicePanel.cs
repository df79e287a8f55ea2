/*
 * Draws the states of a voice keyboard and decides nothing itself. Listen opens a listening, Hear
 * fills the bubble, Doubt turns it red, and Agree followed by FlyLetters shows the answer and
 * carries it to the board. Rest switches off only the microphone's parts, while Clear empties the
 * bubble too. The three bubble labels share one place, so they are switched through Show.
 */
using System.Numerics;
using static Tovel.Game.BoardShortcuts;

namespace Tovel.Game;

/// <summary>How answering by voice looks: the microphone, the bubble with what was heard, and the letters that fly up from it.</summary>
public sealed class VoicePanel : Component
{
    private const float TileStep = 0.05f, FlyStep = 0.1f, FlySeconds = 0.5f, TipSeconds = 1.2f;
    private const float TileWidth = 71, TileMargin = 69;

    /// <summary>In the bubble: what is being said, what was not the answer, and the answer.</summary>
    public Label Text_Fury_White = null!, Text_Fury_Red = null!, Text_Fury_Green = null!;

    public Label Text_Second = null!;
    public Animator Fury = null!;
    public Node Btn_Voice = null!, Text_Say_Answer = null!, Text_No_Internet = null!, Img_Right = null!, VoiceErrorTips = null!;
    public Node letterParent = null!, noticeParent = null!;
    public Animator waveObj = null!;
    public LongPressButton micBtn = null!;

    /// <summary>Back to the letter keys; and what the player thinks of this.</summary>
    public Button Btn_Keys = null!, Btn_Beta = null!;

    public CirclePress pressMic2 = null!;
    public Template voiceNotice = null!, letterObj = null!;

    private Node? currentNotice;
    private Routine? tip;

    /// <summary>Nobody speaks.</summary>
    public void Clear()
    {
        Rest();
        Fury.Node.Active = Img_Right.Active = VoiceErrorTips.Active = false;
        Show(Text_Fury_White, "");
    }

    public void Listen()
    {
        // Clear also sends off a notice that is still up, so a new listening never stacks a second
        // one on it.
        Clear();
        pressMic2.Node.Active = true;
        waveObj.Node.Active = true;
        waveObj.Play("low");
        currentNotice = voiceNotice.Make(noticeParent);
        currentNotice.Get<VoiceNotice>()!.ani.Play("down");
    }

    /// <summary>The microphone is released; the bubble stays.</summary>
    public void Rest()
    {
        pressMic2.Node.Active = waveObj.Node.Active = Text_Second.Node.Active = false;
        // The notice may have been destroyed already. The local copy lets the field be emptied at
        // once, while the old notice plays "up" for 0.2 seconds before it goes.
        if (currentNotice is { Gone: false } notice)
        {
            notice.Get<VoiceNotice>()!.ani.Play("up");
            Tween.Call(notice, 0.2f, notice.Destroy);
        }
        currentNotice = null;
    }

    public void ShowAvailable(bool available)
    {
        Btn_Voice.Active = Text_Say_Answer.Active = available;
        Text_No_Internet.Active = !available;
    }

    public void ShowSeconds(int seconds, bool shown)
    {
        Text_Second.Node.Active = shown;
        Text_Second.Text = $"{seconds}s";
    }

    public void Hear(string text)
    {
        // Speech has arrived, so a tip that nothing was heard no longer holds. Empty text hides
        // the bubble and leaves the wave as it is.
        VoiceErrorTips.Active = false;
        Fury.Node.Active = text != "";
        Show(Text_Fury_White, text);
        if (text != "")
            waveObj.Play("high");
    }

    /// <summary>What was heard is not the answer so far.</summary>
    public void Doubt()
    {
        // With no bubble there is nothing to doubt, and a red one must not start its animation
        // again. The next Hear shows white, after which it can turn red once more.
        if (!Fury.Node.Active || Text_Fury_Red.Node.Active)
            return;
        Show(Text_Fury_Red, Text_Fury_White.Text);
        Fury.Play("on");
    }

    public void Quieten() => waveObj.Play("low");

    public void Agree(string answer)
    {
        Rest();
        // The bubble may be hidden at this point, so it is shown before its animation plays.
        Fury.Node.Active = Img_Right.Active = true;
        Show(Text_Fury_Green, answer);
        Fury.Play("on");
    }

    public void ShowErrorTip()
    {
        // An older timer would hide the new tip too early.
        tip?.Stop();
        VoiceErrorTips.Active = true;
        tip = After(TipSeconds, () => VoiceErrorTips.Active = false);
    }

    /// <summary>Spells the answer in the place of the bubble, then sends each letter to its square.</summary>
    public IEnumerator FlyLetters(BaseWord word)
    {
        Text_Fury_Green.Node.Active = false;
        // Five letters need 71 * 5 + 69 = 424. On a panel 212 wide the row is scaled to 0.5; on a
        // wider one than 424 it keeps its size.
        float width = TileWidth * word.Answer.Length + TileMargin;
        letterParent.Width = width;
        letterParent.SetScale(Math.Min(1, Node.Width / width));
        var tiles = new List<Node>();
        foreach (var (index, letter) in word.Answer.Index())
        {
            var tile = letterObj.Make(letterParent);
            // Centres the row on its parent: five letters stand at -142, -71, 0, 71 and 142, and
            // four start at -106.5.
            tile.Offset = new Vector2((index - (word.Answer.Length - 1) / 2f) * TileWidth, 0);
            tile.Get<ClassicVoiceKeyboardCell>()!.letterText.text = letter.ToString();
            tiles.Add(tile);
            yield return Wait.Seconds(TileStep);
        }
        yield return Wait.Seconds(0.3f);
        PlaySound("voicefly.wav");
        // Pairs letters and squares in order and stops at the shorter list, so a letter without a
        // square stays in the row until the end.
        foreach (var (tile, cell) in tiles.Zip(word.ValidCells))
        {
            tile.TweenLayout(cell.TouchBox.Middle, FlySeconds).Ease(Curve.InOutQuad);
            // The parent's scale also acts on the tile, so it is divided out: a tile 100 wide
            // under a parent at 0.5 needs scale 1 to fill a square of 50.
            tile.TweenScale(cell.CellSize / tile.Width / letterParent.Scale.X, FlySeconds);
            yield return Wait.Seconds(FlyStep);
        }
        // Lets the last letter land before the tiles go. The keyboard fills in the word only after
        // this routine ends, about 1.55 seconds for five letters.
        yield return Wait.Seconds(FlySeconds);
        tiles.ForEach(tile => tile.Destroy());
    }

    private void Show(Label shown, string text)
    {
        // Exactly one label stays active; the hidden ones keep their old text.
        foreach (var label in new[] { Text_Fury_White, Text_Fury_Red, Text_Fury_Green })
            label.Node.Active = label == shown;
        shown.Text = text;
    }
}
