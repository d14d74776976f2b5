using System.Globalization;

namespace Kestrova;

/// How a language is written; data/languages.json.
public sealed class LanguageStyle
{
    public string Name = "English", Code = "en", Group = ",", Decimal = ".";

    /// The first day of a month, where that isn't a plain number.
    public string First = "1";

    /// Small letters whose capitals differ from those of other languages.
    public Dictionary<string, string> Capitals = [];

    /// How much larger its letters should be. Nothing uses this.
    public float SizeIncrease;

    public NumberFormatInfo Numbers => field ??= new()
    {
        NumberGroupSeparator = Group,
        NumberDecimalSeparator = Decimal,
        PercentGroupSeparator = Group,
        PercentDecimalSeparator = Decimal,
    };

    public static Dictionary<string, LanguageStyle> ReadAll() =>
        (HVJsonHelper.Deserialize<List<LanguageStyle>>(Resources.Text("languages.json")) ?? [])
            .ToDictionary(style => style.Name);
}
