namespace Kestrova;

/// <summary>An explosion that is over once it has reached its full radius.</summary>
public sealed class ExplosionScript : ExpandingExplosion, ITemplateValues
{
    /// <summary>True after the first step. Later steps hurt, but don't count as further hits.</summary>
    public bool HitTracked { get; private set; }

    protected override void OnEnabled()
    {
        HitTracked = false;
        base.OnEnabled();
    }

    protected override void OnExplode()
    {
        HurtWithinNextRadius();
        HitTracked = true;
    }

    public void CopyTo(Component other)
    {
        var copy = (ExplosionScript)other;
        copy.m_ExplosionRadius = m_ExplosionRadius;
        copy.m_ExpandSteps = m_ExpandSteps;
    }
}
