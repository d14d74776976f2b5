namespace Kestrova;

/// <summary>What the mission, the noise and the challenges of matches do to the waves.</summary>
public sealed partial class AgentWaveSpawner
{
    /// <summary>Waves that challenges have started, on this spawner or on those that units carry.</summary>
    List<WaveSpawnInfo>? pvpWaveSpawnInfoList;

    /// <summary>The units of these waves vanish when the next challenge begins.</summary>
    bool IsClearAllUnits;

    void ListenToMission()
    {
        Listen(MessageManagerScript.GameObjectDiedEventList, OnSpawnedUnitDied);
        Listen(MessageManagerScript.MissionEndEventList, OnMissionEnd);
        Listen(MessageManagerScript.OnStartNextWaveList, StartNextWaveList);
        Listen(MessageManagerScript.OnStartNextWave, StartNextWave);
        Listen(MessageManagerScript.OnStopAllWavesSpawing, StopAllWavesSpawing);
        Listen(MessageManagerScript.OnFrenzyModeToggleDangerLevel, OnFrenzyModeToggleDangerLevel);
        Listen(MessageManagerScript.OnDestoryPreWaveObj, DestoryPreWaveObj);
    }

    /// <summary>Starts all waves again.</summary>
    [Message] public void OnReset()
    {
        foreach (var wave in m_WaveSpawnList)
        {
            Array.ForEach(wave.m_GroupSpawnList, group => group.Restart());
            wave.m_Active = true;
        }

        m_Active = true;
    }

    /// <summary>Prepares all waves again. They start once the spawner is made active.</summary>
    public void ResetSpawner()
    {
        OnReset();
        m_Active = false;
    }

    public static void ResetSpawns(WaveSpawnInfo wave)
    {
        foreach (var group in wave.m_GroupSpawnList)
        {
            Array.Clear(group.m_HasSpawnedList);
            group.PickRandomTemplates();
        }
    }

    void OnSpawnedUnitDied(SceneObject dead, SceneObject? killer)
    {
        foreach (var wave in m_WaveSpawnList)
            foreach (var group in wave.m_GroupSpawnList)
            {
                var slot = Array.IndexOf(group.m_SpawnedList, dead);
                if (slot >= 0)
                    FreeSlot(wave, group, slot);
            }
    }

    void OnMissionEnd(MissionState end)
    {
        StopAllWavesSpawing();
        On = false;
    }

    void StopAllWavesSpawing() => Array.ForEach(m_WaveSpawnList, wave => wave.m_Active = false);

    /// <summary>Starts and stops the waves that depend on whether the infected are wild (<paramref name="inDanger"/>).</summary>
    void OnFrenzyModeToggleDangerLevel(bool inDanger)
    {
        foreach (var wave in m_WaveSpawnList)
        {
            if (!wave.m_IsOnlyDesignForFrenzyMode && !wave.m_DisableForFrenzyMode)
                continue;

            wave.m_Active = wave.m_DisableForFrenzyMode ? !inDanger : inDanger;
            wave.m_WaveStartTime = 0;
            wave.m_WaveTimer = 0;
            wave.m_WaitingToLoop = false;
            ResetSpawns(wave);
        }
    }

    /// <summary>Finds the wave of a challenge.</summary>
    public WaveSpawnInfo? GaetWaveOfType(UnitType type) => Array.Find(m_WaveSpawnList, wave => wave.m_UnitSpawnType == type);

    /// <summary>True if the spawner has waves for challenges. Spawners without any go on during a challenge.</summary>
    bool IsForMatch => Array.Exists(m_WaveSpawnList, wave => wave.m_UnitSpawnType != UnitType.None);

    void StartNextWaveList(List<PVP_WaveSpwanInfo> waves, bool removeUnitsAfterChallenge)
    {
        if (!IsForMatch)
            return;

        IsClearAllUnits = removeUnitsAfterChallenge;
        foreach (var wave in m_WaveSpawnList)
        {
            wave.m_Active = false;
            wave.m_MaintainEnemyCount = false;
        }

        waves.ForEach(StartNextWave);
    }

    void StartNextWave(PVP_WaveSpwanInfo info)
    {
        if (GaetWaveOfType(info.m_unityType) is not { } wave)
            return;

        Array.ForEach(wave.m_GroupSpawnList, group => group.Restart(info));
        wave.m_Active = true;
        wave.m_WaitingToLoop = false;
        wave.m_WaveTimer = 0;
        wave.m_WaveStartTime = info.m_waveStartTime;
        wave.m_Looping = info.m_isLooping;
        wave.m_LoopTime = info.m_LoopIntervel;
        wave.m_SpawnAtSignlePointForComboKill = info.m_ConcentratedSpawning;
        wave.m_MaintainEnemyCount = info.m_MaintainFixedEnemyCount;
        pvpWaveSpawnInfoList ??= [];
        pvpWaveSpawnInfoList.Add(wave);
    }

    /// <summary>Removes the units of the previous challenge's waves, if that challenge was set to clear them.</summary>
    void DestoryPreWaveObj()
    {
        if (IsClearAllUnits)
            foreach (var wave in pvpWaveSpawnInfoList ?? [])
                Array.ForEach(wave.m_GroupSpawnList, group => RemoveUnits(wave, group));

        pvpWaveSpawnInfoList = null;
        IsClearAllUnits = false;
    }

    void RemoveUnits(WaveSpawnInfo wave, GroupSpawnInfo group)
    {
        for (var slot = 0; slot < group.m_SpawnedList.Length; slot++)
        {
            if (group.m_SpawnedList[slot] is not { IsGone: false, Active: true } unit)
                continue;

            // A looping wave forgets the units of its earlier rounds, so all others of this kind go as well.
            while (wave.m_Looping && PoolManagerScript.FindFromPooledObject(unit.Name) is { } activeComrade)
                activeComrade.Active = false;

            OnSpawnedUnitDied(unit, null);
            unit.Active = false;
            group.m_SpawnedList[slot] = null;
        }

        Array.Clear(group.m_SpawnTemplateList);
    }
}
