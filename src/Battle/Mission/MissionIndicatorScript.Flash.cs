namespace Kestrova;

/// <summary>Makes the marker flash, the faster the nearer its targets are.</summary>
public sealed partial class MissionIndicatorScript
{
    /// <summary>Seconds between flashes at least: faster ones couldn't be seen.</summary>
    const float MinFlashInterval = 0.1f;

    /// <summary>Seconds between flashes while the nearest target is at the edge of <see cref="detectionRadius"/>.</summary>
    public float maxFlashingTime = 1;

    public GameSoundScript? alertSoundScript { get => field.NullIfDestroyed(); set; }

    /// <summary>Seconds between flashes now, at the nearest target's present distance. <see cref="maxFlashingTime"/> is the most.</summary>
    float m_MaxFlashingTime = 1;
    float m_FlashTimer;
    bool isAlert;

    protected override void OnFrame()
    {
        if (warnOncePerTarget)
            TargetEnteredFlash();
        else
            ProximityAlertFlash();
    }

    /// <summary>Ends the flash that a new target started.</summary>
    public void TargetEnteredFlash()
    {
        if (m_FlashTimer <= 0)
            return;

        m_FlashTimer -= Time.Delta;
        if (m_FlashTimer > 0)
            return;

        m_FlashTimer = 0;
        hasWarned = false;
        Paint(regularColor);
    }

    public void ProximityAlertFlash()
    {
        if (m_NumTargets == 0)
        {
            m_FlashTimer = 0;
            return;
        }

        m_FlashTimer -= Time.Delta;
        if (m_FlashTimer > 0)
            return;

        m_FlashTimer = MathF.Max(MinFlashInterval, m_MaxFlashingTime);   // the present interval, not the longest
        isAlert = !isAlert;
        ShowAlert(isAlert);
        alertSoundScript?.PlaySound();
    }
}
