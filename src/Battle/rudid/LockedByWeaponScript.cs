namespace Kestrova;

/// <summary>Tells a unit's marker that the player's weapon will go for the unit. When it is marked once more, the marker blinks.</summary>
public sealed class LockedByWeaponScript : Component
{
    const float Blink = 0.1f;
    const float Lingers = 0.5f;

    public bool m_LockedByWeapon { get; private set; }

    protected override void OnEnabled()
    {
        CancelCalls();
        m_LockedByWeapon = false;
    }

    public void SetLocked(bool locked)
    {
        if (IsPending(nameof(DelayUnlocked)))
        {
            CancelCall(nameof(DelayUnlocked));
            m_LockedByWeapon = false;
        }
        else if (m_LockedByWeapon && locked)
        {
            m_LockedByWeapon = false;
            CancelCall(nameof(ForceLocked));
            After(Blink, nameof(ForceLocked));
            return;
        }

        if (locked)
            m_LockedByWeapon = true;
        else
            After(Lingers, nameof(DelayUnlocked));
    }

    void ForceLocked() => m_LockedByWeapon = true;
    void DelayUnlocked() => m_LockedByWeapon = false;
}
