namespace Kestrova;

/// <summary>Tells the unit's mark what happens to the unit.</summary>
public sealed partial class UIUnitScript
{
    const string EcmZoneTag = "ECMZone";

    /// <summary>Nothing in the game has this tag: the zone is where the player can look, and <see cref="Place"/> compares the unit with that.</summary>
    const string IdentZoneTag = "UIUnitIdentZone";

    /// <summary>True: the unit jams the marks of all others around it, but not its own.</summary>
    bool m_ECMZoneEmitter;

    readonly List<SceneObject> ECMEmitters = [];

    void OnDamageTaken(float healthFraction) => m_IdentMarker?.OnDamageTaken(healthFraction);

    [Message] void OnUnitInfected(eInfectedState state) => m_IdentMarker?.SetInfected(state);
    [Message] void OnUnitDeath(bool byPlayer) => m_IdentMarker?.SetDeath();

    public void SetGatherActive(ResourceTriggerScript resource, bool active) => m_IdentMarker?.SetGatherActive(resource, active);
    public void ShowScoutAlert() => m_IdentMarker?.ShowAlertIndicator();
    public void HideScoutAlert() => m_IdentMarker?.HideAlertIndicator();

    /// <summary>Marks the unit if the mission's objective or its challenges ask for its kind.</summary>
    void MarkIfMissionTarget()
    {
        if (PersistentDataManager.playerData is null || PersistentDataManager.GetCurrentMissionStaticData() is not { } mission)
            return;

        foreach (var challenge in MissionChallengeManager.Self.GetChallengesWithMarkedUnits(mission.pk))
            if (IsMeant(challenge) && !MissionManagerScript.IsAlly(Owner) && VipFinder?.m_isFindVIPMission != true)
                m_IdentMarker!.SetChallengeTarget();

        if (mission.objective is { } objective && IsMeant(objective) && !MissionManagerScript.IsAlly(Owner))
            m_IdentMarker!.SetObjectiveTarget();
    }

    /// <summary>Whether the goal asks for this kind of unit. A goal that asks for any needs no marks.</summary>
    bool IsMeant(AchievementStaticData goal) => goal.targetType != nameof(UnitType.Any)
        && Get<TypeInfoScript>() is { } type && TypeInfoScript.CompareType(type, goal.targetType);

    /// <summary>Lets the player find VIPs, and marks each as it is found. Null if the unit doesn't look like one.</summary>
    FindVIP? VipFinder => m_unitType is UnitType.VIP or UnitType.VIPBuilding ? Player.Drone?.Get<FindVIP>() : null;

    void OnChallengeCompleted(AnalystScript challenge)
    {
        if (StaticDataFinder.GetAchievementFromPK(challenge.m_AchievementPK) is { } record && IsMeant(record))
            m_IdentMarker?.DisableChallengeMarker();
    }

    [Message] void OnTriggerEnter(Contact contact)
    {
        if (m_IdentMarker is not { } marker)
            return;

        if (contact.Collider.Owner.Tag == IdentZoneTag)
            marker.m_UnitInIdentZone = true;
        else if (contact.Collider.Owner.Tag == EcmZoneTag && !m_ECMZoneEmitter)
        {
            marker.m_UnitECMZone = true;
            ECMEmitters.Add(contact.Collider.Owner.Parent ?? contact.Other);
        }
    }

    [Message] void OnTriggerExit(Contact contact)
    {
        if (m_IdentMarker is not { } marker)
            return;

        if (contact.Collider.Owner.Tag == IdentZoneTag)
            marker.m_UnitInIdentZone = false;
        else if (contact.Collider.Owner.Tag == EcmZoneTag)
        {
            ECMEmitters.Remove(contact.Collider.Owner.Parent ?? contact.Other);
            marker.m_UnitECMZone = ECMEmitters.Count > 0;
        }
    }

    /// <summary>Ends the jamming of units that have been destroyed.</summary>
    void CheckEmitters()
    {
        if (ECMEmitters.Count == 0)
            return;

        ECMEmitters.RemoveAll(emitter => !emitter.ActiveInScene);
        if (ECMEmitters.Count == 0)
            m_IdentMarker?.m_UnitECMZone = false;
    }
}
