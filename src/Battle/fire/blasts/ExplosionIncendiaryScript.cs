namespace Kestrova;

/// <summary>Nothing in the game uses this. An explosion that goes on burning units that stand in it.</summary>
public sealed class ExplosionIncendiaryScript : RingExplosion
{
    const float BurnRhythm = 1;
    const float ShortestBurn = 2;

    public float m_BurnTime = 2;

    float burnLeft;

    protected override void OnEnabled()
    {
        burnLeft = MathF.Max(ShortestBurn, m_BurnTime);
        base.OnEnabled();
    }

    protected override void OnExplode()
    {
        if (Blast() && burnLeft-- > 1)
            After(BurnRhythm, nameof(OnExplode));
    }
}
