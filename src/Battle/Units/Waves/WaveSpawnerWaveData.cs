using System.Text.Json;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Reads a wave of a <see cref="WaveSpawnerScript"/>.</summary>
public static class WaveSpawnerWaveData
{
    public static WaveSpawnerScript.WaveSpawnInfo Load(SceneObject obj, JsonElement data, List<SceneObject> dests,
        List<SceneObject> spawns, List<SceneObject> nodes) => new()
    {
        m_Active = data.GetBool("A"),
        m_WaveStartTime = data.GetFloat("T"),
        m_Looping = data.GetBool("L"),
        m_WaitToLoop = data.GetBool("LW"),
        m_LoopTime = data.GetFloat("LT"),
        m_WaveTimer = data.GetFloat("TW"),
        m_GroupSpawnList =
            [.. data.GetItems("G")?.Select(group => WaveSpawnerWaveGroupData.Load(obj, group.RequireRecord(), dests, spawns, nodes)) ?? []],
    };
}
