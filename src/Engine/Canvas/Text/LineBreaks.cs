namespace Engine;

/// <summary>Where a line may end: after spaces and hyphens, and between the letters of scripts that write no spaces.</summary>
static class LineBreaks
{
    const string ForbiddenLineStarts = "、。，．：；！？）」』】》〉”’ーっゃゅょぁぃぅぇぉッャュョァィゥェォ々…‥ー";
    const string ForbiddenLineEnds = "（「『【《〈“‘";

    /// <summary>Whether the letter at this place may begin a line.</summary>
    public static bool CanBreakBefore(string text, int index)
    {
        var before = text[index - 1];
        var next = text[index];
        if (before is ' ' && (next is '?' or '!' or ':' or ';' or '»' or '%' || (index > 1 && text[index - 2] == '«')))
            return false;   // the French put a space there

        if (before is ' ' or '\u200B' or '\n')
            return next != ' ';

        if (before is '-' or '–' or '—')
            return char.IsLetter(next);

        return (IsIdeograph(before) || IsIdeograph(next)) && next != ' '
            && !ForbiddenLineStarts.Contains(next) && !ForbiddenLineEnds.Contains(before) && !char.IsLowSurrogate(next);
    }

    /// <summary>Koreans write spaces and keep their words whole.</summary>
    static bool IsIdeograph(char letter) => letter is >= '\u2E80' and < '\uA000' or >= '\uF900' and < '\uFB00'
        or >= '\uFF00' and < '\uFFA0' or >= '\uD840' and < '\uD888';

    /// <summary>
    /// For a word that is longer than the whole line: whether the next line may begin at this place. Thai and Lao write no spaces, but new words
    /// begin before these vowels. With <paramref name="anywhere"/>, any place will do but one before a sign that belongs to the letter in front of it.
    /// </summary>
    public static bool CanBreakInWord(string text, int index, bool anywhere) =>
        text[index] is (>= '\u0E40' and <= '\u0E44') or (>= '\u0EC0' and <= '\u0EC4')
        || (anywhere && !char.IsLowSurrogate(text[index]) && !IsMark(text[index]));

    static bool IsMark(char letter) => char.GetUnicodeCategory(letter) is
        System.Globalization.UnicodeCategory.NonSpacingMark or System.Globalization.UnicodeCategory.SpacingCombiningMark;
}
