using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kestrova;

/// <summary>
/// How this game reads and writes JSON: public fields count, names match in any letter case, and values of unknown
/// kind become plain ones (text, long, double, bool, list, dictionary).
/// </summary>
public static class JsonOptions
{
    public static readonly JsonSerializerOptions Default = Create(JsonIgnoreCondition.Never);

    public static JsonSerializerOptions Create(JsonIgnoreCondition ignoreCondition) => new()
    {
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        DefaultIgnoreCondition = ignoreCondition,
        Converters = { new PlainValueConverter() },
    };
}
