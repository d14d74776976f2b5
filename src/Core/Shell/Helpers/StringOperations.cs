using System.Text;

namespace Kestrova;

public static class StringOperations
{
    /// <summary>The duration of a race that was not finished.</summary>
    const float UnfinishedDuration = 100000;

    /// <summary>"02:05.37" for 125.375 seconds and two decimal places. Minutes go beyond 59.</summary>
    public static string ConvertToTimeString(float inSeconds, int decimalPlaces)
    {
        if (inSeconds == UnfinishedDuration)
            return "DNF";

        var seconds = Math.Max(inSeconds, 0);
        var wholeSeconds = (int)seconds;
        var text = $"{wholeSeconds / 60:D2}:{wholeSeconds % 60:D2}";
        if (decimalPlaces < 1)
            return text;

        var fraction = (int)((seconds - wholeSeconds) * MathF.Pow(10, decimalPlaces));
        return text + "." + fraction.ToString($"D{decimalPlaces}");
    }

    /// <summary>Replaces {0}, {1} and so on with the values. A value that looks like a placeholder itself, as a player's name may, stays as it is.</summary>
    public static string Fill(this string text, params ReadOnlySpan<string> values)
    {
        var result = new StringBuilder();
        for (var index = 0; index < text.Length; index++)
            if (text.AsSpan(index) is ['{', var digit, '}', ..] && char.IsAsciiDigit(digit) && digit - '0' < values.Length)
            {
                result.Append(values[digit - '0']);
                index += 2;
            }
            else
                result.Append(text[index]);

        return KoreanParticles.Choose($"{result}");
    }

    /// <summary>"-1,234,567"</summary>
    public static string InputCommasIntoNumberString(string numberString)
    {
        var firstDigit = numberString.StartsWith('-') ? 1 : 0;
        for (var index = numberString.Length - 3; index > firstDigit; index -= 3)
            numberString = numberString.Insert(index, ",");

        return numberString;
    }
}
