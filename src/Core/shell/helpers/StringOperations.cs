namespace Kestrova;

public static class StringOperations
{
    /// The duration of a race that was not finished.
    const float NotFinished = 100000;

    /// "02:05.37" for 125.375 seconds and two decimal places. Minutes go beyond 59.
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

    /// Puts values in the places of {0}, {1} and so on, as far as the text has them.
    public static string Fill(this string text, params ReadOnlySpan<string> values)
    {
        for (var i = 0; i < values.Length; i++)
            text = text.Replace($"{{{i}}}", values[i]);
        return KoreanParticles.Choose(text);
    }

    /// "-1,234,567"
    public static string InputCommasIntoNumberString(string numberString)
    {
        for (var at = numberString.Length - 3; at > (numberString.StartsWith('-') ? 1 : 0); at -= 3)
            numberString = numberString.Insert(at, ",");
        return numberString;
    }
}
