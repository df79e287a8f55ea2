using System.Text;

namespace Tovel.Game;

/// <summary>Splits comma-separated text into records. Empty lines and lines that begin with # are skipped.</summary>
internal sealed class Csv(string file, string text)
{
    private int at = text.StartsWith('\uFEFF') ? 1 : 0;
    private int line = 1;

    /// <summary>The line on which the last record began.</summary>
    public int Line { get; private set; }

    private bool AtLineEnd => at == text.Length || text[at] is '\r' or '\n';

    /// <summary>The cells of the next record; null at the end of the text.</summary>
    public List<string>? Next()
    {
        while (at < text.Length && (AtLineEnd || text[at] == '#'))
            SkipLine();
        if (at == text.Length)
            return null;

        Line = line;
        var cells = new List<string>();
        while (true)
        {
            cells.Add(!AtLineEnd && text[at] == '"' ? Quoted(cells.Count + 1) : Plain());
            if (AtLineEnd)
                return cells;
            if (text[at++] != ',')
                throw new TableException(file, line, cells.Count, "a comma must follow the closing quote");
        }
    }

    private void SkipLine()
    {
        var end = text.IndexOf('\n', at);
        at = end < 0 ? text.Length : end + 1;
        line++;
    }

    private string Plain()
    {
        var start = at;
        while (!AtLineEnd && text[at] != ',')
            at++;
        return text[start..at];
    }

    private string Quoted(int column)
    {
        var cell = new StringBuilder();
        for (at++; at < text.Length; at++)
        {
            // A doubled quote stands for one; a single one closes the cell.
            if (text[at] == '"' && (++at == text.Length || text[at] != '"'))
                return cell.ToString();
            if (text[at] == '\n')
                line++;
            if (text[at] != '\r')
                cell.Append(text[at]);
        }
        throw new TableException(file, Line, column, "the quote is never closed");
    }
}
