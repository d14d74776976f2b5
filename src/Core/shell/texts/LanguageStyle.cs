using System.Globalization;

namespace Kestrova;

/// How a language is written; data/languages.json.
public sealed class LanguageStyle
{
    public string Name = "English", Code = "en", Group = ",", Decimal = ".";

    /// The first day of a month, where that isn't a plain number.
    public string First = "1";

    /// Those of its small letters whose capitals are others than everywhere else.
    public Dictionary<string, string> Capitals = [];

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
