namespace Kestrova;

/// <summary>Hurts and pushes everything around it, in rings that grow.</summary>
public abstract class RingExplosion : Component
{
    const float RingInterval = 0.1f;

    /// <summary>Everything that an explosion can hurt. Shots aren't included, or one would set off the next.</summary>
    static readonly uint victimLayers =
        Layers.Mask("TeamAlly", "TeamEnemy", "TeamZombie", "Building", "TeamBarricade", "Shrap", "Default");

    public bool m_ExplodeOnStart = true;
    public bool m_ShakeCamera;
    public float m_ExplosionRadius = 10;
    public float m_ExplosionForce = 100;
    public float m_CameraShakeMagnitude = 2.5f;
    public int m_ExpandSteps;
    public uint m_CollideMask = victimLayers;

    int stepsLeft;

    protected override void OnEnabled()
    {
        stepsLeft = Math.Max(1, m_ExpandSteps);
        if (m_ExplodeOnStart)
            After(RingInterval, OnExplode);

        if (m_ShakeCamera)
            MessageManagerScript.CameraShakeEvent(m_CameraShakeMagnitude);
    }

    protected override void OnDisabled() => CancelCalls();

    /// <summary>Runs once for each ring, not once for the explosion.</summary>
    protected abstract void OnExplode();

    /// <summary>Hurts everything in the next ring. True when it was the last one.</summary>
    protected bool HurtNextRing()
    {
        foreach (var hit in Physics.Overlap(Position, m_ExplosionRadius / stepsLeft, m_CollideMask))
        {
            hit.Object.Send("OnTakeDamage", Owner);   // the victim reads the damage from the DamageCauseScript of this object
            hit.Collider.Body?.AddExplosion(m_ExplosionForce, Position);
        }

        if (stepsLeft == 1)
            return true;

        stepsLeft--;
        After(RingInterval, OnExplode);
        return false;
    }
}
