using System.Text.Json;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Reads a wave of a <see cref="WaveSpawnerScript"/>.</summary>
public static class WaveSpawnerWaveData
{
    public static WaveSpawnerScript.WaveSpawnInfo Load(SceneObject obj, JsonElement data, List<SceneObject> dests,
        List<SceneObject> spawns, List<SceneObject> nodes) => new()
    {
        m_Active = data.Flag("A"),
        m_WaveStartTime = data.Number("T"),
        m_Looping = data.Flag("L"),
        m_WaitToLoop = data.Flag("LW"),
        m_LoopTime = data.Number("LT"),
        m_WaveTimer = data.Number("TW"),
        m_GroupSpawnList =
            [.. data.Items("G")?.Select(group => WaveSpawnerWaveGroupData.Load(obj, group.Record(), dests, spawns, nodes)) ?? []],
    };
}
