using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kestrova.Tests;

/// <summary>The catalogue as it is shipped, and the rows that it was made from.</summary>
public sealed class ShippedData : IDisposable
{
    static readonly JsonSerializerOptions strict = new(JsonOptions.Default)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        PropertyNameCaseInsensitive = false,
    };

    readonly Game game = new();

    public readonly List<string> Faults = [];

    public ShippedData()
    {
        game.Log.Written += (level, text) =>
        {
            if (level == LogLevel.Error)
                Faults.Add(text);
        };
        StaticDataManager.InitFromGenericDTO(LoadGameStaticData.RetrieveGameStaticData("gameData.json"));
        LocalizationPlatform.LoadLocalization();
    }

    /// <summary>Reads the rows of a shipped file. Unlike the game, it throws on an unknown member.</summary>
    public static List<T> Rows<T>(string file) => JsonSerializer.Deserialize<List<T>>(Text(file), strict)!;

    public static List<T> Rows<T>(string file, string member) =>
        JsonSerializer.Deserialize<Dictionary<string, List<T>>>(Text(file), strict)![member];

    static string Text(string file) =>
        Utility.GetFileData($"GameData/{file}.json") ?? throw new FileNotFoundException("Not shipped", file);

    public void Dispose() => game.Dispose();
}
