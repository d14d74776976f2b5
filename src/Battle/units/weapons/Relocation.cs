namespace Kestrova;

/// <summary>Fires where it stands until its clip is empty, and goes to another of its places to load.</summary>
public sealed class Relocation : Component
{
    const float LookAgain = 0.5f;

    /// <summary>Metres from the middle of a place.</summary>
    const float There = 8;

    AgentPathFollowScript? way;
    AgentTankPhysicsMoveScript? mover;
    AIWeaponControllerScript? hands;
    SceneObject? lastFired { get => field.Live(); set; }

    protected override void OnCreated()
    {
        way = Get<AgentPathFollowScript>();
        mover = Get<AgentTankPhysicsMoveScript>();
        hands = Get<AIWeaponControllerScript>();
    }

    protected override void OnEnabled() => Every(LookAgain, nameof(Stay));
    protected override void OnDisabled() => CancelCall(nameof(Stay));

    void Stay()
    {
        if (way?.PotentialDestinations.Find(IsHere) is not { } place)
            return;

        var isLoaded = hands?.m_Weapon is { IsReloading: false, m_CurrentClipAmmo: > 0 };
        if (isLoaded)
            lastFired = place;

        if (isLoaded || place != lastFired)
            mover?.SetLookAround(2 * LookAgain);
    }

    bool IsHere(SceneObject place) => !place.IsGone && Vector3.Distance(place.Position, Position) < There;
}
