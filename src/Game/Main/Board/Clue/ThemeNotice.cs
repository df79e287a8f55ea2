using System.Collections;

namespace Tovel.Game;

/// <summary>Drops in for two seconds to explain the keyword with which it is opened.</summary>
public sealed class ThemeNotice : UIWindowBase
{
    const string TemplateName = "ThemeNotice.prefab";
    const float moveAniLength = 0.5f;

    public Label text = null!;

    public static void Show(string keyword)
    {
        if (UIManager.GetUI(TemplateName) == null)
            UIManager.OpenUIAsync(TemplateName, OpenType.Replace, null, keyword);
    }

    public override void OnOpen()
    {
        base.OnOpen();
        text.Text = Arg<string>(0) switch
        {
            "Amend" => "Add/Remove/Change a letter from the above answer to get the answer.",
            "Anagram" => "The answer is made up of the letters from the above answer.",
            "Morph" => "Add/Remove/Change a word or part from the above answer to get the answer.",
            "Relational" => "The answer is related to another answer in the puzzle.",
            "Rainbow" => "Solve the top answer to complete the puzzle. The other answers give clues to the top answer!",
            "ThemeTitle" => "All the answers relate to the theme at the top.",
            _ => "",
        };
    }

    public override IEnumerator EnterAnim(params object[] objs)
    {
        anim?.Play("down");
        yield return Wait.Seconds(moveAniLength);
        OpenSuccess();
        yield return Wait.Seconds(2);
        Close();
    }

    public override IEnumerator ExitAnim(UICallBack? l_callBack, params object[] objs)
    {
        anim?.Play("up");
        yield return Wait.Seconds(moveAniLength);
        ExitSuccess();
    }

    public override void Close() => CloseFromAnyPhase();
}
