namespace Kestrova;

/// <summary>Hides a stealth drone, except for a while after it has fired.</summary>
public sealed class RudidStealthFunctionality : Component
{
    /// <summary>1 when the drone hides, -1 when it can be seen.</summary>
    public static readonly Signal<int> OnRudidStealthEnabledEvent = new();

    /// <summary>Seconds for which the drone can be seen after it has fired.</summary>
    public float m_stealthDeactivationTime = 10;

    /// <summary>Seconds until the drone hides again; the full time while it is hidden.</summary>
    public float m_deactivationTimeRemaining { get; private set; }

    /// <summary>True while the drone can be seen and hit, false while it hides.</summary>
    public bool m_canTakeDamage;

    public bool CanRudidTakeDamage() => m_canTakeDamage;

    protected override void OnStarted() => Hide();

    /// <summary>Lets the drone be seen and hit for a while, as the player pulls the trigger.</summary>
    public void ActivateVulnerability()
    {
        m_canTakeDamage = true;
        m_deactivationTimeRemaining = m_stealthDeactivationTime;
        OnRudidStealthEnabledEvent.Raise(-1);
    }

    protected override void OnFrame()
    {
        if (!m_canTakeDamage)
            return;

        if (m_deactivationTimeRemaining > 0)
            m_deactivationTimeRemaining -= Time.Delta;
        else
            Hide();
    }

    void Hide()
    {
        m_canTakeDamage = false;
        m_deactivationTimeRemaining = m_stealthDeactivationTime;
        OnRudidStealthEnabledEvent.Raise(1);
    }
}
