namespace Tovel.Game;

/// <summary>The clue, with the topic to which it belongs.</summary>
public sealed class DailyQuestionDisplay : BaseQuestionDisplay
{
    /// <summary>The tag that holds both; it wears the colour of the topic.</summary>
    public Panel Tag = null!;

    public Picture categotyImage = null!;
    public Label categotyTitleText = null!;

    public override void Init()
    {
        base.Init();
        Tag.Node.Active = false;
    }

    public override void OnWordChanged(BaseWord word)
    {
        base.OnWordChanged(word);
        if (AppEngine.GetSystem<WordCategorySystem>().GetCategory(word.BaseQuestion!.CategoryID) is not { } topic)
            return;
        Tag.Hue = topic.Hue;
        categotyImage.Art = topic.Icon;
        categotyTitleText.Text = topic.Name;
        Tag.Node.Active = true;
    }

    public void ClickDailyIcon() => PlaySound("btn_normal.wav");
}
