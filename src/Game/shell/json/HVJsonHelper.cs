using System.Text.Json;
using System.Text.Json.Serialization;
using Json = System.Text.Json.JsonSerializer;

namespace Kestrova;

/// JSON that may come from anywhere: what can't be read or written gives null, and the log says why.
public static class HVJsonHelper
{
    public static readonly JsonSerializerOptions
        defaultSerializerSettings = JsonForm.Leaving(JsonIgnoreCondition.WhenWritingNull),
        ignoreNullAndDefaultSettings = JsonForm.Leaving(JsonIgnoreCondition.WhenWritingDefault);

    public static string? Serialize<T>(T? value, JsonSerializerOptions? settings = null) => value is null
        ? null
        : Try("write", () => Json.Serialize<object>(value, settings ?? defaultSerializerSettings));

    public static T? Deserialize<T>(string? json, JsonSerializerOptions? settings = null) => string.IsNullOrEmpty(json)
        ? default
        : Try("read", () => Json.Deserialize<T>(json, settings ?? JsonForm.Default));

    static T? Try<T>(string what, Func<T?> work)
    {
        try
        {
            return work();
        }
        catch (Exception error) when (error is JsonException or NotSupportedException or InvalidOperationException)
        {
            Game.Current.Log.Warn($"Can't {what} JSON: {error.Message}");
            return default;
        }
    }
}
