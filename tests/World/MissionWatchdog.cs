namespace World.Tests;

/// <summary>Finds faults in a running mission: units that are stuck, and waves that don't come. Call <see cref="Check"/> once a second.</summary>
sealed class MissionWatchdog
{
    const float StuckTimeout = 15;
    const float WaveTimeout = 60;
    const float GroundRadius = 0.7f;
    const float MinProgressDistance = 3;
    const float ArrivalDistance = 5;

    /// <summary>Where and when a unit last made progress, and whether it stood where no unit can.</summary>
    sealed record LastProgress(Vector3 Place, float Time, bool IsOffNavMesh);

    Dictionary<SceneObject, LastProgress> progress = [];
    readonly Dictionary<WaveSpawnInfo, float> due = [];

    public readonly List<string> Faults = [];

    public MissionWatchdog(Game game) => game.Log.Written += (level, text) =>
    {
        if (level != LogLevel.Note)
            Faults.Add(text);
    };

    public void Check()
    {
        var progressOfLiving = new Dictionary<SceneObject, LastProgress>();
        foreach (var agent in Scene.GetAll<NavAgent>())
            if (agent.On && agent.Get<HealthScript>() is { m_Dead: false })
                progressOfLiving.Add(agent.Owner, Watch(agent.Owner, agent));

        progress = progressOfLiving;   // forgets the dead, whose objects return from the pool as other units
        foreach (var spawner in Scene.GetAll<AgentWaveSpawner>())
            if (spawner.m_Active)
                Array.ForEach(spawner.m_WaveSpawnList, Watch);
    }

    LastProgress Watch(SceneObject unit, NavAgent agent)
    {
        var isOff = !Navigation.TryFindNearest(unit.Position, GroundRadius, out _, agent.Areas);
        if (isOff && progress.TryGetValue(unit, out var before) && before.IsOffNavMesh)   // vehicles that shove wrecks aside are off for a moment
            Faults.Add($"{unit} stands at {unit.Position} at {Time.Now:0} s, where nobody can stand.");

        var isOnItsWay = agent is { HasPath: true, IsStopped: false, Speed: > 0, RemainingDistance: > ArrivalDistance }
            && unit.Get<AgentTankPhysicsMoveScript>() is { HasTarget: false };
        if (!progress.TryGetValue(unit, out var last) || !isOnItsWay || Vector3.Distance(last.Place, unit.Position) > MinProgressDistance)
            return new(unit.Position, Time.Now, isOff);

        if (Time.Now - last.Time > StuckTimeout)
            Faults.Add($"{unit} is stuck at {unit.Position} at {Time.Now:0} s, on its way to {agent.Destination}.");

        return last with { IsOffNavMesh = isOff };
    }

    /// <summary>Finds waves of which units are still missing some time after the first has come.</summary>
    void Watch(WaveSpawnInfo wave)
    {
        if (!wave.m_Active || wave.m_WaitingToLoop || wave.m_WaveTimer < wave.m_WaveStartTime - 2)
        {
            due.Remove(wave);
            return;
        }

        due.TryAdd(wave, Time.Now + WaveTimeout);
        if (Time.Now >= due[wave])
            Faults.Add($"A wave that began {WaveTimeout} s ago isn't complete at {Time.Now:0} s.");
    }
}
