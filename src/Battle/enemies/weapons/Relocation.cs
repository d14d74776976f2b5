namespace Kestrova;

/// Fires where it stands until its clip is empty, and loads on the way to another of its places.
public sealed class Relocation : Component
{
    const float LookAgain = 0.5f;

    /// Metres from the middle of a place.
    const float There = 8;

    AgentPathFollowScript? way;
    AgentTankPhysicsMoveScript? mover;
    WeaponScript? weapon;

    protected override void OnCreated() =>
        (way, mover, weapon) = (Get<AgentPathFollowScript>(), Get<AgentTankPhysicsMoveScript>(), Owner.GetBelow<WeaponScript>());

    protected override void OnEnabled() => Every(LookAgain, nameof(Stay));
    protected override void OnDisabled() => CancelCall(nameof(Stay));

    void Stay()
    {
        if (weapon is { IsReloading: false, m_CurrentClipAmmo: > 0 } && way?.PotentialDestinations.Exists(IsHere) == true)
            mover?.SetLookAround(2 * LookAgain);
    }

    bool IsHere(SceneObject place) => !place.IsGone && Vector3.Distance(place.Position, Position) < There;
}
