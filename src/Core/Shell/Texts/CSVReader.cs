namespace Kestrova;

/// <summary>Reads tables whose cells stand between separators. A quoted part may hold separators and line breaks.</summary>
public static class CSVReader
{
    public static List<string[]> ReadCSV(string text, char separator)
    {
        text = text.TrimStart('\uFEFF').Replace("\r\n", "\n");   // as spreadsheets save them
        var rows = new List<string[]>();
        var cells = new List<string>();
        var start = 0;
        var isQuoted = false;
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == '"')
                isQuoted = !isQuoted;   // a doubled quote switches twice

            if (isQuoted || (text[i] != separator && text[i] != '\n'))
                continue;

            cells.Add(Unquote(text[start..i]));
            start = i + 1;
            if (text[i] == '\n')
                EndRow();
        }

        if (start < text.Length)
            cells.Add(Unquote(text[start..]));

        if (cells.Count > 0)
            EndRow();

        return rows;

        void EndRow()
        {
            rows.Add([.. cells]);
            cells.Clear();
        }
    }

    static string Unquote(string text)
    {
        if (text.Length > 1 && text[0] == '"' && text[^1] == '"')
            text = text[1..^1];

        return text.Replace("\"\"", "\"");
    }
}
