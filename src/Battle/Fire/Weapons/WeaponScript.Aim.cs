namespace Kestrova;

/// <summary>Where a shot starts, and which way it goes.</summary>
public sealed partial class WeaponScript
{
    internal const float DropHeight = 200;

    const float MaxRange = 2500;
    const float MuzzleAimShare = 0.6f;
    const float SearchRadius = 5;

    static readonly uint solidLayers = Sight.Mask & Layers.AllBut("TeamRudid");
    static readonly uint enemyLayers = Layers.Mask("TeamEnemy", "TeamZombie");

    public SceneObject? m_ShootingPositionTransform { get => field.NullIfDestroyed(); set; }

    /// <summary>Shots start at <see cref="m_ShootingPositionTransform"/>, or at the wings, even if there are muzzles.</summary>
    public bool OverrideMuzzleShootingPosition;

    /// <summary>Shots go to what the player looks at.</summary>
    public bool m_TraceCameraForTargetPos;

    /// <summary>Shots fall from above on what the player looks at. This needs <see cref="m_TraceCameraForTargetPos"/>.</summary>
    public bool useCameraRayCastForPosition;

    /// <summary>Shots stay close to where the barrel points.</summary>
    public bool m_ForceMuzzleAiming;
    public bool m_AutoAimToTarget = true;

    /// <summary>The weapon looks for a vehicle that no other shot is after.</summary>
    public bool m_FindTargetToTrack;

    /// <summary>The least cosine between the barrel and the way to the target; -1 for any.</summary>
    public float m_RequiredTargetDot = -1;

    /// <summary>Factor on the distance by which the weapon aims ahead of a moving target.</summary>
    public float m_LeadTargetMult = 1;

    /// <summary>Scatter: the share by which each shot turns towards a random direction. 0 is exact.</summary>
    public float m_RandomSpread;

    /// <summary>Scatter that is added to <see cref="m_RandomSpread"/>, and grows while the weapon fires.</summary>
    public float m_CurrentAccuracy;

    public SceneObject? m_Target { get => field.NullIfDestroyed(); private set; }

    /// <summary>The point that the weapon aims at; zero for none.</summary>
    public Vector3 m_TargetPos;

    /// <summary>The direction of the next shot, of any length; zero if there is no target.</summary>
    Vector3 m_TargetVec;
    int m_CurrentMuzzleIndex;

    /// <summary>The left wing has fired last; the next shot leaves from the right one.</summary>
    bool isLeftWingShooting = true;

    bool FiresFromWings => group is WeaponGroup.Rocket or WeaponGroup.Missile;
    MuzzleInfo? Muzzle => m_CurrentMuzzleIndex < m_MuzzleInfoList.Length ? m_MuzzleInfoList[m_CurrentMuzzleIndex] : null;

    public void SetTarget(SceneObject? target)
    {
        if (m_Target != target)
            SetTargetWeaponLock(false);

        m_Target = target;
        SetTargetWeaponLock(true);
    }

    /// <summary>Marks what a missile will follow.</summary>
    public void SetTargetWeaponLock(bool isLocked)
    {
        if (shotTemplate is { m_Homing: true, m_SilentHoming: false })
            m_Target?.Get<LockedByWeaponScript>()?.SetLocked(isLocked);
    }

    public void OnDeathLoseTarget() => SetTargetWeaponLock(false);

    /// <summary>Finds where a shot starts, and which way it goes. False while the barrel doesn't face the target.</summary>
    bool TryAim(out Vector3 from, out Quaternion rotation, bool mustFace = true)
    {
        from = UseNextLaunchPoint();
        rotation = Owner.Rotation;
        if (Muzzle is not { m_MuzzleRef: { } muzzle })
            return true;

        if (!OverrideMuzzleShootingPosition)
            from = muzzle.Position;

        rotation = muzzle.Rotation;
        var viewTarget = m_TraceCameraForTargetPos ? GetViewTarget() : default;
        if (m_TraceCameraForTargetPos)
            m_TargetPos = viewTarget;

        if (m_TargetPos != default)
            m_TargetVec = m_TargetPos - from;

        if (m_FindTargetToTrack && m_Target is null)
            m_Target = FindTargetToTrack();

        if (m_Target is { } target)
            rotation = AimAt(target, from, rotation);
        else if (!m_ForceMuzzleAiming)
            rotation = Turn.Towards(m_TargetVec, rotation);

        if (mustFace && m_Target != null && !Faces(muzzle.Forward, m_TargetPos - from))
            return false;

        if (m_ForceMuzzleAiming)
            rotation = Quaternion.Slerp(rotation, muzzle.Rotation, MuzzleAimShare);

        rotation = AddSpread(rotation);

        // The shot gets a point on the way that it really takes.
        m_TargetVec = Vector3.Transform(Vector3.UnitZ, rotation);
        m_TargetPos = from + m_TargetVec * Vector3.Distance(m_TargetPos, from);
        if (useCameraRayCastForPosition && viewTarget != default)
        {
            from = viewTarget + new Vector3(0, DropHeight, 0);
            rotation = Turn.Euler(90, 0, 0);
        }

        return true;
    }

    /// <summary>Finds where a shot starts without a muzzle. Rockets and missiles leave from both wings in turn.</summary>
    Vector3 UseNextLaunchPoint()
    {
        // The wing that hasn't fired last.
        if (FiresFromWings && (isLeftWingShooting ? RigPoints.RightWing : RigPoints.LeftWing) is { } wing)
        {
            isLeftWingShooting = !isLeftWingShooting;
            return wing.Position;
        }

        return (m_ShootingPositionTransform ?? Owner).Position;
    }

    /// <summary>Finds what the player looks at; zero for the sky.</summary>
    static Vector3 GetViewTarget() =>
        RigPoints.AimOrigin is { } eye && Physics.Raycast(eye.Position, eye.Forward, out var hit, MaxRange, solidLayers)
            ? hit.Point
            : default;

    Quaternion AimAt(SceneObject target, Vector3 from, Quaternion barrel)
    {
        m_TargetPos = Sight.MiddleOf(target);
        m_TargetVec = m_TargetPos - from;
        if (shotTemplate is { } shot)
            m_TargetVec += Sight.LeadOf(target, m_TargetVec, shot.m_InitialSpeed) * m_LeadTargetMult;

        return m_AutoAimToTarget ? Turn.Towards(m_TargetVec, barrel) : barrel;
    }

    bool Faces(Vector3 barrel, Vector3 direction)
    {
        direction.Y = 0;
        barrel.Y = 0;
        return m_RequiredTargetDot <= -1 || direction == default
            || Vector3.Dot(barrel, Vector3.Normalize(direction)) >= m_RequiredTargetDot;
    }

    Quaternion AddSpread(Quaternion rotation)
    {
        var share = m_CurrentAccuracy + m_RandomSpread;
        return share > 0 ? Quaternion.Slerp(rotation, Turn.RandomRotation(Game.Current.Random), share) : rotation;
    }

    /// <summary>Finds the vehicle that the player most nearly points at, and that no other shot is after.</summary>
    public SceneObject? FindTargetToTrack()
    {
        if (RigPoints.AimOrigin is not { } eye)
            return null;

        SceneObject? found = null;
        var nearest = float.MaxValue;
        foreach (var hit in Physics.SphereCastAll(eye.Position, SearchRadius, m_TargetPos - eye.Position, MaxRange, enemyLayers))
        {
            var distance = Vector3.Distance(hit.Object.Position, hit.Point);
            if (hit.Object.Tag != "Vehicle" || distance >= nearest || hit.Object.Get<TrackedByProjScript>()?.IsTracked() == true)
                continue;

            found = hit.Object;
            nearest = distance;
        }

        return found;
    }
}
