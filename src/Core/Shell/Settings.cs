namespace Kestrova;

/// <summary>The settings in data/settings.json. Those in data/settings.private.json, if it exists, override them.</summary>
public static class Settings
{
    sealed class Texts
    {
        public readonly Dictionary<string, string> All = Read("settings.json");

        public Texts()
        {
            foreach (var (name, text) in Read("settings.private.json"))
                All[name] = text;
        }

        static Dictionary<string, string> Read(string file) =>
            HVJsonHelper.Deserialize<Dictionary<string, object?>>(Resources.Text(file))?.ToDictionary(pair => pair.Key, pair => $"{pair.Value}") ?? [];
    }

    static readonly PerGame<Texts> texts = new();

    public static string Text(string name) => texts.Value.All.GetValueOrDefault(name, "");
    public static bool IsOn(string name) => bool.TryParse(Text(name), out var isOn) && isOn;
}
