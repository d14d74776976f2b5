namespace Kestrova;

public sealed partial class AITargetSelectionScript
{
    /// <summary>A unit this near to where an ally saw the enemy, in metres, gives the target up if it doesn't see it.</summary>
    const float SpotRadius = 10;

    sealed class DroneCache
    {
        public SceneObject? Anchor { get => field.NullIfDestroyed(); set; }
        public RudidStealthFunctionality? Stealth { get => field.NullIfDestroyed(); set; }
        public PlayerRudidControllerScript? Drone { get => field.NullIfDestroyed(); set; }
    }

    static readonly PerGame<DroneCache> droneCache = new();

    /// <summary>A stealth drone can't be seen until it fires.</summary>
    static bool IsDroneHidden
    {
        get
        {
            var cached = droneCache.Value;
            cached.Stealth ??= Player.Drone?.Get<RudidStealthFunctionality>();
            return cached.Stealth is { m_canTakeDamage: false };   // nothing hurts the drone while it hides
        }
    }

    public void updateTargets() => BuildPotentialTargets();

    public void BuildPotentialTargets()
    {
        if (MissionManagerScript.GetMissionState() != MissionState.InProgress)
            return;

        m_PotentialTargetList.Clear();
        foreach (var tag in m_TargetTagList)
        {
            if (tag == Player.Tag && IsDroneHidden)
            {
                ClearTarget();
                continue;
            }

            foreach (var target in Scene.GetTagged(tag))
                if (!target.IsGone && (m_TargetLayer & Layers.Mask(target.Layer)) != 0 && !IsIgnored(target))
                    m_PotentialTargetList.Add(target);
        }
    }

    bool IsIgnored(SceneObject target) => target.Get<Sleepwalker>() is { IsAsleep: true }
        || IgnoredTypes.Contains(TypeInfoScript.UnitTypeOf(target));

    public void UpdateTargeting()
    {
        if (MissionManagerScript.GetMissionState() != MissionState.InProgress
            || m_GatherActive || m_DropActive || m_DistractActive || m_Infected)   // drop: it sets down a crate
            return;

        var position = Position;
        if (m_WaypointActive && Vector3.Distance(position, m_WaypointPos) > m_WaypointOverrideRange)
        {
            if (m_HasTarget)
                ClearTarget();

            return;
        }

        if (m_HasTarget && (!TargetValid || m_TargetHealth is { TargetValid: false }))   // the target is gone, dead or turning
            ClearTarget();

        if (m_AlertAlly is { } ally && !(ally.m_HasTarget && ally.Owner.ActiveInScene))
            m_AlertAlly = null;

        var keptTarget = KeepTarget(position);
        var best = Choose(position, keptTarget);
        if (best != null && best != m_Target && !(MissionManagerScript.IsRudid(best) && IsDroneHidden))
            SetTarget(best, alert: false);

        UpdateTargetingLOS(position);
    }

    /// <summary>Keeps the present target, unless it has got away. A target that an ally reported may be at any distance.</summary>
    SceneObject? KeepTarget(Vector3 position)
    {
        if ((m_AlertTarget ?? m_Target) is not { } target)
            return null;

        var isLost = target == m_AlertTarget
            ? m_RequireLOS && !m_TargetLOS && Vector3.Distance(position, m_TargetPosition) <= SpotRadius   // where it was last seen
            : !IsInRange(Vector3.Distance(position, target.Position));
        if (!isLost)
            return target;

        ClearTarget();
        return null;
    }

    bool IsInRange(float distance) => distance <= m_Range && distance >= m_MinRange;

    /// <summary>Chooses a target. No unit waits for a hidden one while another stands before its gun.</summary>
    SceneObject? Choose(Vector3 position, SceneObject? keptTarget)
    {
        if (keptTarget != null && m_RequireLOS && !m_TargetLOS && weaponController != null
            && FindNearest(position, Sight.MiddleOf(Owner), weaponController.m_Range) is { } exposed)
            return exposed;

        return FindNearest(position, Eye, keptTarget is null ? float.MaxValue : Vector3.Distance(position, keptTarget.Position)) ?? keptTarget;
    }

    /// <summary>Finds the nearest target in sight. Only those nearer than the best so far are looked at, as looking costs the most.</summary>
    SceneObject? FindNearest(Vector3 position, Vector3 eye, float nearest)
    {
        SceneObject? best = null;
        var mask = SightMask;
        foreach (var target in m_PotentialTargetList)
        {
            if (!target.ActiveInScene || target == Owner)
                continue;

            var distance = Vector3.Distance(position, Sight.GetAirOrGroundPosition(target));
            if (distance >= nearest || !IsInRange(distance) || target.Get<HealthScript>() is { TargetValid: false }
                || (Owner.Layer == (int)LayerType.Ally && LitCircle.IsHiddenInDark(target, position))
                || (m_RequireLOS && Sight.FindObstacle(eye, target, mask) != null)
                || (MissionManagerScript.IsRudid(target) && !WithinCameraConstraint()))
                continue;

            best = target;
            nearest = distance;
        }

        return best;
    }

    /// <summary>Whether the unit is near enough to the drone's area. Units far from it leave the drone alone.</summary>
    public bool WithinCameraConstraint()
    {
        var cached = droneCache.Value;
        cached.Drone ??= Player.Drone?.Get<PlayerRudidControllerScript>();
        cached.Anchor ??= Scene.FindByTag("RudidAnchor");
        if (cached is not { Drone: { } drone, Anchor: { } anchor })
            return true;

        var toAnchor = anchor.Position - Position;
        return new Vector2(toAnchor.X, toAnchor.Z).Length() < drone.m_CameraConstraintRadius;
    }

    /// <summary>Finds out whether the present target is in sight. Units of the player's side change over to an enemy that steps in between.</summary>
    public void UpdateTargetingLOS(Vector3 position)
    {
        if (m_Target is { } target)
        {
            if (!m_RequireLOS)
                m_TargetPosition = target.Position;
            else if (Vector3.Distance(position, target.Position) > m_Range)
                LoseSight();
            else if (Sight.FindObstacle(Sight.MiddleOf(Owner), target, SightMask) is not { } inBetween)
            {
                m_TargetPosition = target.Position;
                if (!m_TargetLOS)
                    SetTargetLOS(true);
            }
            else if (MissionManagerScript.IsEnemy(inBetween) && !IsIgnored(inBetween))
            {
                SetTarget(inBetween, alert: false);
                return;
            }
            else
                LoseSight();

            if (!m_TargetLOS && m_AlertAlly is { } ally && ally.m_Target == target)   // the pool may have reused the ally for another unit
                m_TargetPosition = ally.TargetPosition;
        }

        m_TargetLOSTimer = SightCheckInterval;
    }

    void LoseSight()
    {
        if (m_TargetLOS)
            SetTargetLOS(false);
    }
}
