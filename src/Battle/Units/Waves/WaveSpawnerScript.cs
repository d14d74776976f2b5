namespace Kestrova;

/// <summary>
/// Sends units in waves, each to its place, and then hands over to the next spawners of its chain. The game's missions have
/// <see cref="AgentWaveSpawner"/> instead, a separate class.
/// </summary>
public sealed partial class WaveSpawnerScript : WaveSender<WaveSpawnerScript.WaveSpawnInfo>
{
    public List<WaveSpawnInfo> m_WaveSpawnList = [];

    protected override IReadOnlyList<WaveSpawnInfo> Waves => m_WaveSpawnList;
    protected override bool CheckForUnits() => m_WaveSpawnList.Exists(wave => wave.CheckForUnits());

    protected override void OnCreated()
    {
        foreach (var wave in m_WaveSpawnList)
            wave.m_GroupSpawnList.ForEach(group => group.EnsureListSizes());

        Listen(MessageManagerScript.GameObjectDiedEventList, Forget);
        Listen(MessageManagerScript.MissionEndEventList, OnMissionEnd);
    }

    protected override void OnStarted()
    {
        foreach (var wave in m_WaveSpawnList)
            foreach (var group in wave.m_GroupSpawnList)
                if (group.m_SpawnPointFindByName is { Length: > 0 } name)
                    group.m_SpawnPointRef = Scene.FindByPath(name) ?? group.m_SpawnPointRef;

        m_NextWaveSpawnerList = SpawnerChain.Join(m_NextWaveSpawnerList, m_NextWaveSpawnerFindByNameList);
    }

    protected override void SpawnUnits(WaveSpawnInfo wave)
    {
        var isBusy = false;
        foreach (var group in wave.m_GroupSpawnList)
        {
            group.EnsureListSizes();
            var slot = group.NextSlot;
            if (group.m_SpawnPointRef is not { } point || slot < 0)
                continue;

            isBusy = true;
            if (SpawnPlace.IsOccupied(point.Position, m_MinimumSpawnProximity, includesCivilians: false))
                wave.m_WaveTimer -= RetryDelay;
            else
                Spawn(group, slot, point);
        }

        if (!isBusy)
            Loop(wave);
    }

    static void Loop(WaveSpawnInfo wave)
    {
        var isBetweenRounds = wave.m_WaitingToLoop;
        if (!isBetweenRounds && !wave.m_Looping)
            wave.m_Active = false;
        else if (!isBetweenRounds)
        {
            wave.m_WaitingToLoop = true;
            wave.m_WaveTimer = 0;
            wave.m_WaveStartTime = wave.m_LoopTime;   // seconds from now
        }
        else if (!wave.m_WaitToLoop || !wave.CheckForUnits())   // some waves wait until their units are gone
        {
            wave.m_WaitingToLoop = false;
            wave.m_GroupSpawnList.ForEach(group => Array.Clear(group.m_HasSpawnedList));
        }
    }

    /// <summary>Starts all waves again, as the unit that carries the spawner has come into play again.</summary>
    internal void RestartWaves()
    {
        foreach (var wave in m_WaveSpawnList)
        {
            wave.m_Active = true;
            wave.m_WaveTimer = 0;
            wave.m_GroupSpawnList.ForEach(group => group.Reset());
        }
    }

    [Message] void OnReset()
    {
        foreach (var wave in m_WaveSpawnList)
        {
            wave.m_Active = true;
            wave.m_GroupSpawnList.ForEach(group => group.Reset());
        }

        m_Active = true;
    }

    void Forget(SceneObject unit, SceneObject? killer)
    {
        foreach (var wave in m_WaveSpawnList)
            foreach (var group in wave.m_GroupSpawnList)
            {
                var slot = Array.IndexOf(group.m_SpawnedList, unit);
                if (slot >= 0)
                    group.m_SpawnedList[slot] = null;
            }
    }

    void OnMissionEnd(MissionState end)
    {
        m_WaveSpawnList.ForEach(wave => wave.m_Active = false);
        On = false;
    }
}
