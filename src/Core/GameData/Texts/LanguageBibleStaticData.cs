namespace Kestrova;

/// <summary>A language with all its texts.</summary>
public sealed class LanguageBibleStaticData : StaticRecord
{
    readonly Dictionary<string, string> texts = [];

    /// <summary>The language's name as players read it. Its English name is the key.</summary>
    public string displayName = "";

    public override void CreateData(GenericDTO data)
    {
        pk = data["pk"].AsString ?? "";
        displayName = data["fields"]["display_name"].AsString ?? "";
    }

    /// <summary>The first text of a key stays.</summary>
    public void Add(string key, string text) => texts.TryAdd(key, text);

    public string? GetStringValueFromBible(string key) => texts.GetValueOrDefault(key);

    /// <summary>An empty text counts as missing.</summary>
    public bool TryGetStringValueFromBible(string key, out string text)
    {
        text = GetStringValueFromBible(key) ?? "";
        return text.Length > 0;
    }
}
