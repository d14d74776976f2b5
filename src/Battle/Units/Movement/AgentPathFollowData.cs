using System.Text.Json;
using System.Text.Json.Nodes;

namespace Kestrova;

/// <summary>
/// Nothing in the game uses this. Reads and writes how a placed unit walks, in a layout file. Values that the file lacks are those of the unit's
/// template.
/// </summary>
public static class AgentPathFollowData
{
    public const string DATA_ENABLED = "E";
    public const string DATA_MODE = "M";
    public const string DATA_DEST = "D";
    public const string DATA_MODE_PANIC = "MP";
    public const string DATA_DEST_PANIC = "DP";

    public static void Load(AgentPathFollowScript follow, JsonElement data, List<SceneObject> dests)
    {
        var isMissing = !data.TryGetProperty(DATA_ENABLED, out _);
        follow.On = isMissing || data.GetInt(DATA_ENABLED, 0) == 1;
        if (data.TryGetProperty(DATA_MODE, out _))
            follow.traversalMode = data.EnumValue(DATA_MODE, TraverseMode.NONE);

        follow.PotentialDestinations = data.GetObjects(DATA_DEST, dests) ?? follow.PotentialDestinations;
        if (data.TryGetProperty(DATA_MODE_PANIC, out _))
            follow.panicTraversalMode = data.EnumValue(DATA_MODE_PANIC, TraverseMode.NONE);

        follow.panicPotentialDestinations = data.GetObjects(DATA_DEST_PANIC, dests) ?? follow.panicPotentialDestinations;
    }

    /// <summary>
    /// Writes the destinations as their numbers in <paramref name="dests"/>, a list of names. Writes a mode only where it differs
    /// from that of <paramref name="followBase"/>, the same component of the unit's template.
    /// </summary>
    public static JsonObject Pack(AgentPathFollowScript? followBase, AgentPathFollowScript follow, List<string>? dests)
    {
        var record = new JsonObject();
        if (!follow.On)
            record[DATA_ENABLED] = 0;

        if (followBase != null && followBase.traversalMode != follow.traversalMode)
            record[DATA_MODE] = $"{follow.traversalMode}";

        record[DATA_DEST] = ToIndices(follow.PotentialDestinations);
        if (followBase != null && followBase.panicTraversalMode != follow.panicTraversalMode)
            record[DATA_MODE_PANIC] = $"{follow.panicTraversalMode}";

        record[DATA_DEST_PANIC] = ToIndices(follow.panicPotentialDestinations);
        return record;

        JsonArray ToIndices(List<SceneObject> places) =>
            dests is null ? [] : [.. places.Where(place => !place.IsGone).Select(place => (JsonNode)dests.IndexOf(place.Name))];
    }
}
