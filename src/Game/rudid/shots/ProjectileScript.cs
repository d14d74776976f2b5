namespace Kestrova;

/// A shot that flies: a shell, a rocket, or a missile that follows its target.
public sealed class ProjectileScript : Component, IOrdinanceScript
{
    public float m_InitialSpeed = 100, m_MaxSpeed, m_Accelleration = 1;

    /// What goes with it, and what comes where it strikes.
    public Template[] m_SpawnPrefabList = [], m_ImpactPrefabList = [];
    public Template? m_ExplosionAOEPrefab;

    /// Seconds; 0 for no limit.
    public float m_ExplodeTime;
    public bool m_Homing;
    public float m_HomingRate = 5;

    SceneObject? m_Target { get => field.Live(); set; }
    Vector3 m_TargetPos;
    readonly List<SceneObject> company = [];

    protected override void OnEnabled()
    {
        if (m_ExplodeTime > 0)
            After(m_ExplodeTime, nameof(Explode));
    }

    protected override void OnDisabled() => CancelCalls();

    public void OnFired(WeaponScript weap)
    {
        Owner.Layer = Layers.Number(Layers.NameOf(weap.Owner.Layer) + "Proj");
        (m_Target, m_TargetPos) = (weap.m_Target, weap.m_TargetPos);
        Get<Body>()!.Velocity = Owner.Forward * m_InitialSpeed;
        foreach (var template in m_SpawnPrefabList)
            if (PoolManagerScript.FindPooledObject(template, Position, Rotation) is { } made)
            {
                made.SetParent(Owner);
                company.Add(made);
            }
    }

    protected override void OnPhysicsStep()
    {
        var body = Get<Body>()!;
        if (m_Target is { } target)
            m_TargetPos = Sight.MiddleOf(target);
        var way = m_TargetPos - Position;
        if (Vector3.Dot(way, body.Velocity) < 0)
        {
            Explode();
            return;
        }
        if (m_Homing)
            Rotation = Quaternion.Slerp(Rotation, Turn.Towards(way, Rotation), m_HomingRate * Time.PhysicsStep);
        var speed = MathF.Min(body.Velocity.Length() + m_Accelleration, MathF.Max(m_MaxSpeed, m_InitialSpeed));
        body.Velocity = Owner.Forward * speed;
    }

    [Message] void OnCollisionEnter(Contact contact)
    {
        contact.Other.Send("OnTakeDamage", Owner);
        Explode();
    }

    public void Explode()
    {
        foreach (var template in m_ImpactPrefabList.Append(m_ExplosionAOEPrefab))
            PoolManagerScript.FindPooledObject(template, Position, Quaternion.Identity)?.Get<InstigatorScript>()
                ?.SetInstigator(Owner);
        foreach (var made in company)
            made.Active = false;
        company.Clear();
        Owner.Active = false;
    }
}
