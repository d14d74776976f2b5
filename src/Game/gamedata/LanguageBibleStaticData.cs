namespace Kestrova;

/// All texts in one language.
public sealed class LanguageBibleStaticData
{
    readonly Dictionary<string, string> texts = [];

    /// The language's English name.
    public string pk = "";
    public string displayName = "";

    /// The first text of a key stays.
    public void Add(string key, string text) => texts.TryAdd(key, text);

    public string? GetStringValueFromBible(string key) => texts.GetValueOrDefault(key);

    /// An empty text counts as missing.
    public bool TryGetStringValueFromBible(string key, out string text)
    {
        text = GetStringValueFromBible(key) ?? "";
        return text.Length > 0;
    }
}
