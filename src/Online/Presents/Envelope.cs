using System.Text.Json.Nodes;
using Brevix;

namespace Kestrova;

/// <summary>Wraps what players send each other into JSON text: its kind as "type", and the content under a name that belongs to the kind.</summary>
public sealed record Envelope(string Kind, string Name)
{
    public string Wrap(string content) => new JsonObject { ["type"] = Kind, [Name] = content }.ToJsonString();

    /// <summary>The content; null for another kind or an unreadable text, since other players' games write these.</summary>
    public string? Unwrap(string? text) =>
        WireJson.Read(text) is { } read && read.GetValueOrDefault("type") as string == Kind ? read.GetValueOrDefault(Name) as string : null;
}
