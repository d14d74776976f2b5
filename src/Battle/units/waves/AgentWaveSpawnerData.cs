using System.Text.Json;

namespace Kestrova;

/// Nothing in the game uses this. Reads a spawner from a layout file, which refers to points by their numbers in three lists.
public static class AgentWaveSpawnerData
{
    public const string DATA_ENABLED = "E", DATA_ACTIVE = "A", DATA_PROX = "P", DATA_DEST_MODE = "M", DATA_DEST = "D",
        DATA_PANIC_MODE = "PM", DATA_PANIC_DEST = "PD", DATA_WAVES_NAMES = "WN", DATA_WAVES = "W";

    const float Room = 10;

    public static void Load(SceneObject obj, JsonElement data, List<SceneObject> dests, List<SceneObject> spawns, List<SceneObject> nodes)
    {
        var spawner = obj.GetOrAdd<AgentWaveSpawner>();
        (spawner.On, spawner.m_Active) = (data.Flag(DATA_ENABLED), data.Flag(DATA_ACTIVE));
        spawner.m_MinimumSpawnProximity = data.Number(DATA_PROX, Room);

        var (way, flight) = (spawner.destinationModifier ??= new(), spawner.destinationPanicModifier ??= new());
        (way.traversalMode, flight.traversalMode) =
            (data.Named(DATA_DEST_MODE, TraverseMode.NONE), data.Named(DATA_PANIC_MODE, TraverseMode.NONE));
        way.potentialDestinations = data.Picks(DATA_DEST, dests) ?? [];
        flight.potentialDestinations = data.Picks(DATA_PANIC_DEST, dests) ?? flight.potentialDestinations;

        if (data.Items(DATA_WAVES_NAMES) is { } names)
            spawner.m_NextWaveSpawnerFindByNameList =
                [.. names.Select(name => Utility.ParseEnum(WaveSpawnerName.None, name.AsText()))];
        if (data.Items(DATA_WAVES) is { } waves)
            spawner.m_WaveSpawnList = [.. waves.Select(wave => AgentWaveSpawnerWaveData.Load(obj, wave.Record(), dests, spawns, nodes))];
    }
}
