using System.Text.Json;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Reads a spawner from a layout file, which refers to points by their numbers in three lists.</summary>
public static class AgentWaveSpawnerData
{
    public const string DATA_ENABLED = "E";
    public const string DATA_ACTIVE = "A";
    public const string DATA_PROX = "P";
    public const string DATA_DEST_MODE = "M";
    public const string DATA_DEST = "D";
    public const string DATA_PANIC_MODE = "PM";
    public const string DATA_PANIC_DEST = "PD";
    public const string DATA_WAVES_NAMES = "WN";
    public const string DATA_WAVES = "W";

    const float DefaultProximity = 10;

    public static void Load(SceneObject obj, JsonElement data, List<SceneObject> dests, List<SceneObject> spawns, List<SceneObject> nodes)
    {
        var spawner = obj.GetOrAdd<AgentWaveSpawner>();
        spawner.On = data.GetBool(DATA_ENABLED);
        spawner.m_Active = data.GetBool(DATA_ACTIVE);
        spawner.m_MinimumSpawnProximity = data.GetFloat(DATA_PROX, DefaultProximity);

        spawner.destinationModifier ??= new();
        spawner.destinationPanicModifier ??= new();
        var modifier = spawner.destinationModifier;
        var panicModifier = spawner.destinationPanicModifier;
        modifier.traversalMode = data.EnumValue(DATA_DEST_MODE, TraverseMode.NONE);
        panicModifier.traversalMode = data.EnumValue(DATA_PANIC_MODE, TraverseMode.NONE);
        modifier.potentialDestinations = data.GetObjects(DATA_DEST, dests) ?? [];
        panicModifier.potentialDestinations = data.GetObjects(DATA_PANIC_DEST, dests) ?? panicModifier.potentialDestinations;

        if (data.GetItems(DATA_WAVES_NAMES) is { } names)
            spawner.m_NextWaveSpawnerFindByNameList =
                [.. names.Select(name => Utility.ParseEnum(WaveSpawnerName.None, name.AsText()))];

        if (data.GetItems(DATA_WAVES) is { } waves)
            spawner.m_WaveSpawnList = [.. waves.Select(wave => AgentWaveSpawnerWaveData.Load(obj, wave.RequireRecord(), dests, spawns, nodes))];
    }
}
