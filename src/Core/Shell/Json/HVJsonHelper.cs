using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Json = System.Text.Json.JsonSerializer;

namespace Kestrova;

/// <summary>JSON that may come from anywhere: what can't be read or written gives null, and the log says why.</summary>
public static class HVJsonHelper
{
    public static readonly JsonSerializerOptions defaultSerializerSettings = JsonOptions.Create(JsonIgnoreCondition.WhenWritingNull);
    public static readonly JsonSerializerOptions ignoreNullAndDefaultSettings = JsonOptions.Create(JsonIgnoreCondition.WhenWritingDefault);

    public static string? Serialize<T>(T? value, JsonSerializerOptions? settings = null) => value is null
        ? null
        : Try("Serialize", () => Json.Serialize<object>(value, settings ?? defaultSerializerSettings));

    public static T? Deserialize<T>(string? json, JsonSerializerOptions? settings = null) => string.IsNullOrEmpty(json)
        ? default
        : Try("Deserialize", () => Json.Deserialize<T>(json, settings ?? JsonOptions.Default));

    /// <summary>Like <see cref="Deserialize{T}"/>, but also returns null for a text with a null anywhere in it.</summary>
    public static T? DeserializeIfNoNulls<T>(string? json) where T : class => HasNoNulls(Deserialize<JsonNode>(json)) ? Deserialize<T>(json) : null;

    static bool HasNoNulls(JsonNode? node) => node switch
    {
        null => false,
        JsonObject record => record.All(entry => HasNoNulls(entry.Value)),
        JsonArray list => list.All(HasNoNulls),
        _ => true,
    };

    public static object? Deserialize(string? json, Type type) => string.IsNullOrEmpty(json)
        ? null
        : Try("Deserialize", () => Json.Deserialize(json, type, JsonOptions.Default));

    public static byte[]? Serialize_Bytes(object? value) =>
        Try("Serialize_Bytes", () => Json.SerializeToUtf8Bytes(value, JsonOptions.Default));

    public static T? DeserializeObject_Bytes<T>(byte[]? bytes) => bytes is null
        ? default
        : Try("DeserializeObject_Bytes", () => Json.Deserialize<T>(new MemoryStream(bytes), JsonOptions.Default));

    public static T? DeserializeFromFile<T>(string filePath) =>
        Try("DeserializeFromFile", () => DeserializeObject_Bytes<T>(File.ReadAllBytes(filePath)));

    public static bool SerializeToFile(object? value, string filePath) => Try("SerializeToFile", () =>
    {
        SafeFile.Write(filePath, Json.SerializeToUtf8Bytes(value, JsonOptions.Default));
        return true;
    });

    static T? Try<T>(string functionName, Func<T?> work)
    {
        try
        {
            return work();
        }
        catch (Exception error)
        {
            Game.Current.Log.Warn($"HVJsonHelper->{functionName}->>{error.Message}");
            return default;
        }
    }
}
