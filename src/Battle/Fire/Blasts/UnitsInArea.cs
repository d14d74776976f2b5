namespace Kestrova;

/// <summary>A volume that follows the drone's aim. It knows whether the weapon would finish all that the mission still wants dead.</summary>
public sealed class UnitsInArea : Component
{
    /// <summary>Raised when an enemy enters or leaves the area, and at shots that the camera may follow: tells whether the shot would win the mission.</summary>
    public static readonly Signal<bool> LastUnitEvent = new();

    /// <summary>While this is set, the list of units in the area stays as it is.</summary>
    public bool checkInProgress;

    /// <summary>The ring on the ground that shows the area.</summary>
    public SceneObject? rend { get => field.NullIfDestroyed(); set; }
    public FollowCamera? followCam { get => field.NullIfDestroyed(); set; }

    readonly List<SceneObject> unitsInArea = [];
    AnalystScript? analystScript;
    MissionStaticData? mission;
    float damage;

    protected override void OnCreated()
    {
        Listen(MessageManagerScript.GameObjectDeactivatedEventList, unit => unitsInArea.Remove(unit));
        if (PersistentDataManager.playerData is null || PersistentDataManager.GetCurrentMissionStaticData() is not { } current)
            return;

        analystScript = MissionObjectiveManager.Self.GetActiveAnalysts(current.pk)?.FirstOrDefault();
        if (analystScript is null)
            mission = current;
    }

    public void SetAreaDamage(float radius, float damage)
    {
        this.damage = damage;
        if (Get<CapsuleCollider>() is { } volume)
            volume.Radius = radius;

        if (rend != null)
            rend.LocalScale = new(radius * 2);
    }

    [Message] void OnTriggerEnter(Contact contact)
    {
        if (!checkInProgress && MissionManagerScript.IsEnemy(contact.Other))
            AddUnit(contact.Other);
    }

    [Message] void OnTriggerExit(Contact contact)
    {
        if (!checkInProgress && MissionManagerScript.IsEnemy(contact.Other))
            RemoveUnit(contact.Other);
    }

    public void AddUnit(SceneObject unit)
    {
        if (unitsInArea.Contains(unit))
            return;

        unitsInArea.Add(unit);
        RaiseLastUnitEvent();
    }

    public void RemoveUnit(SceneObject unit)
    {
        if (unitsInArea.Remove(unit))
            RaiseLastUnitEvent();
    }

    /// <summary>Nothing in the game uses this.</summary>
    public bool HasUnit(SceneObject unit) => unitsInArea.Contains(unit);

    public void RaiseLastUnitEvent()
    {
        if (LastUnitEvent.HasHandlers)
            LastUnitEvent.Raise(HasFinalKill());
    }

    /// <summary>Finds the units in the area that the mission wants dead.</summary>
    public List<HealthScript> GetTargets()
    {
        var targetType = analystScript?.targetType ?? mission?.targets;
        return
        [
            .. from unit in unitsInArea
               where unit.Get<TypeInfoScript>() is { } type && TypeInfoScript.CompareType(type, targetType)
               let health = unit.Get<HealthScript>()
               where health is { m_Health: > 0 }
               select health,
        ];
    }

    /// <summary>Whether a shot that kills all targets in the area would complete the mission.</summary>
    public bool HasFinalKill()
    {
        var targets = GetTargets();
        return targets.Count > 0 && targets.Count >= CountRemainingKills() && targets.TrueForAll(target => target.m_Health <= damage);
    }

    /// <summary>Counts the kills that the mission still needs: 1 if nothing counts them.</summary>
    int CountRemainingKills()
    {
        if (analystScript?.GetAnalystRemainingProgress() is { } remainingOfObjective)
            return remainingOfObjective;

        return mission is null ? 1 : MissionManagerScript.Instance?.GetMissionRemainingProgress() ?? 1;
    }

    /// <summary>Kills the units of <see cref="GetTargets"/> with the shot that the camera follows.</summary>
    public void KillAll()
    {
        if (followCam?.Target is not { } shot)
            return;

        foreach (var target in GetTargets())
        {
            target.m_Health = 0;
            target.Send("OnTakeDamage", shot);
        }
    }
}
