namespace Kestrova;

/// <summary>What a <see cref="WaveClock"/> asks a spawner, and tells it.</summary>
public sealed partial class AgentWaveSpawner
{
    /// <summary>Units of a wave that has begun are still to come.</summary>
    public bool IsArriving => m_Active && Array.Exists(m_WaveSpawnList, wave => wave is { m_Active: true, HasBegun: true }
        && Array.Exists(wave.m_GroupSpawnList, group => group.NextSlot >= 0));

    /// <summary>Seconds until its next wave; infinite when there is none.</summary>
    public float SecondsToNextWave => !m_Active ? float.PositiveInfinity
        : m_WaveSpawnList.Where(IsAwaited).Select(wave => wave.m_WaveStartTime - wave.m_WaveTimer).DefaultIfEmpty(float.PositiveInfinity).Min();

    /// <summary>The number of units in the last wave that has begun.</summary>
    public int LastWaveSize => Array.FindLast(m_WaveSpawnList, wave => wave.HasBegun)?.m_GroupSpawnList
        .Sum(group => group.m_SpawnTemplateList.Length) ?? 0;

    static bool IsAwaited(WaveSpawnInfo wave) => wave.m_Active && (!wave.HasBegun || wave.m_WaitingToLoop);

    public void AdvanceTimers(float seconds)
    {
        foreach (var wave in m_WaveSpawnList)
            if (m_Active && IsAwaited(wave))
                wave.m_WaveTimer += seconds;
    }
}
