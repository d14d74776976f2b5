namespace Kestrova;

/// <summary>What a spawner hands down to its units.</summary>
public sealed partial class AgentWaveSpawner
{
    void InitUnit(SceneObject unit, SceneObject point)
    {
        if (unit.Get<DamageEffectsScript>()?.spawnOnDeath is { } deathSpawner)
        {
            deathSpawner.ResetSpawner();   // it starts when the unit dies
            PassOnDestinations(unit, deathSpawner);
        }

        if (unit.Get<AgentWaveSpawner>() is { } carriedSpawner)
        {
            PassOnDestinations(unit, carriedSpawner);
            unit.Get<BabyGrower>()?.Reset();
        }

        if (m_MaterialSwap != null && unit.Get<MaterialSwapping>() is { } unitToDress)
            m_MaterialSwap.Dress(unitToDress);

        unit.GetBelow<WaveSpawnerScript>()?.RestartWaves();
        if (unit.GetBelow<AgentWaveSpawner>() is { } nestedSpawner)
            StartNestedSpawner(nestedSpawner, unit, point);

        unit.Get<AssaultFlight>()?.SetOut(destinationModifier?.potentialDestinations ?? [], ArrivalBehaviour?.PassengerTemplates ?? [], ArrivalBehaviour?.PassengerOrders);
        if (unit.Get<AgentPathFollowScript>() is not { } follower)
            return;

        if (destinationModifier != null)
            follower.ModifyDestination(destinationModifier);

        if (destinationPanicModifier != null)
            follower.ModifyPanicDestination(destinationPanicModifier);

        ArrivalBehaviour?.Instruct(unit);
    }

    /// <summary>Sends the unit, and the units of the spawner that it carries, where this spawner sends its own.</summary>
    void PassOnDestinations(SceneObject unit, AgentWaveSpawner spawner)
    {
        if (destinationModifier != null)
        {
            var destinations = destinationModifier.potentialDestinations;
            spawner.destinationModifier ??= new();
            spawner.destinationModifier.potentialDestinations = destinations;
            if (destinations.Count > 0 && unit.Get<AgentPathFollowScript>() is { } follower)
                follower.PotentialDestinations = destinations;
        }

        unit.Get<AgentPathFollowScript>()?.ResetAgent();
        Array.ForEach(spawner.m_WaveSpawnList, wave => wave.m_WaveTimer = 0);
    }

    /// <summary>
    /// Starts a spawner that the unit carries. With <see cref="overrideSpwnPointRef"/>, its units come from the point where the unit came,
    /// and follow the unit. Groups that choose their points at random take those of <see cref="m_RandSpawnPointModifier"/>, if it has any.
    /// </summary>
    void StartNestedSpawner(AgentWaveSpawner nestedSpawner, SceneObject unit, SceneObject point)
    {
        if (nestedSpawner.overrideSpwnPointRef)
            nestedSpawner.destinationModifier = new()
            {
                traversalMode = TraverseMode.FOLLOW,
                potentialDestinations = [unit, .. nestedSpawner.destinationModifier?.potentialDestinations.Skip(1) ?? []],
            };

        if (m_RandSpawnPointModifier.Length > 0)
            nestedSpawner.m_RandSpawnPointModifier = m_RandSpawnPointModifier;

        foreach (var wave in nestedSpawner.m_WaveSpawnList)
        {
            wave.m_Active = true;
            wave.m_WaveTimer = 0;
            if (PersistentDataManager.gameMode == GameMode.PVPMode && pvpWaveSpawnInfoList?.Contains(wave) == false)
                pvpWaveSpawnInfoList.Add(wave);

            foreach (var group in wave.m_GroupSpawnList)
            {
                group.Clear();
                if (m_RandSpawnPointModifier.Length > 0)
                    group.m_RandSpawnPointRef = m_RandSpawnPointModifier;

                if (nestedSpawner.overrideSpwnPointRef)
                    group.m_SpawnPointRef = point;
            }
        }
    }
}
