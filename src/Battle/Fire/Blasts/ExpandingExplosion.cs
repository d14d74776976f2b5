namespace Kestrova;

/// <summary>Hurts and pushes everything around it, in steps with a growing radius.</summary>
public abstract class ExpandingExplosion : Component
{
    const float StepInterval = 0.1f;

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
            After(StepInterval, OnExplode);

        if (m_ShakeCamera)
            MessageManagerScript.CameraShakeEvent(m_CameraShakeMagnitude);
    }

    protected override void OnDisabled() => CancelCalls();

    /// <summary>Runs once for each step, not once for the explosion.</summary>
    protected abstract void OnExplode();

    /// <summary>Hurts everything within the next radius, also what smaller ones have hurt already. True when that was the full radius.</summary>
    protected bool HurtWithinNextRadius()
    {
        foreach (var hit in Physics.Overlap(Position, m_ExplosionRadius / stepsLeft, m_CollideMask))
        {
            hit.Object.Send("OnTakeDamage", Owner);   // the victim reads the damage from the DamageCauseScript of this object
            hit.Collider.Body?.AddExplosion(m_ExplosionForce, Position);
        }

        if (stepsLeft == 1)
            return true;

        stepsLeft--;
        After(StepInterval, OnExplode);
        return false;
    }
}
