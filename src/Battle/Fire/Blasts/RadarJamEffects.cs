namespace Kestrova;

/// <summary>Nothing in the game uses this. Shows and sounds an alarm again and again while the radar is jammed.</summary>
public sealed class RadarJamEffects : Component
{
    /// <summary>Seconds between two alarms; 0: never.</summary>
    public float m_LoopTime;
    public GameSoundScript? alertSoundScript;

    protected override void OnEnabled()
    {
        if (m_LoopTime > 0)
            Every(m_LoopTime, Alert);
    }

    protected override void OnDisabled() => CancelCalls();

    void Alert()
    {
        if (Get<Effect>() is not { } effect)
            return;

        alertSoundScript?.PlaySound();
        effect.Play();
    }
}
