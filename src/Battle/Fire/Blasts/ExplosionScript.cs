namespace Kestrova;

/// <summary>An explosion that is over with its last ring.</summary>
public sealed class ExplosionScript : RingExplosion, ITemplateValues
{
    /// <summary>True after the first ring. Later rings hurt, but don't count as further hits.</summary>
    public bool HitTracked { get; private set; }

    protected override void OnEnabled()
    {
        HitTracked = false;
        base.OnEnabled();
    }

    protected override void OnExplode()
    {
        HurtNextRing();
        HitTracked = true;
    }

    public void CopyTo(Component other)
    {
        var copy = (ExplosionScript)other;
        copy.m_ExplosionRadius = m_ExplosionRadius;
        copy.m_ExpandSteps = m_ExpandSteps;
    }
}
