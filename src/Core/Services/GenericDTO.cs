using System.Text.Json;
using System.Text.Json.Nodes;

namespace Kestrova;

/// <summary>A node of any JSON document. It can always be read: what isn't there reads as empty.</summary>
public sealed class GenericDTO(JsonNode? node)
{
    static readonly JsonDocumentOptions lenient = new()
    {
        AllowTrailingCommas = true,
        AllowDuplicateProperties = false,
        CommentHandling = JsonCommentHandling.Skip,
    };

    public GenericDTO(string json) : this(Parse(json)) { }

    static JsonNode? Parse(string json)
    {
        try
        {
            return JsonNode.Parse(json, documentOptions: lenient);
        }
        catch (JsonException error)
        {
            Game.Current.Log.Error($"A document is no JSON: {error.Message}");
            return null;
        }
    }

    public GenericDTO this[string key] => new((node as JsonObject)?[key]);

    /// <summary>As written in the document; null when the node isn't there.</summary>
    public string? AsString => node switch
    {
        null => null,
        JsonValue value => value.ToString(),
        _ => "",
    };

    public int AsInt => int.TryParse(AsString, out var number) ? number : 0;

    /// <summary>False for "false" in any letter case, an empty text and a missing node; true for all other texts.</summary>
    public bool AsBool => RudidGameData.AsBool(AsString);

    public bool HasKey(string key) => this[key].AsString != null;

    public IReadOnlyList<GenericDTO> AsArray => node is JsonArray all ? [.. all.Select(item => new GenericDTO(item))] : [];

    /// <summary>The members in document order. A node without members gives itself, under "json".</summary>
    public Dictionary<string, GenericDTO> GetChildsAsDictionary() => node is JsonObject { Count: > 0 } members
        ? members.ToDictionary(member => member.Key, member => new GenericDTO(member.Value))
        : new() { ["json"] = this };

    public override string ToString() => node?.ToJsonString() ?? "";
}
