using System.Text.Json.Nodes;
using Brevix;

namespace Kestrova;

/// What the game keeps of a player beside his profile, as texts. Other games read it, too.
public sealed class HV_GameData
{
    const string TypeName = "HV_Async.HV_GameData";

    public string userName = "";
    public readonly OrderedDictionary<string, string> attribs = [];

    /// None when it is of another kind, or no JSON: others wrote it.
    public static HV_GameData? Create(string? json)
    {
        if (WireJson.Read(json) is not { } read || read.GetValueOrDefault("type") as string != TypeName)
            return null;
        var data = new HV_GameData { userName = read.GetValueOrDefault("userName") as string ?? "" };
        foreach (var (key, value) in (read.GetValueOrDefault("attribs") as JsonMap)?.Texts ?? [])
            data.SetAttribute(key, value);
        return data;
    }

    public string ToJson() => new JsonObject
    {
        ["type"] = TypeName,
        ["userName"] = userName,
        ["attribs"] = new JsonObject(attribs.Select(one => KeyValuePair.Create(one.Key, (JsonNode?)one.Value))),
    }.ToJsonString();

    public string? GetAttribute(string? key) => attribs.GetValueOrDefault(key ?? "");

    /// An empty value removes it.
    public void SetAttribute(string? key, string? value)
    {
        if (string.IsNullOrEmpty(key))
            return;
        if (string.IsNullOrEmpty(value))
            attribs.Remove(key);
        else
            attribs[key] = value;
    }

    public void DeleteAttribute(string? key) => SetAttribute(key, null);

    /// Keeps it in the profile of the player who is logged in.
    public void UpdateAttributes() => HV_AsyncMultiplayer.Instance?.UpdateGameData(userName);
}
