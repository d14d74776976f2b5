namespace Kestrova;

/// It flashes the faster the nearer they are.
public sealed partial class MissionIndicatorScript
{
    /// Nobody could see it flash faster.
    const float Fastest = 0.1f;

    /// Seconds from flash to flash when they are as far away as it notices them.
    public float maxFlashingTime = 1;

    public GameSoundScript? alertSoundScript { get => field.Live(); set; }

    float m_MaxFlashingTime = 1, m_FlashTimer;
    bool isAlert;

    protected override void OnFrame()
    {
        if (warnOncePerTarget)
            TargetEnteredFlash();
        else
            ProximityAlertFlash();
    }

    /// One for each who comes.
    public void TargetEnteredFlash()
    {
        if (m_FlashTimer <= 0 || (m_FlashTimer -= Time.Delta) > 0)
            return;
        (m_FlashTimer, hasWarned) = (0, false);
        Paint(regularColor);
    }

    public void ProximityAlertFlash()
    {
        if (m_NumTargets == 0)
            m_FlashTimer = 0;
        else if (m_FlashTimer <= 0 || (m_FlashTimer -= Time.Delta) <= 0)
        {
            m_FlashTimer = MathF.Max(Fastest, m_MaxFlashingTime);
            ShowAlert(isAlert = !isAlert);
            alertSoundScript?.PlaySound();
        }
    }
}
