using System.Text;

namespace Kestrova;

public static class StringOperations
{
    /// <summary>The duration of a race that was not finished.</summary>
    const float NotFinished = 100000;

    /// <summary>"02:05.37" for 125.375 seconds and two decimal places. Minutes go beyond 59.</summary>
    public static string ConvertToTimeString(float inSeconds, int decimalPlaces)
    {
        if (inSeconds == NotFinished)
            return "DNF";

        var seconds = Math.Max(inSeconds, 0);
        var whole = (int)seconds;
        var text = $"{whole / 60:D2}:{whole % 60:D2}";
        return decimalPlaces < 1 ? text
            : text + "." + ((int)((seconds - whole) * MathF.Pow(10, decimalPlaces))).ToString("D" + decimalPlaces);
    }

    /// <summary>Puts values in the places of {0}, {1} and so on, as far as the text has them. A player's name may look like a place.</summary>
    public static string Fill(this string text, params ReadOnlySpan<string> values)
    {
        var filled = new StringBuilder();
        for (var at = 0; at < text.Length; at++)
            if (text.AsSpan(at) is ['{', >= '0' and <= '9' and var place, '}', ..] && place - '0' < values.Length)
            {
                filled.Append(values[place - '0']);
                at += 2;
            }
            else
                filled.Append(text[at]);

        return KoreanParticles.Choose($"{filled}");
    }

    /// <summary>"-1,234,567"</summary>
    public static string InputCommasIntoNumberString(string numberString)
    {
        for (var at = numberString.Length - 3; at > (numberString.StartsWith('-') ? 1 : 0); at -= 3)
            numberString = numberString.Insert(at, ",");

        return numberString;
    }
}
