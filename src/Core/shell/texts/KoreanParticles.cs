namespace Kestrova;

/// <summary>Korean particles follow the sound before them, so texts name both forms behind a value: "{0}을(를)".</summary>
static class KoreanParticles
{
    const int Syllables = 0xAC00;
    const int Ends = 28;
    const int EndsInL = 8;

    /// <summary>Both forms as texts write them, the form after a consonant, and the form after a vowel.</summary>
    static readonly (string Both, string Closed, string Open)[] all = [("을(를)", "을", "를"), ("은(는)", "은", "는"), ("(으)로", "으로", "로")];

    public static string Choose(string text)
    {
        foreach (var (both, closed, open) in all)
            for (var at = text.IndexOf(both); at >= 0; at = text.IndexOf(both, at + 1))
                if (at > 0 && char.IsLetterOrDigit(text[at - 1]))
                {
                    var end = EndOf(text[at - 1]);
                    var isOpen = end == 0 || (end == EndsInL && open == "로");
                    text = text[..at] + (isOpen ? open : closed) + text[(at + both.Length)..];
                }

        return text;
    }

    /// <summary>Which consonant a letter or digit ends in when it is read aloud; 0 for none.</summary>
    static int EndOf(char letter) => letter switch
    {
        >= '가' and <= '힣' => (letter - Syllables) % Ends,
        '1' or '7' or '8' or 'l' or 'L' => EndsInL,
        '0' or '3' or '6' or 'm' or 'M' or 'n' or 'N' => 1,
        _ => 0,
    };
}
