namespace Kestrova;

/// <summary>Korean particles follow the sound before them, so texts name both forms behind a value: "{0}을(를)".</summary>
static class KoreanParticles
{
    const int FirstSyllable = 0xAC00;
    const int EndingCount = 28;
    const int EndingL = 8;

    /// <summary>Stands for all endings but L, which particles treat alike.</summary>
    const int OtherEnding = 1;

    /// <summary>Both forms as texts write them, the form after a consonant, and the form after a vowel.</summary>
    static readonly (string Both, string Closed, string Open)[] particles = [("을(를)", "을", "를"), ("은(는)", "은", "는"), ("(으)로", "으로", "로")];

    public static string Choose(string text)
    {
        foreach (var (both, closed, open) in particles)
            for (var index = text.IndexOf(both); index >= 0; index = text.IndexOf(both, index + 1))
                if (index > 0 && char.IsLetterOrDigit(text[index - 1]))
                {
                    var end = GetFinalConsonant(text[index - 1]);
                    var isOpen = end == 0 || (end == EndingL && open == "로");
                    text = text[..index] + (isOpen ? open : closed) + text[(index + both.Length)..];
                }

        return text;
    }

    /// <summary>The final consonant of a letter or digit that is read aloud; 0 when it ends in a vowel.</summary>
    static int GetFinalConsonant(char letter) => letter switch
    {
        >= '가' and <= '힣' => (letter - FirstSyllable) % EndingCount,
        '1' or '7' or '8' or 'l' or 'L' => EndingL,
        '0' or '3' or '6' or 'm' or 'M' or 'n' or 'N' => OtherEnding,
        _ => 0,
    };
}
