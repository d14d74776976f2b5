namespace Kestrova;

/// Lets the music grow with the number of living enemies, and calm down when few are left.
public sealed class MusicMood : Component
{
    const float Rhythm = 0.5f;

    /// So many are a calm moment, and so many a storm.
    const float Few = 5, Many = 18;

    protected override void OnStarted() => Every(Rhythm, nameof(Feel), 0);

    void Feel() => AudioManagerScript.SetBattleTension((StatManagerScript.GetStat("EnemiesRemaining") - Few) / (Many - Few));
}
