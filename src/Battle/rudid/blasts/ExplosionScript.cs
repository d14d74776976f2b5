namespace Kestrova;

/// Hurts and pushes everything around it, in rings that grow.
public sealed class ExplosionScript : Component, ITemplateValues
{
    const float RingTime = 0.1f;

    /// Everything that can be hurt down there. Not shots: one would set off the next.
    internal static readonly uint Victims =
        Layers.Mask("TeamAlly", "TeamEnemy", "TeamZombie", "Building", "TeamBarricade", "Shrap", "Default");

    public bool m_ExplodeOnStart = true, m_ShakeCamera;
    public float m_ExplosionRadius = 10, m_ExplosionForce = 100, m_CameraShakeMagnitude = 2.5f;
    public int m_ExpandSteps;
    public uint m_CollideMask = Victims;

    /// Its hit has been counted.
    public bool HitTracked { get; private set; }

    int stepsLeft;

    protected override void OnEnabled()
    {
        (stepsLeft, HitTracked) = (Math.Max(1, m_ExpandSteps), false);
        if (m_ExplodeOnStart)
            After(RingTime, nameof(OnExplode));
        if (m_ShakeCamera)
            MessageManagerScript.CameraShakeEvent(m_CameraShakeMagnitude);
    }

    protected override void OnDisabled() => CancelCalls();

    void OnExplode()
    {
        Blast(Owner, m_ExplosionRadius / stepsLeft, m_ExplosionForce, m_CollideMask);
        HitTracked = true;
        if (stepsLeft-- > 1)
            After(RingTime, nameof(OnExplode));
    }

    internal static void Blast(SceneObject explosion, float radius, float force, uint mask)
    {
        foreach (var hit in Physics.Overlap(explosion.Position, radius, mask))
        {
            hit.Object.Send("OnTakeDamage", explosion);
            hit.Collider.Body?.AddExplosion(force, explosion.Position);
        }
    }

    public void CopyTo(Component other)
    {
        var copy = (ExplosionScript)other;
        (copy.m_ExplosionRadius, copy.m_ExpandSteps) = (m_ExplosionRadius, m_ExpandSteps);
    }
}
