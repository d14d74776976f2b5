using System.Text.Json.Nodes;
using Brevix;

namespace Kestrova;

/// The text in which something small travels between players: of which kind it is, and under a name of that kind what it is.
public sealed record Envelope(string Kind, string Name)
{
    public string Wrap(string content) => new JsonObject { ["type"] = Kind, [Name] = content }.ToJsonString();

    /// Nothing when it is of another kind, or anything at all: others wrote it.
    public string? Unwrap(string? text) =>
        WireJson.Read(text) is { } read && read.GetValueOrDefault("type") as string == Kind ? read.GetValueOrDefault(Name) as string : null;
}
