using System.Text.Json;

namespace Services;

/// <summary>The settings that the game and its services share. Those in data/settings.private.json override those in data/settings.json.</summary>
public sealed class GameSettings
{
    readonly Dictionary<string, string> texts = [];

    public GameSettings(string dataFolder)
    {
        foreach (var file in new[] { "settings.json", "settings.private.json" }.Select(name => Path.Combine(dataFolder, name)).Where(File.Exists))
            foreach (var (name, value) in JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(File.ReadAllText(file))!)
                texts[name] = $"{value}";
    }

    /// <summary>A setting as text, empty when it is missing.</summary>
    public string this[string name] => texts.GetValueOrDefault(name, "");
}
