namespace Kestrova;

/// All texts in one language.
public sealed class LanguageBibleStaticData : StaticRecord
{
    readonly Dictionary<string, string> texts = [];

    /// The language's English name is its key; this one is shown.
    public string displayName = "";

    public override void CreateData(GenericDTO data) =>
        (pk, displayName) = (data["pk"].AsString ?? "", data["fields"]["display_name"].AsString ?? "");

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
