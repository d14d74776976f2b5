namespace Kestrova;

/// A shot that is there at once.
public sealed class InstantHitScript : Component, IOrdinanceScript
{
    const float Reach = 2500;

    static readonly uint damage = Layers.Mask("TeamEnemy", "TeamZombie", "TeamAlly");

    public float m_DamageRadius = 2.5f;

    public void OnFired(WeaponScript weap)
    {
        var ownSide = Layers.Mask(weap.Owner.Layer);
        if (Physics.Ray(Position, Owner.Forward, out var hit, Reach, Sight.Mask & ~ownSide))
            foreach (var victim in Physics.Overlap(hit.Point, m_DamageRadius, damage & ~ownSide))
                victim.Object.Send("OnTakeDamage", Owner);
        Owner.Active = false;
    }
}
