using System.Text.Json;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Reads from a layout file a spawner whose units follow paths.</summary>
public static class WaveSpawnerData
{
    const float DefaultProximity = 10;

    public static void Load(SceneObject obj, JsonElement data, List<SceneObject> dests, List<SceneObject> spawns, List<SceneObject> nodes)
    {
        var spawner = obj.GetOrAdd<WaveSpawnerScript>();
        spawner.On = data.GetBool("E");
        spawner.m_Active = data.GetBool("A");
        spawner.m_SignalWhenExhausted = data.GetBool("SG");
        spawner.m_MinimumSpawnProximity = data.GetFloat("P", DefaultProximity);
        spawner.m_NextWaveSpawnerList = [];
        if (data.GetItems("WX") is [_, ..] next)
            spawner.m_NextWaveSpawnerNameList = [.. next.Select(name => name.AsText())];

        if (data.GetItems("WN") is { } names)
            spawner.m_NextWaveSpawnerFindByNameList = [.. names.Select(name => Utility.ParseEnum(WaveSpawnerName.None, name.AsText()))];

        if (data.GetItems("W") is { } waves)
            spawner.m_WaveSpawnList = [.. waves.Select(wave => WaveSpawnerWaveData.Load(obj, wave.RequireRecord(), dests, spawns, nodes))];
    }
}
