namespace Kestrova;

/// <summary>Sends units in waves. They belong to the side on whose layer the spawner is.</summary>
public sealed partial class AgentWaveSpawner : WaveSender<WaveSpawnInfo>
{
    const float ConcentratedSpacingFactor = 0.2f;

    /// <summary>The destinations of this spawner's units, and how they go there.</summary>
    public DestinationModifier? destinationModifier;

    /// <summary>Where this spawner's units run in panic, and how.</summary>
    public DestinationModifier? destinationPanicModifier;

    /// <summary>Names of further spawners that wait until this one has no units left.</summary>
    public WaveSpawnerName[] m_NextWaveSpawnerFindByNameList = [];

    public WaveSpawnInfo[] m_WaveSpawnList = [];

    /// <summary>The clothes and hats that this spawner's units wear. Nothing in the game sets them.</summary>
    public MaterialSwap? m_MaterialSwap;

    /// <summary>If set, the spawners that this one's units carry send their own units from these points.</summary>
    public SceneObject[] m_RandSpawnPointModifier = [];

    /// <summary>For a spawner that a unit carries: its units come from the point where that unit came, and follow the unit.</summary>
    public bool overrideSpwnPointRef;

    /// <summary>How units come into play unseen; null: they appear at once, anywhere.</summary>
    public ArrivalBehaviour? ArrivalBehaviour;

    protected override IReadOnlyList<WaveSpawnInfo> Waves => m_WaveSpawnList;
    protected override bool CheckForUnits() => Array.Exists(m_WaveSpawnList, CheckForActiveSpawns);

    protected override void OnCreated()
    {
        foreach (var wave in m_WaveSpawnList)
            Array.ForEach(wave.m_GroupSpawnList, group => group.EnsureListSizes());

        ListenToMission();
    }

    protected override void OnStarted()
    {
        foreach (var wave in m_WaveSpawnList)
        {
            wave.m_WaveStartTime += wave.m_WaveStartTimeRandAdd * Game.Current.Random.NextSingle();
            foreach (var group in wave.m_GroupSpawnList)
                if (group is { m_useRandSpawn: false, m_SpawnPointFindByName: { Length: > 0 } name })
                    group.m_SpawnPointRef = Scene.FindByPath(name) ?? group.m_SpawnPointRef;
        }

        m_NextWaveSpawnerList = SpawnerChain.Join(m_NextWaveSpawnerList, m_NextWaveSpawnerFindByNameList);
    }

    protected override void SpawnUnits(WaveSpawnInfo wave)
    {
        wave.HasBegun = true;
        var isPending = false;
        foreach (var group in wave.m_GroupSpawnList)
            isPending |= SpawnNext(wave, group);

        if (!isPending)
            CheckForLoopingSpawn(wave);
    }

    /// <summary>Sends the next unit of a group. False when none is missing. Turning back the wave's timer puts the next attempt off.</summary>
    bool SpawnNext(WaveSpawnInfo wave, GroupSpawnInfo group)
    {
        group.EnsureListSizes();
        var slot = group.NextSlot;
        if (group.IsPointMissing || slot < 0)
            return false;

        var template = group.m_SpawnTemplateList[slot];
        var arrival = template is null ? null : ArrivalBehaviour;
        var point = arrival is null
            ? group.ChoosePoint(wave)
            : arrival.ChoosePlace(group, template!, wave.m_SpawnAtSignlePointForComboKill);
        if (point is null)
            return true;

        var position = arrival?.ScatterAround(point.Position, template!) ?? point.Position;
        var room = arrival?.GetSpacing(template!) ?? m_MinimumSpawnProximity * (wave.m_SpawnAtSignlePointForComboKill ? ConcentratedSpacingFactor : 1);
        if (SpawnPlace.IsOccupied(position, room, includesCivilians: true))
            wave.m_WaveTimer -= arrival?.NextUnitDelay > 0 ? arrival.NextUnitDelay : RetryDelay;
        else if (m_Active && PoolManagerScript.FindPooledObject(template, position, point.Rotation, Owner.Layer) is { } unit)
        {
            wave.m_WaveTimer -= arrival?.NextUnitDelay ?? 0;
            InitUnit(unit, point);
            if (group.m_SpawnOnGround)
                SpawnPlace.SetDown(unit);

            group.m_HasSpawnedList[slot] = true;
            group.m_SpawnedList[slot] = unit;
        }

        return true;
    }

    /// <summary>Called for a wave that is complete: it waits until it comes again, or ends.</summary>
    public void CheckForLoopingSpawn(WaveSpawnInfo wave)
    {
        if (wave.m_WaitingToLoop)
        {
            if (wave.m_WaitToLoop && CheckForActiveSpawns(wave))   // some waves wait until their units are gone
                return;

            wave.m_WaitingToLoop = false;
            ResetSpawns(wave);
        }
        else if (wave.m_Looping)
        {
            var isWild = MissionManagerScript.Instance?.isFrenzyMeterReachToDangerLevel() == true;
            wave.m_WaveStartTime = isWild ? wave.m_FrenzyLoopTime
                : wave.m_LoopTime + wave.m_LoopTimeRandAdd * Game.Current.Random.NextSingle();
            wave.m_WaitingToLoop = true;
            wave.m_WaveTimer = 0;
        }
        else
            wave.m_Active = false;
    }

    /// <summary>Forgets the units of a wave that are gone. True while any is left.</summary>
    public static bool CheckForActiveSpawns(WaveSpawnInfo wave)
    {
        var isAnybodyThere = false;
        foreach (var group in wave.m_GroupSpawnList)
            for (var i = 0; i < group.m_SpawnedList.Length; i++)
            {
                if (group.m_SpawnedList[i] is not { IsGone: false } unit)
                    continue;

                if (unit.Active)
                {
                    isAnybodyThere = true;
                    break;
                }

                FreeSlot(wave, group, i);
            }

        return isAnybodyThere;
    }

    static void FreeSlot(WaveSpawnInfo wave, GroupSpawnInfo group, int slot)
    {
        group.m_SpawnedList[slot] = null;
        if (!wave.m_MaintainEnemyCount)
            return;

        wave.m_Active = true;
        group.m_HasSpawnedList[slot] = false;
    }
}
