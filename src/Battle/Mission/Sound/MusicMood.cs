namespace Kestrova;

/// <summary>Lets the music grow with the number of living enemies, and calm down when few are left.</summary>
public sealed class MusicMood : Component
{
    const float UpdateInterval = 0.5f;

    /// <summary>The tension is highest once this share of the largest wave lives: the wave's first men fall before its last have come.</summary>
    const float WaveShare = 0.75f;

    /// <summary>The highest tension also needs this share of the most enemies who have lived at once so far.</summary>
    const float PeakShare = 0.9f;

    /// <summary>The share of the enemies for the highest tension up to which the music stays calm.</summary>
    const float CalmShare = 0.25f;

    /// <summary>The greatest tension before the largest wave has come.</summary>
    const float MaxEarlyTension = 0.8f;

    /// <summary>The largest wave of the mission. A match has none.</summary>
    public List<WaveSpawnInfo> Climax = [];

    /// <summary>The number of units in that wave.</summary>
    public int ClimaxSize = 24;

    float maxEnemies;

    /// <summary>0 for calm music, 1 for the highest tension.</summary>
    public float Tension { get; private set; }

    protected override void OnStarted() => Every(UpdateInterval, UpdateTension, 0);

    void UpdateTension()
    {
        var living = StatManagerScript.GetStat("EnemiesRemaining");
        maxEnemies = MathF.Max(maxEnemies, living);
        var enemiesForFullTension = MathF.Max(WaveShare * ClimaxSize, PeakShare * maxEnemies);
        var isHeldBack = Climax.Count > 0 && !Climax.Exists(part => part.HasBegun);
        Tension = Math.Clamp((living / enemiesForFullTension - CalmShare) / (1 - CalmShare), 0, isHeldBack ? MaxEarlyTension : 1);
        AudioManagerScript.SetBattleTension(Tension);
    }
}
