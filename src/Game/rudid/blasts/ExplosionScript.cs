namespace Kestrova;

/// Hurts and pushes everything around it, in rings that grow.
public sealed class ExplosionScript : Component, ITemplateValues
{
    const float RingTime = 0.1f;

    public bool m_ExplodeOnStart = true, m_ShakeCamera;
    public float m_ExplosionRadius = 10, m_ExplosionForce = 100, m_CameraShakeMagnitude = 2.5f;
    public int m_ExpandSteps;
    public uint m_CollideMask = Layers.All;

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

    void OnExplode()
    {
        foreach (var hit in Physics.Overlap(Position, m_ExplosionRadius / stepsLeft, m_CollideMask))
        {
            hit.Object.Send("OnTakeDamage", Owner);
            hit.Collider.Body?.AddExplosion(m_ExplosionForce, Position);
        }
        HitTracked = true;
        if (stepsLeft-- > 1)
            After(RingTime, nameof(OnExplode));
    }

    public void CopyTo(Component other)
    {
        var copy = (ExplosionScript)other;
        (copy.m_ExplosionRadius, copy.m_ExpandSteps) = (m_ExplosionRadius, m_ExpandSteps);
    }
}
