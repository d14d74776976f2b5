namespace Kestrova;

/// <summary>Where a shot starts, and which way it goes.</summary>
public sealed partial class WeaponScript
{
    internal const float DropFrom = 200;

    const float Reach = 2500;
    const float PullToMuzzle = 0.6f;
    const float SearchRadius = 5;

    static readonly uint solid = Sight.Mask & Layers.AllBut("TeamRudid");
    static readonly uint enemies = Layers.Mask("TeamEnemy", "TeamZombie");

    public SceneObject? m_ShootingPositionTransform { get => field.Live(); set; }

    /// <summary>Shots start at <see cref="m_ShootingPositionTransform"/>, or at the wings, even if there are muzzles.</summary>
    public bool OverrideMuzzleShootingPosition;

    /// <summary>Shots go to what the player looks at; with <see cref="useCameraRayCastForPosition"/> they fall on it from above.</summary>
    public bool m_TraceCameraForTargetPos, useCameraRayCastForPosition;

    /// <summary>Shots stay close to where the barrel points.</summary>
    public bool m_ForceMuzzleAiming;
    public bool m_AutoAimToTarget = true;

    /// <summary>Looks for a vehicle that no other shot is after.</summary>
    public bool m_FindTargetToTrack;

    /// <summary>The least cosine between the barrel and the way to the target; -1 for any.</summary>
    public float m_RequiredTargetDot = -1;

    /// <summary>Share of the way that a moving target is led by.</summary>
    public float m_LeadTargetMult = 1;

    /// <summary>Scatter, as a share of the way to any other direction: 0 is exact. The first is always there, the second grows while the weapon fires.</summary>
    public float m_RandomSpread, m_CurrentAccuracy;

    public SceneObject? m_Target { get => field.Live(); private set; }

    /// <summary>Zero for no point.</summary>
    public Vector3 m_TargetPos;

    Vector3 m_TargetVec;
    int m_CurrentMuzzleIndex;
    bool isLeftWingShooting = true;

    bool LeavesFromWings => group is WeaponGroup.Rocket or WeaponGroup.Missile;
    MuzzleInfo? Muzzle => m_CurrentMuzzleIndex < m_MuzzleInfoList.Length ? m_MuzzleInfoList[m_CurrentMuzzleIndex] : null;

    public void SetTarget(SceneObject? target)
    {
        if (m_Target != target)
            SetTargetWeaponLock(false);

        m_Target = target;
        SetTargetWeaponLock(true);
    }

    /// <summary>Marks what a missile will follow.</summary>
    public void SetTargetWeaponLock(bool locked)
    {
        if (shotInFlight is { m_Homing: true, m_SilentHoming: false })
            m_Target?.Get<LockedByWeaponScript>()?.SetLocked(locked);
    }

    public void OnDeathLoseTarget() => SetTargetWeaponLock(false);

    /// <summary>Finds where a shot starts, and which way it goes. False while the barrel doesn't face the target.</summary>
    bool FindWay(out Vector3 from, out Quaternion way, bool mustFace = true)
    {
        from = LaunchPoint();
        way = Owner.Rotation;
        if (Muzzle is not { m_MuzzleRef: { } muzzle })
            return true;

        if (!OverrideMuzzleShootingPosition)
            from = muzzle.Position;

        way = muzzle.Rotation;
        var sighted = m_TraceCameraForTargetPos ? m_TargetPos = WhatPlayerSees() : default;
        if (m_TargetPos != default)
            m_TargetVec = m_TargetPos - from;

        if (m_FindTargetToTrack && m_Target is null)
            m_Target = FindTargetToTrack();

        if (m_Target is { } target)
            way = AimAt(target, from, way);
        else if (!m_ForceMuzzleAiming)
            way = Turn.Towards(m_TargetVec, way);

        if (mustFace && m_Target != null && !Faces(muzzle.Forward, m_TargetPos - from))
            return false;

        if (m_ForceMuzzleAiming)
            way = Quaternion.Slerp(way, muzzle.Rotation, PullToMuzzle);

        way = Scattered(way);

        // The shot gets a point on the way that it really takes.
        m_TargetVec = Vector3.Transform(Vector3.UnitZ, way);
        m_TargetPos = from + m_TargetVec * Vector3.Distance(m_TargetPos, from);
        if (useCameraRayCastForPosition && sighted != default)
        {
            from = sighted + new Vector3(0, DropFrom, 0);
            way = Turn.Euler(90, 0, 0);
        }

        return true;
    }

    /// <summary>Rockets and missiles leave from both wings in turn.</summary>
    Vector3 LaunchPoint()
    {
        if (LeavesFromWings && (isLeftWingShooting ? RigPoints.RightWing : RigPoints.LeftWing) is { } wing)
        {
            isLeftWingShooting = !isLeftWingShooting;
            return wing.Position;
        }

        return (m_ShootingPositionTransform ?? Owner).Position;
    }

    static Vector3 WhatPlayerSees() =>
        RigPoints.Raycaster is { } eye && Physics.Ray(eye.Position, eye.Forward, out var hit, Reach, solid)
            ? hit.Point
            : default;

    Quaternion AimAt(SceneObject target, Vector3 from, Quaternion barrel)
    {
        m_TargetPos = Sight.MiddleOf(target);
        m_TargetVec = m_TargetPos - from;
        if (shotInFlight is { } shot)
            m_TargetVec += Sight.LeadOf(target, m_TargetVec, shot.m_InitialSpeed) * m_LeadTargetMult;

        return m_AutoAimToTarget ? Turn.Towards(m_TargetVec, barrel) : barrel;
    }

    bool Faces(Vector3 barrel, Vector3 way)
    {
        way.Y = barrel.Y = 0;
        return m_RequiredTargetDot <= -1 || way == default
            || Vector3.Dot(barrel, Vector3.Normalize(way)) >= m_RequiredTargetDot;
    }

    Quaternion Scattered(Quaternion way)
    {
        var share = m_CurrentAccuracy + m_RandomSpread;
        return share > 0 ? Quaternion.Slerp(way, Turn.Any(Game.Current.Random), share) : way;
    }

    /// <summary>The vehicle that the player most nearly points at.</summary>
    public SceneObject? FindTargetToTrack()
    {
        if (RigPoints.Raycaster is not { } eye)
            return null;

        SceneObject? found = null;
        var nearest = float.MaxValue;
        foreach (var hit in Physics.SphereCastAll(eye.Position, SearchRadius, m_TargetPos - eye.Position, Reach, enemies))
        {
            var distance = Vector3.Distance(hit.Object.Position, hit.Point);
            if (hit.Object.Tag != "Vehicle" || distance >= nearest || hit.Object.Get<TrackedByProjScript>()?.IsTracked() == true)
                continue;

            found = hit.Object;
            nearest = distance;
            m_TargetPos = hit.Point;
        }

        return found;
    }
}
