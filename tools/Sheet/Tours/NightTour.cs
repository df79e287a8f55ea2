/*
 * Plays a quiz night to its win, enters it again to lose, and then plays a card quiz to its prize.
 * Play loads the questions of the topics into all at the start, and ShowTheLongest later puts the
 * longest texts from it into the panel on the stage. The rounds are driven by commands that wait
 * for named buttons, so a step left out would leave the next one without its target.
 */
using Trivia;

namespace Tovel.Sheet;

/// <summary>A round of the quiz night and one of the card quiz, with the longest topics, questions and answers.</summary>
static class NightTour
{
    /// <summary>
    /// Filled at the start of Play and read by ShowTheLongest, which would fail on the empty list.
    /// </summary>
    static List<CardTriviaQuestion> all = [];

    public static void Play(Visit visit)
    {
        visit.GoHome(320);
        var topics = Trivia_PVEGameManager.Night.allCategory;
        all = [.. topics.SelectMany(topic => Json.Read<List<CardTriviaQuestion>>(Catalog.Text($"Trivia_category_{topic.ID}.txt"))!)];
        // Copied into an array before the loop renames the topics; a lazy query would be reading
        // names while they change.
        string[] longest = [.. topics.Select(topic => topic.Category).OrderByDescending(name => name.Length)];
        // Hands the four longest names round in turn: topics 0, 4 and 8 get the longest, topic 5
        // the second longest. With fewer than four topics the index still stays inside the array,
        // as i % 4 is never above i.
        foreach (var (i, topic) in topics.Index())
            topic.Category = longest[i % 4];

        visit.Do("field Coin 9876543", "call quiz night", "wait Block1 12");
        visit.Picture("quiz night, welcome", 0.3);
        visit.Do("run 4");
        visit.Picture("quiz night, first board");
        visit.Do("tap Block9");
        visit.Picture("TriviaSummaryDialog");
        visit.Do("tap TriviaSummaryDialog/Start", "run 1");
        visit.Picture("quiz night, announcement", 0);
        visit.Do("run 4");
        // Gives seven answers with a run of 8 between them, 13 commands in all. SkipLast drops the
        // run after the last answer, because the wait for the claim button takes its place.
        visit.Do(Enumerable.Repeat(new[] { "call trivia-answer", "run 8" }, 7).SelectMany(lines => lines).SkipLast(1).ToArray());
        visit.Do("wait claim 8");
        visit.Picture("quiz night, won", 1.5);
        // The night is entered a second time, and now the wait is for the start panel, where the
        // first visit waited for the board.
        visit.Do("tap claim", "wait Btn_Play 12", "call quiz night", "wait StartPanel/Start 12");
        visit.Picture("quiz night, entrance");
        visit.Window("TriviaNightHelpDialog");
        visit.Window("TriviaGameEntranceDialog");
        visit.Window("TriviaNotice", 0.7, 300);
        visit.Do("tap StartPanel/Start", "wait Block1 8", "run 1");
        visit.Picture("quiz night, board");
        visit.Do("tap Block1", "tap TriviaSummaryDialog/Start", "run 5.5");
        // The panel must be on the stage by now, which the run of 5.5 after Start allows for.
        ShowTheLongest(Stage.Find<Trivia_ChoiceQuestionPanel>()!.areaText, 3);
        visit.Picture("quiz night, question");
        visit.Window("TriviaExitDialog");
        visit.Do("call trivia-answer false");
        visit.Picture("TriviaPlayOnDialog", 2.8);
        visit.Do("tap btnClose", "run 0.5");
        visit.Picture("quiz night, lost");
        visit.Do("tap loseSkipBtn", "run 1", "tap StartPanel/back", "wait Btn_Play 12");

        visit.Do("call quiz cards", "wait Draw/Second 12", "run 1");
        visit.Picture("card quiz, draw");
        visit.Do("tap Draw/Second", "run 1");
        visit.Picture("card quiz, drawn", 0);
        visit.Do("run 3");
        ShowTheLongest(Stage.Find<CardTriviaQuestionPanel>()!.question, 4);
        visit.Picture("card quiz, question");
        visit.Window("TriviaLeaveDialog");
        visit.Window("TriviaResurrectionDialog");
        visit.Window("TriviaFreeResurrectionDialog", 1.2, null, 0, false, 1);
        visit.Do(Enumerable.Repeat(new[] { "call trivia-answer", "run 5" }, 4).SelectMany(lines => lines).ToArray());
        visit.Picture("card quiz, prize");
        visit.Do("tap Multiplier/First", "wait next 8");
        visit.Picture("card quiz, won", 1.5);
        visit.Do("tap TopBar/back", "tap Exit", "wait Btn_Play 12");
    }

    static void ShowTheLongest(Label question, int answers)
    {
        // Changes the label and not the question behind it, so the answers given by command are
        // still judged by the question that was drawn.
        question.Text = all.MaxBy(each => each.question.Length)!.question;
        // The answers come from the questions of all topics and need not fit the clue. Distinct
        // keeps one long text from filling two buttons.
        var longest = all.SelectMany(each => each.GetChoices()).Select(choice => choice.Description).Distinct().OrderByDescending(text => text.Length);
        // Zip stops at the shorter side: with three answers asked for, at most three items are
        // changed, and fewer if fewer are on the stage.
        foreach (var (item, text) in Stage.FindAll<TriviaChoiceItem>().Zip(longest.Take(answers)))
            item.descText.Text = text;
    }
}
