namespace Kestrova;

/// An explosion that goes on burning who stands in it.
public sealed class ExplosionIncendiaryScript : Component
{
    const float RingTime = 0.1f, BurnRhythm = 1, ShortestBurn = 2;

    public bool m_ExplodeOnStart = true, m_ShakeCamera;
    public float m_ExplosionRadius = 10, m_ExplosionForce = 100, m_CameraShakeMagnitude = 2.5f, m_BurnTime = 2;
    public int m_ExpandSteps;
    public uint m_CollideMask = ExplosionScript.Victims;

    int stepsLeft;
    float burnLeft;

    protected override void OnEnabled()
    {
        (stepsLeft, burnLeft) = (Math.Max(1, m_ExpandSteps), MathF.Max(ShortestBurn, m_BurnTime));
        if (m_ExplodeOnStart)
            After(RingTime, nameof(OnExplode));
        if (m_ShakeCamera)
            MessageManagerScript.CameraShakeEvent(m_CameraShakeMagnitude);
    }

    protected override void OnDisabled() => CancelCalls();

    void OnExplode()
    {
        ExplosionScript.Blast(Owner, m_ExplosionRadius / stepsLeft, m_ExplosionForce, m_CollideMask);
        if (stepsLeft > 1)
        {
            stepsLeft--;
            After(RingTime, nameof(OnExplode));
        }
        else if (burnLeft-- > 1)
            After(BurnRhythm, nameof(OnExplode));
    }
}
