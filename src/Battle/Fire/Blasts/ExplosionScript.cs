namespace Kestrova;

/// <summary>An explosion that is over with its last ring.</summary>
public sealed class ExplosionScript : RingExplosion, ITemplateValues
{
    /// <summary>True once the explosion's hit has been counted.</summary>
    public bool HitTracked { get; private set; }

    protected override void OnEnabled()
    {
        HitTracked = false;
        base.OnEnabled();
    }

    protected override void OnExplode()
    {
        Blast();
        HitTracked = true;
    }

    public void CopyTo(Component other)
    {
        var copy = (ExplosionScript)other;
        copy.m_ExplosionRadius = m_ExplosionRadius;
        copy.m_ExpandSteps = m_ExpandSteps;
    }
}
