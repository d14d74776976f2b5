namespace Kestrova;

/// A shot that is there at once.
public sealed class InstantHitScript : Component, IOrdinanceScript
{
    const float Reach = 2500;

    static readonly uint damage = Layers.Mask("TeamEnemy", "TeamZombie", "TeamAlly");

    public float m_DamageRadius = 2.5f;
    public Template[] m_ImpactPrefabList = [];

    public void OnFired(WeaponScript weap)
    {
        var ownSide = Layers.Mask(weap.Owner.Layer);
        Owner.Active = false;
        if (!Physics.Ray(Position, Owner.Forward, out var hit, Reach, Sight.Mask & ~ownSide))
            return;
        foreach (var victim in Physics.Overlap(hit.Point, m_DamageRadius, damage & ~ownSide))
            victim.Object.Send("OnTakeDamage", Owner);
        foreach (var template in m_ImpactPrefabList)
            PoolManagerScript.FindPooledObject(template, hit.Point, Turn.Towards(hit.Normal, Quaternion.Identity));
    }
}
