namespace Engine;

/// <summary>Where a line may end: after spaces and hyphens, and between the letters of scripts that write no spaces.</summary>
static class LineBreaks
{
    const string NotFirst = "、。，．：；！？）」』】》〉”’ーっゃゅょぁぃぅぇぉッャュョァィゥェォ々…‥ー";
    const string NotLast = "（「『【《〈“‘";

    /// <summary>Whether the letter at this place may begin a line.</summary>
    public static bool Before(string text, int at)
    {
        var before = text[at - 1];
        var next = text[at];
        if (before is ' ' && (next is '?' or '!' or ':' or ';' or '»' or '%' || (at > 1 && text[at - 2] == '«')))
            return false;   // the French put a space there

        if (before is ' ' or '\u200B' or '\n')
            return next != ' ';

        if (before is '-' or '–' or '—')
            return char.IsLetter(next);

        return (IsIdeograph(before) || IsIdeograph(next)) && next != ' '
            && !NotFirst.Contains(next) && !NotLast.Contains(before) && !char.IsLowSurrogate(next);
    }

    /// <summary>Koreans write spaces and keep their words whole.</summary>
    static bool IsIdeograph(char letter) => letter is >= '\u2E80' and < '\uA000' or >= '\uF900' and < '\uFB00'
        or >= '\uFF00' and < '\uFFA0' or >= '\uD840' and < '\uD888';

    /// <summary>
    /// For a word that is longer than the whole line: Thai and Lao words begin before these vowels; else anywhere but
    /// before a sign that belongs to the letter in front of it.
    /// </summary>
    public static bool InWord(string text, int at, bool anywhere) =>
        text[at] is (>= '\u0E40' and <= '\u0E44') or (>= '\u0EC0' and <= '\u0EC4')
        || (anywhere && !char.IsLowSurrogate(text[at]) && !IsMark(text[at]));

    static bool IsMark(char letter) => char.GetUnicodeCategory(letter) is
        System.Globalization.UnicodeCategory.NonSpacingMark or System.Globalization.UnicodeCategory.SpacingCombiningMark;
}
