namespace Tovel.Content;

/// <summary>Makes the levels that one topic carries: under its title, or with its key word to be guessed.</summary>
sealed class TopicMaker(Stock stock)
{
    const int Distance = 3000;
    const int FewestRows = 5;

    public Draft? Make(int number, Kind kind, int rows)
    {
        // A topic that comes back rather comes as the other kind.
        var topics = stock.Topics
            .Where(topic => number - topic.LastLevel >= Distance && topic.Key.IsFree(number))
            .OrderBy(topic => topic.LastLevel + (topic.LastKind == kind ? 600 : 0))
            .ToList();
        for (; rows >= FewestRows; rows--)
        {
            foreach (var topic in topics.Take(60))
            {
                if (Build(topic, number, kind, rows) is not { } draft) continue;
                (topic.LastLevel, topic.LastKind) = (number, kind);
                return draft;
            }
        }
        return null;
    }

    Draft? Build(Topic topic, int number, Kind kind, int rows)
    {
        bool guessed = kind == Kind.GuessTheKey;
        var draft = new Draft(number, kind, rows, guessed ? null : topic.Title) { Detail = topic.NumberOfKey };
        if (guessed && (topic.Question == null || !draft.TryAdd(new Row(topic.Key, topic.Question)))) return null;
        // Under a title, the key word comes last and ties the rows together.
        if (!guessed && !draft.TryAdd(topic.Key, Role.Last) && !draft.TryAdd(topic.Key, Role.Middle)) return null;

        var members = topic.Members.OrderBy(member => member.Clue.LastLevel + stock.Random.Next(1000));
        foreach (var (word, clue) in members)
        {
            bool tooRare = word.Difficulty == 3 && draft.Rows.Exists(row => row.Word.Difficulty == 3);
            if (draft.Rows.Count < rows && !tooRare) draft.TryAdd(new Row(word, clue));
        }
        if (draft.Rows.Count < rows) return null;

        var key = draft.Rows[0];
        var easiest = draft.Rows.Skip(1).MinBy(row => (row.Word.Difficulty, row.Word.Text.Length))!;
        draft.Rows.Remove(key);
        draft.Rows.Remove(easiest);
        draft.Rows.Insert(0, easiest);
        draft.Rows.Insert(guessed ? 0 : draft.Rows.Count, key);
        return draft;
    }
}
