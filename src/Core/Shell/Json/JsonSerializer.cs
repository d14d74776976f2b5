using Json = System.Text.Json.JsonSerializer;

namespace Kestrova.Services;

/// <summary>JSON between the game and its own services. Unlike with HVJsonHelper, errors reach the caller.</summary>
public static class JsonSerializer
{
    public static string Serialize(object? target) => Json.Serialize(target, JsonOptions.Default);
    public static T? Deserialize<T>(string jsonString) => Json.Deserialize<T>(jsonString, JsonOptions.Default);
}
