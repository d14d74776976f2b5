namespace Kestrova;

/// <summary>
/// The arm of a missile truck. It rises only where the truck has halted, and one arm after the other. While it is down, armour
/// covers the missile.
/// </summary>
public sealed class MissileArm : Component
{
    const float CheckInterval = 0.25f;

    /// <summary>Seconds from one arm that rises to the next.</summary>
    const float RaiseInterval = 5;

    /// <summary>Factor on the truck's health while its arm is lowered.</summary>
    const float ArmourFactor = 2.5f;

    /// <summary>The arm is up when it points upwards by more than this; 1 is upright.</summary>
    const float UprightThreshold = 0.5f;

    public SceneObject Arm = null!;
    public SceneObject Missile = null!;

    AITargetSelectionScript targetSelection = null!;
    HealthScript health = null!;
    float raisedAt;
    bool isCovered;

    /// <summary>Nothing covers the missile, and it is still there.</summary>
    public bool IsMissileRaised => Missile.Active && Arm.Forward.Y > UprightThreshold;

    protected override void OnCreated()
    {
        targetSelection = Get<AITargetSelectionScript>()!;
        health = Get<HealthScript>()!;
        var weapon = Owner.Find("Weapon")!.Get<WeaponScript>()!;
        weapon.WeaponFiredEventList += _ => Missile.Active = false;
        weapon.WeaponReloadedEventList += _ => Missile.Active = true;
    }

    protected override void OnEnabled()
    {
        targetSelection.On = false;
        Missile.Active = true;
        raisedAt = float.NegativeInfinity;
        SetCovered(true);
        Every(CheckInterval, UpdateArm);
    }

    protected override void OnDisabled()
    {
        CancelCall(UpdateArm);
        SetCovered(false);
    }

    void UpdateArm()
    {
        SetCovered(!IsMissileRaised);
        if (targetSelection.On || Get<AgentPathFollowScript>() is { HasDestination: true }
            || Scene.GetAll<MissileArm>().Exists(other => Time.Now - other.raisedAt < RaiseInterval))
            return;

        targetSelection.On = true;
        raisedAt = Time.Now;
    }

    void SetCovered(bool shouldCover)
    {
        if (isCovered == shouldCover)
            return;

        isCovered = shouldCover;
        var factor = shouldCover ? ArmourFactor : 1 / ArmourFactor;
        health.SetHealthMax(health.m_HealthMax * factor, health.m_Health * factor);
    }
}
