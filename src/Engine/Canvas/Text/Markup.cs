using SkiaSharp;

namespace Engine;

/// <summary>How a stretch of text looks.</summary>
sealed record TextStyle(Font Font, SKColor? Colour = null, string? Link = null, string? Icon = null);

/// <summary>
/// Takes the marks out of a text: "&lt;b&gt;", "&lt;size=70&gt;", "&lt;color=#FFC300&gt;", "&lt;link=terms&gt;" with their ends, "&lt;icon=cash&gt;"
/// and "&lt;br&gt;". What is no mark stays as it was written, so that players may type "&lt;3".
/// </summary>
public static class Markup
{
    /// <summary>Stands in the plain text where an icon goes.</summary>
    internal const char IconLetter = '\uFFFC';

    /// <summary>Shows a text letter by letter as somebody typed it, even where it looks like a mark or is a key of the game's texts.</summary>
    public static string Escape(string text) => "<>" + text.Replace("<", "<lt>");

    internal static (string Text, List<(int Start, TextStyle Style)> Styles) Read(string text, Font font)
    {
        var styles = new List<(int, TextStyle)> { (0, new(font)) };
        if (!text.Contains('<'))
            return (text, styles);

        var plain = new System.Text.StringBuilder(text.Length);
        var open = new Stack<(string Name, TextStyle Before)>();
        for (var i = 0; i < text.Length; i++)
        {
            var end = text[i] == '<' ? text.IndexOf('>', i) : -1;
            if (end < 0 || !Apply(text[(i + 1)..end], plain, styles, open))
                plain.Append(text[i]);
            else
                i = end;
        }

        return (plain.ToString(), styles);
    }

    static bool Apply(string mark, System.Text.StringBuilder plain, List<(int, TextStyle)> styles,
        Stack<(string Name, TextStyle Before)> open)
    {
        var (_, currentStyle) = styles[^1];
        if (mark.StartsWith('/'))
        {
            if (!open.TryPeek(out var last) || last.Name != mark[1..])
                return false;

            styles.Add((plain.Length, open.Pop().Before));
            return true;
        }

        var parts = mark.Split('=', 2);
        var value = parts.Length > 1 ? parts[1].Trim('"') : "";
        switch (parts[0])
        {
            case "" when mark == "":
                return true;
            case "lt":
                plain.Append('<');
                return true;
            case "br":
                plain.Append('\n');
                return true;
            case "icon" when Icons.Find(value) != null:
                styles.Add((plain.Length, currentStyle with { Icon = value }));
                plain.Append(IconLetter);
                styles.Add((plain.Length, currentStyle));
                return true;
        }

        var next = parts[0] switch
        {
            "b" => currentStyle with { Font = currentStyle.Font with { Weight = Weight.Bold } },
            "color" when ColourOf(value) is { } colour => currentStyle with { Colour = colour },
            "size" when float.TryParse(value, out var size) && size is > 0 and <= 200 =>
                currentStyle with { Font = currentStyle.Font with { Size = size } },
            "link" => currentStyle with { Link = value },
            _ => null,
        };
        if (next is null)
            return false;

        open.Push((parts[0], currentStyle));
        styles.Add((plain.Length, next));
        return true;
    }

    static SKColor? ColourOf(string value) => value switch
    {
        "red" => Look.Bad,
        "yellow" => Look.Gold,
        "orange" => Look.Amber,
        "lime" or "green" => Look.Good,
        "olive" => Look.Infected,
        "blue" => Look.Friend,
        "white" => Look.PrimaryText,
        _ => Look.ParseColour(value),
    };
}
