using System.Text.Json;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Reads a wave of a spawner.</summary>
public static class AgentWaveSpawnerWaveData
{
    public const string DATA_ACTIVE = "A";
    public const string DATA_TIMER = "T";
    public const string DATA_TIMER_RAND = "TR";
    public const string DATA_LOOP = "L";
    public const string DATA_LOOP_WAIT = "LW";
    public const string DATA_LOOP_TIMER = "LT";
    public const string DATA_LOOP_TIMER_RAND = "LTR";
    public const string DATA_TIMER_WAVE = "TW";
    public const string DATA_GROUPS = "G";
    public const string DATA_TUTORIAL = "Tut";

    public static WaveSpawnInfo Load(SceneObject obj, JsonElement data, List<SceneObject> dests, List<SceneObject> spawns,
        List<SceneObject> nodes) => new()
    {
        m_Active = data.GetBool(DATA_ACTIVE),
        m_WaveStartTime = data.GetFloat(DATA_TIMER),
        m_WaveStartTimeRandAdd = data.GetFloat(DATA_TIMER_RAND),
        m_Looping = data.GetBool(DATA_LOOP),
        m_WaitToLoop = data.GetBool(DATA_LOOP_WAIT),
        m_LoopTime = data.GetFloat(DATA_LOOP_TIMER),
        m_LoopTimeRandAdd = data.GetFloat(DATA_LOOP_TIMER_RAND),
        m_WaveTimer = data.GetFloat(DATA_TIMER_WAVE),
        m_GroupSpawnList =
            [.. data.GetItems(DATA_GROUPS)?.Select(group => AgentWaveSpawnerWaveGroupData.Load(obj, group.RequireRecord(), dests, spawns, nodes)) ?? []],
    };
}
