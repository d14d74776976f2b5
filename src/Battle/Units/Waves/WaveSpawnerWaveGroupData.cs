using System.Text.Json;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Reads a group of a <see cref="WaveSpawnerScript"/>.</summary>
public static class WaveSpawnerWaveGroupData
{
    public static WaveSpawnerScript.GroupSpawnInfo Load(SceneObject obj, JsonElement data, List<SceneObject> dests,
        List<SceneObject> spawns, List<SceneObject> nodes) => new()
    {
        m_SpawnPointRef = data.TryGetProperty("P", out var point) ? point.GetObject(obj, dests, spawns, nodes) : null,
        m_SpawnPointFindByName = data.Text("PF") ?? "",
        m_SpawnPrefabList = [.. data.Templates("S")],
        m_SpawnOnGround = data.GetBool("SG"),
        forceFollowAssignedPath = data.GetBool("F"),
    };
}
