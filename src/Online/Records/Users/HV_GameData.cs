using System.Text.Json.Nodes;
using Brevix;

namespace Kestrova;

/// <summary>Texts that the game keeps about a player, besides the profile. Other players' games read them, too.</summary>
public sealed class HV_GameData
{
    const string TypeName = "HV_Async.HV_GameData";

    public string userName = "";
    public readonly OrderedDictionary<string, string> attribs = [];

    /// <summary>Null for another type or unreadable JSON, since others wrote it.</summary>
    public static HV_GameData? Create(string? json)
    {
        if (WireJson.Read(json) is not { } read || read.GetValueOrDefault("type") as string != TypeName)
            return null;

        var data = new HV_GameData { userName = read.GetValueOrDefault("userName") as string ?? "" };
        foreach (var (key, value) in (read.GetValueOrDefault("attribs") as JsonMap)?.MembersAsText ?? [])
            data.SetAttribute(key, value);

        return data;
    }

    public string ToJson() => new JsonObject
    {
        ["type"] = TypeName,
        ["userName"] = userName,
        ["attribs"] = new JsonObject(attribs.Select(attribute => KeyValuePair.Create(attribute.Key, (JsonNode?)attribute.Value))),
    }.ToJsonString();

    public string? GetAttribute(string? key) => attribs.GetValueOrDefault(key ?? "");

    /// <summary>Sets a text; an empty one removes the key.</summary>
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

    /// <summary>Saves the texts in the profile of the logged-in player.</summary>
    public void UpdateAttributes() => HV_AsyncMultiplayer.Instance?.UpdateGameData(userName);
}
