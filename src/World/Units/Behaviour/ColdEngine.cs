namespace Kestrova.World;

/// <summary>A vehicle that waits with its engine off can't be told from the snow, in thermal view either. Driving and firing give it away.</summary>
public sealed class ColdEngine : Stealth
{
    const float CheckInterval = 0.5f;

    /// <summary>Metres from one check to the next that count as driving.</summary>
    const float MinDriveDistance = 0.4f;

    /// <summary>Seconds until nothing is left of the warmth.</summary>
    public float CoolingDuration = 9;

    Vector3 lastPosition;
    float warmUntil;
    bool isCold;

    protected override void OnStarted()
    {
        if (Get<AIWeaponControllerScript>()?.m_WeaponRef?.Get<WeaponScript>() is { } weapon)
            weapon.WeaponFiredEventList += _ => warmUntil = Time.Now + CoolingDuration;
    }

    protected override void OnEnabled()
    {
        lastPosition = Position;
        warmUntil = 0;
        isCold = true;
        Enable();
        Activate();
        Every(CheckInterval, UpdateWarmth);
    }

    protected override void OnDisabled()
    {
        CancelCall(UpdateWarmth);
        Disable();
        Reset();
    }

    void UpdateWarmth()
    {
        if (Vector3.Distance(lastPosition, Position) > MinDriveDistance)
            warmUntil = Time.Now + CoolingDuration;

        lastPosition = Position;
        if (isCold && !isEnabled)   // the player has watched the vehicle long enough to find it for good
            warmUntil = float.PositiveInfinity;

        isCold = Time.Now >= warmUntil;
        if (isCold && !isEnabled)
        {
            Enable();
            Activate();
        }
        else if (!isCold)
        {
            Disable();
            Deactivate();
        }

        if (Get<HealthScript>() is { m_Dead: false })
            Get<Warmth>()?.SetCold(isCold);
    }
}
