namespace Kestrova;

/// <summary>Lets the music grow with the number of living enemies, and calm down when few are left.</summary>
public sealed class MusicMood : Component
{
    const float UpdateInterval = 0.5f;

    /// <summary>
    /// The music storms at a share of the largest wave (<see cref="WaveShare"/>: its first men fall before its last have come), and nearly at the most
    /// enemies who ever lived at once (<see cref="PeakShare"/>). Up to a quarter of that it stays calm.
    /// </summary>
    const float WaveShare = 0.75f, PeakShare = 0.9f, CalmShare = 0.25f;

    /// <summary>The greatest tension before the largest wave has come.</summary>
    const float MaxEarlyTension = 0.8f;

    /// <summary>The largest wave of the mission, and how many they are. A match has none.</summary>
    public List<WaveSpawnInfo> Climax = [];
    public int Many = 24;

    float most;

    /// <summary>0 for a calm moment, 1 for a storm.</summary>
    public float Tension { get; private set; }

    protected override void OnStarted() => Every(UpdateInterval, Feel, 0);

    void Feel()
    {
        var living = StatManagerScript.GetStat("EnemiesRemaining");
        most = MathF.Max(most, living);
        var storm = MathF.Max(WaveShare * Many, PeakShare * most);
        var isHeldBack = Climax.Count > 0 && !Climax.Exists(part => part.HasBegun);
        Tension = Math.Clamp((living / storm - CalmShare) / (1 - CalmShare), 0, isHeldBack ? MaxEarlyTension : 1);
        AudioManagerScript.SetBattleTension(Tension);
    }
}
