namespace Kestrova;

/// <summary>Tells a unit's marker that the player's weapon will go for the unit. When it is marked once more, the marker blinks.</summary>
public sealed class LockedByWeaponScript : Component
{
    const float BlinkDuration = 0.1f;
    const float UnlockDelay = 0.5f;

    public bool m_LockedByWeapon { get; private set; }

    protected override void OnEnabled()
    {
        CancelCalls();
        m_LockedByWeapon = false;
    }

    public void SetLocked(bool isLocked)
    {
        if (IsPending(Unlock))
        {
            CancelCall(Unlock);
            Unlock();
        }

        if (!isLocked)
            After(UnlockDelay, Unlock);
        else if (m_LockedByWeapon)
            Blink();
        else
            Lock();
    }

    void Blink()
    {
        Unlock();
        CancelCall(Lock);
        After(BlinkDuration, Lock);
    }

    void Lock() => m_LockedByWeapon = true;
    void Unlock() => m_LockedByWeapon = false;
}
