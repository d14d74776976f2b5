using System.Text.Json;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Reads a group of a wave.</summary>
public static class AgentWaveSpawnerWaveGroupData
{
    public const string DATA_POINT = "P";
    public const string DATA_POINT_FIND = "PF";
    public const string DATA_POINT_RAND = "PR";
    public const string DATA_POINT_LIST = "PRL";
    public const string DATA_SPAWNS = "S";
    public const string DATA_SPAWN_GROUND = "SG";
    public const string DATA_SPAWN_RAND = "SR";
    public const string DATA_SPAWN_RAND_LIST = "SRL";
    public const string DATA_SPAWN_NUM = "SN";

    public static GroupSpawnInfo Load(SceneObject obj, JsonElement data, List<SceneObject> dests, List<SceneObject> spawns,
        List<SceneObject> nodes)
    {
        var group = new GroupSpawnInfo
        {
            m_SpawnPointRef = data.TryGetProperty(DATA_POINT, out var point) ? Point(point) : null,
            m_SpawnPointFindByName = data.Text(DATA_POINT_FIND) ?? "",
            m_useRandSpawn = data.GetBool(DATA_POINT_RAND),
            m_SpawnTemplateList = [.. data.Templates(DATA_SPAWNS)],
            m_SpawnOnGround = data.GetBool(DATA_SPAWN_GROUND),
            m_useRandSpawnTemplateList = data.GetBool(DATA_SPAWN_RAND),
        };
        if (group.m_useRandSpawn)
            group.m_RandSpawnPointRef = [.. data.GetItems(DATA_POINT_LIST)?.Select(Point).OfType<SceneObject>() ?? []];

        if (group.m_useRandSpawnTemplateList)
        {
            group.m_randSpawnList = [.. data.GetItems(DATA_SPAWN_RAND_LIST)?.SelectMany(ReadWeighted) ?? []];
            group.m_numRandSpawn = data.GetInt(DATA_SPAWN_NUM, 0);
        }

        return group;

        SceneObject? Point(JsonElement reference) => reference.GetObject(obj, dests, spawns, nodes);
    }

    static IEnumerable<RandomSpawn> ReadWeighted(JsonElement pair)
    {
        if (pair.GetItems() is not [var path, var share] || Resources.Template(path.AsText()) is not { } template)
            yield break;

        var weight = Utility.ParseStrToFloat(share.AsText(), 0);
        if (weight > 0)
            yield return new(template, weight);
    }
}
