using System.Globalization;

namespace Kestrova;

/// How a language is written; data/languages.json.
public sealed class LanguageStyle
{
    public string Name = "English", Code = "en", Group = ",", Decimal = ".";

    /// By how much its letters want to be larger.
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
