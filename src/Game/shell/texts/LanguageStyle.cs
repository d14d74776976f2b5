using System.Globalization;

namespace Kestrova;

/// How a language writes numbers; data/languages.json.
public sealed class LanguageStyle
{
    public string Name = "English", Code = "en", Group = ",", Decimal = ".";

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
