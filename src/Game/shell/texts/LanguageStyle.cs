using System.Globalization;

namespace Kestrova;

/// How a language writes numbers; data/languages.json.
public sealed class LanguageStyle
{
    public static readonly LanguageStyle English = new() { Name = "English", Code = "en" };

    public string Name = "", Code = "", Group = ",", Decimal = ".";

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
