using System.Text.RegularExpressions;

namespace Kestrova;

/// <summary>
/// The waves of a mission: "0:6R+1J 45:8R ↻40" is six R and a J at once, eight R after 45 seconds, and those again every 40. An R' is an R
/// who takes another way.
/// </summary>
public sealed partial record Timetable(List<Timetable.Wave> Waves, float RepeatInterval)
{
    public sealed record Wave(float At, List<(int Count, string Letter)> Units);

    [GeneratedRegex(@"^(\d+):((?:\d+\p{L}'*\+?)+)$")]
    private static partial Regex WavePattern();

    [GeneratedRegex(@"(\d+)(\p{L}'*)")]
    private static partial Regex UnitPattern();

    [GeneratedRegex(@"\p{L}'*")]
    private static partial Regex LetterPattern();

    /// <summary>Lists the letters in a text: "RP'" has R and P'.</summary>
    public static HashSet<string> FindLetters(string text) => [.. LetterPattern().Matches(text).Select(letter => letter.Value)];

    /// <summary>Throws a FormatException that names what can't be read.</summary>
    public static Timetable Parse(string text)
    {
        var waves = new List<Wave>();
        var repeatInterval = 0f;
        foreach (var part in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (part.StartsWith('↻') && float.TryParse(part[1..], out var interval))
                repeatInterval = interval;
            else if (WavePattern().Match(part) is { Success: true } wave)
                waves.Add(new(float.Parse(wave.Groups[1].Value), [.. UnitPattern().Matches(wave.Groups[2].Value)
                    .Select(unit => (int.Parse(unit.Groups[1].Value), unit.Groups[2].Value))]));
            else
                throw new FormatException($"'{part}' is no wave: write seconds, a colon and units, like 45:6R+1J.");

        return new(waves, repeatInterval);
    }
}
