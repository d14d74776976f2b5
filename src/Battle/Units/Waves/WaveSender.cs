namespace Kestrova;

/// <summary>Starts its waves in time, and hands over to the next spawners of its chain when nobody is left.</summary>
public abstract class WaveSender<TWave> : Component where TWave : Wave
{
    protected const float RetryDelay = 1;
    const float DeactivationDelay = 0.1f;

    /// <summary>Whether the waves run. False holds them back while the spawner itself is on.</summary>
    public bool m_Active = true;

    /// <summary>Tells the mission when nobody is left and nobody comes any more. For the last of a chain.</summary>
    public bool m_SignalWhenExhausted;

    /// <summary>Metres around a point in which nobody may be when a unit comes.</summary>
    public float m_MinimumSpawnProximity = 10;
    public float m_InitialWaitTimer = 0.25f;

    /// <summary>Spawners that wait until this one has no units left.</summary>
    public List<WaveSpawnerScript?> m_NextWaveSpawnerList = [];

    public bool wavesExhausted { get; private set; }

    protected abstract IReadOnlyList<TWave> Waves { get; }

    /// <summary>Forgets the units that are gone. True while any is left.</summary>
    protected abstract bool CheckForUnits();

    protected override void OnEnabled() => After(DeactivationDelay, DeactivateNextWaveSpawner);

    void DeactivateNextWaveSpawner() => SpawnerChain.SwitchOff(m_NextWaveSpawnerList);

    protected override void OnFrame()
    {
        if (!m_Active || MissionManagerScript.GetMissionState() != MissionState.InProgress)
            return;

        m_InitialWaitTimer = MathF.Max(0, m_InitialWaitTimer - Time.Delta);
        if (m_InitialWaitTimer > 0)
            return;

        wavesExhausted = true;
        var waves = Waves;
        for (var i = 0; i < waves.Count; i++)
            if (waves[i] is { m_Active: true } wave)
            {
                wavesExhausted = false;
                Run(wave);
            }

        if (wavesExhausted && !CheckForUnits())
            SpawnerChain.HandOver(m_NextWaveSpawnerList, this, ref m_SignalWhenExhausted);
    }

    void Run(TWave wave)
    {
        wave.m_WaveTimer += Time.Delta;
        if (wave.m_WaveTimer < wave.m_WaveStartTime)
            return;

        wave.m_WaveTimer = wave.m_WaveStartTime;
        SpawnUnits(wave);
    }

    /// <summary>Called in each frame from the wave's start until it is complete, and while it waits to come again.</summary>
    protected abstract void SpawnUnits(TWave wave);
}
