namespace Kestrova;

/// <summary>Nothing in the game uses this. An explosion that goes on burning units that stand in it.</summary>
public sealed class ExplosionIncendiaryScript : ExpandingExplosion
{
    const float BurnInterval = 1;
    const float MinBurnTime = 2;

    public float m_BurnTime = 2;

    float burnLeft;

    protected override void OnEnabled()
    {
        burnLeft = MathF.Max(MinBurnTime, m_BurnTime);
        base.OnEnabled();
    }

    protected override void OnExplode()
    {
        var wasFullRadius = HurtWithinNextRadius();
        if (!wasFullRadius)
            return;

        burnLeft -= BurnInterval;
        if (burnLeft > 0)
            After(BurnInterval, OnExplode);
    }
}
