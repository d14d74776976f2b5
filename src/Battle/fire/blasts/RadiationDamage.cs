namespace Kestrova;

/// <summary>What a poisonous weapon leaves: 'damage' after every 'interval' seconds, within 'radius' metres.</summary>
public sealed class RadiationDamage(float radius, float damage, float interval) : IRadiationDamage
{
    public float Value => damage;
    public float Interval => interval;
    public float Radius => radius;

    public IRadiationDamage Clone() => new RadiationDamage(radius, damage, interval);
}
