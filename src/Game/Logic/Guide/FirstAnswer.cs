/*
 * Leads the player through typing NORTH on the page's own keyboard. OnOpen selects B2 if needed
 * and, after a pause, starts CheckKeyBoard; that method lifts one key and subscribes itself to it,
 * so a press calls it again for the next. When keyIndex reaches the end of keyList, the lesson
 * moves on.
 */
namespace Zumbrile.Guide;

/// <summary>Lets the player type the first answer, one lifted key after another.</summary>
public sealed class FirstAnswer : LogicGuide
{
    private const float KeysArrive = 0.8f;

    private static readonly KeyBoard[] keyList = [KeyBoard.N, KeyBoard.O, KeyBoard.R, KeyBoard.T, KeyBoard.H, KeyBoard.Enter];

    private int keyIndex;
    private KeyboardOneKey? curKey;

    public override void OnOpen()
    {
        var cell = Cell("B2");
        // After a restart the square is no longer chosen, or has been solved already.
        if (!cell.IsSolved)
            Page.board.SelectCell(cell);
        cell.selectButton.Click.Clear();
        Show(cell.Node, "Type the answer <color=grape.mark><b>NORTH</b></color> with the keyboard, and then press <b>Enter</b> to confirm.");
        finger!.Active = false;
        Clock.After(KeysArrive, () =>
        {
            if (Gone)
                return;
            if (cell.IsSolved)
                Next();
            else
                CheckKeyBoard("");
        });
    }

    public override void OnClose()
    {
        // The key goes down before the window closes, or its subscription and raised layer would
        // outlive the step.
        LowerKey();
        base.OnClose();
    }

    private void CheckKeyBoard(string typed)
    {
        LowerKey();
        // The index moves on when a key is lifted, so it is already 6 when Enter is pressed.
        if (keyIndex == keyList.Length)
        {
            Next();
            return;
        }
        curKey = Page.keyBoard.keyDic[keyList[keyIndex++]];
        curKey.keyAction += CheckKeyBoard;
        Layers.HighLightUI(curKey.Node, UILayer.UI, Lifted, raycaster: true);
        PointAt(curKey.Node);
    }

    private void LowerKey()
    {
        if (curKey == null)
            return;
        curKey.keyAction -= CheckKeyBoard;
        Layers.ResetUiLayer(curKey.Node);
        curKey = null;
    }
}
