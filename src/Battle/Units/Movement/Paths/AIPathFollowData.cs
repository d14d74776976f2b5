using System.Text.Json;
using System.Text.Json.Nodes;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Reads and writes where on a path a placed unit begins.</summary>
public static class AIPathFollowData
{
    public static void Load(AIPathFollowScript follow, JsonElement data, List<SceneObject> nodes)
    {
        follow.On = !data.Has("E") || data.GetBool("E");
        follow.m_NextPathNode = nodes.ElementAtOrDefault(data.GetInt("N", -1));
        if (data.Has("F"))
            follow.forceFollowAssignedPath = data.GetBool("F");
    }

    /// <summary>Writes the next point as its number in <paramref name="nodes"/>, a list of names. What is as in the unit's template is left out.</summary>
    public static JsonObject Pack(AIPathFollowScript? followBase, AIPathFollowScript follow, List<string> nodes)
    {
        var record = new JsonObject();
        if (!follow.On)
            record["E"] = 0;

        if (follow.m_NextPathNode is { } next)
            record["N"] = nodes.IndexOf(next.Name);

        if (followBase != null && followBase.forceFollowAssignedPath != follow.forceFollowAssignedPath)
            record["F"] = follow.forceFollowAssignedPath ? 1 : 0;

        return record;
    }
}
