namespace Kestrova;

/// <summary>Lets a unit fire where it stands until its clip is empty, and go to another of its places to load.</summary>
public sealed class Relocation : Component
{
    const float CheckInterval = 0.5f;

    /// <summary>Metres from the middle of a place.</summary>
    const float ArrivalRadius = 8;

    AgentPathFollowScript? follow;
    AgentTankPhysicsMoveScript? mover;
    AIWeaponControllerScript? weaponController;
    SceneObject? lastFiringSite { get => field.NullIfDestroyed(); set; }

    protected override void OnCreated()
    {
        follow = Get<AgentPathFollowScript>();
        mover = Get<AgentTankPhysicsMoveScript>();
        weaponController = Get<AIWeaponControllerScript>();
    }

    protected override void OnEnabled() => Every(CheckInterval, HoldUntilEmpty);
    protected override void OnDisabled() => CancelCall(HoldUntilEmpty);

    void HoldUntilEmpty()
    {
        if (follow?.PotentialDestinations.Find(IsHere) is not { } site)
            return;

        var isLoaded = weaponController?.m_Weapon is { IsReloading: false, m_CurrentClipAmmo: > 0 };
        if (isLoaded)
            lastFiringSite = site;

        if (isLoaded || site != lastFiringSite)
            mover?.Wait(2 * CheckInterval);
    }

    bool IsHere(SceneObject site) => !site.IsGone && Vector3.Distance(site.Position, Position) < ArrivalRadius;
}
