/*
 * Walks the player through an answer by lifting one key at a time above the darkness. ShowNextKey
 * subscribes itself to the current key, so pressing that key leads to the next, until the letters
 * run out and hand and light disappear. OnOpen needs the keyboard and the answer as second and
 * third arguments.
 */
using System.Numerics;

namespace Tovel.Game;

/// <summary>Leads through the first answer key by key. Its further arguments are the keyboard and that answer.</summary>
public sealed class FirstWordGuide : BaseBoardArrowGuide
{
    private const float HandLength = 200;

    public Node hand = null!;

    /// <summary>Lights the key from behind.</summary>
    public Node? keyLight;

    private BaseKeyBoard keyBoard = null!;
    private KeyboardOneKey? curKey;
    private string answer = "";
    private int letterIndex;

    public override void OnOpen()
    {
        keyBoard = (BaseKeyBoard)objs[1];
        answer = (string)objs[2];
        base.OnOpen();
        ShowNextKey("");
        DataManager.ProcessData.inFirstGuide = true;
    }

    public override void OnClose()
    {
        ReleaseKey();
        base.OnClose();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        // Cleared when the window is destroyed, not already when it closes.
        DataManager.ProcessData.inFirstGuide = false;
    }

    private void ShowNextKey(string pressed)
    {
        var key = letterIndex < answer.Length ? keyBoard.GetOneKey(answer[letterIndex++].ToString()) : null;
        // In "SEE" the second E is the same key, so it stays lifted and subscribed; letterIndex
        // has moved on all the same.
        if (key == curKey)
            return;
        bool first = curKey == null;
        ReleaseKey();
        curKey = key;
        hand.Active = key != null;
        keyLight?.Active = key != null;
        if (key == null)
            return;
        key.keyAction += ShowNextKey;
        Layers.HighLightUI(key.Node, UILayer.UI, Lifted, true);
        var point = key.Node.LayoutBox.Middle;
        keyLight?.LayoutPosition = point;
        // The hand comes from above where it would hang out below.
        hand.Scale = new Vector2(point.X < 0 ? -1 : 1, point.Y - HandLength < -Screen.Height / 2f ? -1 : 1);
        hand.KillTweens();
        // The hand jumps to the first key and glides to later ones.
        hand.TweenLayout(point, first ? 0 : 0.2f);
    }

    private void ReleaseKey()
    {
        curKey?.keyAction -= ShowNextKey;
        Layers.ResetUiLayer(curKey?.Node);
    }
}
