namespace Kestrova;

/// <summary>Lets the music grow with the number of living enemies, and calm down when few are left.</summary>
public sealed class MusicMood : Component
{
    const float UpdateInterval = 0.5f;

    /// <summary>The music storms once this share of the largest wave lives: the wave's first men fall before its last have come.</summary>
    const float WaveShare = 0.75f;

    /// <summary>A storm also needs this share of the most enemies who have lived at once so far.</summary>
    const float PeakShare = 0.9f;

    /// <summary>The share of a storm's enemies up to which the music stays calm.</summary>
    const float CalmShare = 0.25f;

    /// <summary>The greatest tension before the largest wave has come.</summary>
    const float MaxEarlyTension = 0.8f;

    /// <summary>The largest wave of the mission. A match has none.</summary>
    public List<WaveSpawnInfo> Climax = [];

    /// <summary>The number of units in that wave.</summary>
    public int ClimaxSize = 24;

    float maxEnemies;

    /// <summary>0 for a calm moment, 1 for a storm.</summary>
    public float Tension { get; private set; }

    protected override void OnStarted() => Every(UpdateInterval, UpdateTension, 0);

    void UpdateTension()
    {
        var living = StatManagerScript.GetStat("EnemiesRemaining");
        maxEnemies = MathF.Max(maxEnemies, living);
        var stormThreshold = MathF.Max(WaveShare * ClimaxSize, PeakShare * maxEnemies);
        var isHeldBack = Climax.Count > 0 && !Climax.Exists(part => part.HasBegun);
        Tension = Math.Clamp((living / stormThreshold - CalmShare) / (1 - CalmShare), 0, isHeldBack ? MaxEarlyTension : 1);
        AudioManagerScript.SetBattleTension(Tension);
    }
}
