namespace Kestrova;

/// Hurts and pushes everything around it, in rings that grow.
public abstract class RingExplosion : Component
{
    const float RingTime = 0.1f;

    /// Everything that can be hurt down there. Not shots: one would set off the next.
    static readonly uint victims =
        Layers.Mask("TeamAlly", "TeamEnemy", "TeamZombie", "Building", "TeamBarricade", "Shrap", "Default");

    public bool m_ExplodeOnStart = true, m_ShakeCamera;
    public float m_ExplosionRadius = 10, m_ExplosionForce = 100, m_CameraShakeMagnitude = 2.5f;
    public int m_ExpandSteps;
    public uint m_CollideMask = victims;

    int stepsLeft;

    protected override void OnEnabled()
    {
        stepsLeft = Math.Max(1, m_ExpandSteps);
        if (m_ExplodeOnStart)
            After(RingTime, nameof(OnExplode));
        if (m_ShakeCamera)
            MessageManagerScript.CameraShakeEvent(m_CameraShakeMagnitude);
    }

    protected override void OnDisabled() => CancelCalls();

    protected abstract void OnExplode();

    /// Hurts everything in the next ring. True when it was the last one.
    protected bool Blast()
    {
        foreach (var hit in Physics.Overlap(Position, m_ExplosionRadius / stepsLeft, m_CollideMask))
        {
            hit.Object.Send("OnTakeDamage", Owner);
            hit.Collider.Body?.AddExplosion(m_ExplosionForce, Position);
        }
        if (stepsLeft == 1)
            return true;
        stepsLeft--;
        After(RingTime, nameof(OnExplode));
        return false;
    }
}
