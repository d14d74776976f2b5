using System.Globalization;

namespace Kestrova;

/// <summary>How a language is written; data/languages.json.</summary>
public sealed class LanguageInfo
{
    public string Name = "English";
    public string Code = "en";
    public string Group = ",";
    public string Decimal = ".";

    /// <summary>The first day of a month, where that isn't a plain number.</summary>
    public string First = "1";

    /// <summary>Small letters whose capitals differ from those of other languages.</summary>
    public Dictionary<string, string> Capitals = [];

    /// <summary>How much larger its letters should be. Nothing uses this.</summary>
    public float SizeIncrease;

    public NumberFormatInfo Numbers => field ??= new()
    {
        NumberGroupSeparator = Group,
        NumberDecimalSeparator = Decimal,
        PercentGroupSeparator = Group,
        PercentDecimalSeparator = Decimal,
    };

    public static Dictionary<string, LanguageInfo> ReadAll() =>
        (HVJsonHelper.Deserialize<List<LanguageInfo>>(Resources.Text("languages.json")) ?? [])
            .ToDictionary(language => language.Name);
}
