namespace Kestrova;

/// <summary>What others make the weapon do: work that needs both hands, shots ordered by a path, cars to be smashed.</summary>
public sealed partial class AIWeaponControllerScript
{
    const float HandsFreeDelay = 1;

    SceneObject? m_PathNodeTarget { get => field.NullIfDestroyed(); set; }

    [Message] void OnUnitGatheringAnimInit(SceneObject work) => ShowWeapon(false);
    [Message] void OnUnitDropingAnimInit(SceneObject work) => ShowWeapon(false);
    [Message] void OnUnitGatheringAnimEnd() => After(HandsFreeDelay, DelayedUnitGatheringAnimEnd);
    [Message] void OnUnitDropingAnimEnd() => After(HandsFreeDelay, DelayedUnitGatheringAnimEnd);

    void DelayedUnitGatheringAnimEnd() => ShowWeapon(true);

    void ShowWeapon(bool isVisible)
    {
        CancelCall(DelayedUnitGatheringAnimEnd);
        if (m_WeaponRenderer is { } model)
            model.On = isVisible;
    }

    /// <summary>Fires <paramref name="numShots"/> shots at a target, one after the other. Then the unit chooses its own targets again.</summary>
    public void SetTargetFromPathNode(SceneObject target, float fireDelay, int numShots, float numShotdelay)
    {
        var facing = Get<AIFaceTargetScript>();
        facing?.OnTargetAcquired(target);
        m_PathNodeTarget = target;
        for (var shot = 0; shot < numShots; shot++)
            After(fireDelay + shot * numShotdelay, FireAtTarget);

        After(fireDelay + numShots * numShotdelay, LoseTarget);
    }

    public void FireAtTarget()
    {
        if (m_PathNodeTarget is { } target)
            m_Weapon?.PathNodeFireWeapon(target);
    }

    public void LoseTarget()
    {
        if (Get<AIFaceTargetScript>() is { } facing)
            facing.m_Target = null;

        Get<AITargetSelectionScript>()?.ClearTarget();
    }

    [Message] void OnAIAcquiredVehicleTarget() => m_isTargetVehicleDestroy = true;

    [Message] void OnAILostVehicleTarget()
    {
        m_isTargetVehicleDestroy = false;
        m_isDestructionStarted = false;
    }

    [Message] public void StartDestroyingVehicle() => DelayedFiring();

    /// <summary>Opens fire at once, despite the name.</summary>
    [Message] public void DelayedFiring()
    {
        if (m_WeaponTarget is { } target)
            m_Weapon?.OnStartFiringTarget(target);
    }
}
