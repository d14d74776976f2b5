namespace Kestrova;

/// Lets the music grow with the number of living enemies, and calm down when few are left.
public sealed class MusicMood : Component
{
    const float Rhythm = 0.5f;

    /// The music storms at a share of the largest wave ('OfWave': its first men fall before its last have come), and nearly at the most
    /// enemies who ever lived at once ('OfMost'). Up to a quarter of that it stays calm.
    const float OfWave = .75f, OfMost = .9f, Calm = .25f;

    /// The greatest tension before the largest wave has come.
    const float Restraint = .8f;

    /// The largest wave of the mission, and how many they are. A match has none.
    public List<WaveSpawnInfo> Climax = [];
    public int Many = 24;

    float most;

    /// 0 for a calm moment, 1 for a storm.
    public float Tension { get; private set; }

    protected override void OnStarted() => Every(Rhythm, nameof(Feel), 0);

    void Feel()
    {
        var living = StatManagerScript.GetStat("EnemiesRemaining");
        most = MathF.Max(most, living);
        var storm = MathF.Max(OfWave * Many, OfMost * most);
        var isHeldBack = Climax.Count > 0 && !Climax.Exists(part => part.HasBegun);
        Tension = Math.Clamp((living / storm - Calm) / (1 - Calm), 0, isHeldBack ? Restraint : 1);
        AudioManagerScript.SetBattleTension(Tension);
    }
}
