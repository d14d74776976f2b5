namespace Kestrova;

/// <summary>How a shot flies, and how it finds its target.</summary>
public sealed partial class ProjectileScript
{
    /// <summary>Metres to the target beyond which a homing shot weaves.</summary>
    const float WeavingDistance = 250;

    const float TurnRate = 2.5f;
    const float BlastDelay = 0.15f;

    /// <summary>Metres to the target beyond which a homing shot may still be turning, and can't have passed it.</summary>
    const float PassingDistance = 40;

    /// <summary>Metres a second.</summary>
    public float m_InitialSpeed = 100;

    /// <summary>Metres a second.</summary>
    public float m_MaxSpeed;

    /// <summary>Metres a second that each physics step adds.</summary>
    public float m_Accelleration = 1;

    /// <summary>The shot falls nose first.</summary>
    public bool m_RotationFollowsVelocity;

    public bool m_Homing;
    public float m_HomingRate = 5;

    /// <summary>How often a homing shot sways from side to side on its way to a distant target; 0 for a straight way. Nothing about it is random.</summary>
    public float m_HomingRandomness;

    /// <summary>Seconds after the launch in which the shot flies straight on.</summary>
    public float m_HomingDelayTime;

    /// <summary>Seconds from the first turn until the shot turns as fast as it can.</summary>
    public float m_HomingStartTime = 1;

    /// <summary>The target doesn't know that it is followed.</summary>
    public bool m_SilentHoming;

    /// <summary>A shot that passes its target hits it all the same. Other shots blow up beside it.</summary>
    public bool m_NeverMiss;

    public SceneObject? m_Target { get => field.NullIfDestroyed(); private set; }

    /// <summary>
    /// The point that the shot flies to, and where it explodes even if it touches something elsewhere. Zero for none: the shot then explodes at the
    /// point of contact.
    /// </summary>
    public Vector3 m_TargetPos { get; private set; }

    TrackedByProjScript? trackedTarget;

    /// <summary>Leads a shot at the drone through the player's view; null for other targets.</summary>
    PlayerProjLeadScript? lead;
    Vector3 leadOffset;
    Vector3 previousOffsetToClosestPoint;
    float sinceLaunch;

    /// <summary>Seconds since the shot stopped beside its target, where it blows up; 0 while it flies.</summary>
    float sinceStop;

    public void SetTarget(SceneObject? target)
    {
        trackedTarget.NullIfDestroyed()?.OnEndTrackedByProj(Owner);
        m_Target = target;
        trackedTarget = null;
        lead = null;
        if (target is null)
            return;

        if (m_Homing && !m_SilentHoming)
        {
            trackedTarget = target.Get<TrackedByProjScript>();
            trackedTarget?.OnTrackedByProj(Owner);
        }

        lead = target.Get<PlayerProjLeadScript>();
        leadOffset = lead?.GetRandomLeadOffset() ?? default;
    }

    /// <summary>Aims beside the middle of its target, as one of many that fly there.</summary>
    public void SetTarget(SceneObject target, Vector3 position)
    {
        SetTarget(target);
        m_TargetPos = position;
    }

    /// <summary>Flies to a place instead of after a target.</summary>
    public void SetTargetPos(Vector3 position)
    {
        SetTarget(null);
        m_TargetPos = position;
    }

    protected override void OnFrame() => sinceLaunch += Time.Delta;

    protected override void OnPhysicsStep()
    {
        if (sinceStop > 0)
        {
            sinceStop += Time.PhysicsStep;
            if (sinceStop > BlastDelay)
                Detonate(null, Position, Vector3.UnitY);

            return;
        }

        if (m_Homing)
            Steer();
        else if (m_RotationFollowsVelocity)
            Rotation = Quaternion.Slerp(Rotation, Turn.Towards(body.Velocity, Rotation), Time.PhysicsStep * TurnRate);

        var speed = body.Velocity.Length();
        if (speed < m_MaxSpeed)
            body.Velocity = Owner.Forward * MathF.Min(speed + m_Accelleration, m_MaxSpeed);

        if (m_Target != null || m_TargetPos != default)
            DetonateIfPassed();
    }

    void Steer()
    {
        var speed = MathF.Max(1, body.Velocity.Length());
        if (m_Target is { } target)
            m_TargetPos = lead is null ? GetWeavingPoint(target) : lead.GetTrackPosition(Position) + leadOffset;

        var toTarget = m_TargetPos - Position;
        if (m_Target is { } moving)
            toTarget += Sight.LeadOf(moving, toTarget, speed);

        var share = Math.Clamp((sinceLaunch - m_HomingDelayTime) / MathF.Max(0.001f, m_HomingStartTime), 0, 1);
        var turn = MathF.Min(1, share * m_HomingRate * Time.PhysicsStep);
        Rotation = Quaternion.Slerp(Rotation, Turn.Towards(toTarget, Rotation), turn);
        body.Velocity = Owner.Forward * speed;
    }

    /// <summary>
    /// Finds where to steer: at the target, or from afar at a point that sways along and across its course. The farther away the target,
    /// the wider and the faster the point sways.
    /// </summary>
    Vector3 GetWeavingPoint(SceneObject target)
    {
        var position = Sight.MiddleOf(target);
        var distance = Vector3.Distance(position, Position);
        if (distance <= WeavingDistance || m_HomingRandomness == 0)
            return position;

        var speedUp = MathF.Max(1, (distance - 350) / 1000);   // faster only beyond 1350 metres
        var phase = distance / 60 * speedUp * m_HomingRandomness;
        var width = (distance - WeavingDistance) / 18;
        // Two rhythms, so that the point doesn't sway along a straight line.
        return position + width * (target.Forward * MathF.Sin(phase * 0.2f) + target.Left * MathF.Sin(phase * 0.6f + 50));
    }

    /// <summary>Blows up a shot that has flown past its target without touching anything, where it was nearest.</summary>
    void DetonateIfPassed()
    {
        var closestPoint = m_TargetPos;
        if (m_Target is { } target)
        {
            var course = Vector3.Normalize(body.Velocity);
            var toTarget = Sight.MiddleOf(target) - Position;
            if (m_Homing && toTarget.Length() > PassingDistance)
                return;

            closestPoint = Position + course * Vector3.Dot(toTarget, course);
        }

        var offsetToClosestPoint = closestPoint - Position;
        var isRising = body.UsesGravity && body.Velocity.Y >= 0;   // a shot that is thrown upwards strikes on its way down
        var hasPassed = previousOffsetToClosestPoint != default && Vector3.Dot(offsetToClosestPoint, previousOffsetToClosestPoint) < 0 && !isRising;
        previousOffsetToClosestPoint = offsetToClosestPoint;
        if (!hasPassed)
            return;

        m_TargetPos = closestPoint;
        if (m_NeverMiss)
        {
            Detonate(m_Target, closestPoint, offsetToClosestPoint);
            return;
        }

        body.Velocity = default;
        Position = closestPoint;
        sinceStop = Time.PhysicsStep;
    }
}
