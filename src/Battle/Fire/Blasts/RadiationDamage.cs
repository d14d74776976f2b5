namespace Kestrova;

/// <summary>What a poisonous weapon leaves: <paramref name="damage"/> after every <paramref name="interval"/> seconds, within <paramref name="radius"/> metres.</summary>
public sealed class RadiationDamage(float radius, float damage, float interval) : IRadiationDamage
{
    public float Value => damage;
    public float Interval => interval;
    public float Radius => radius;

    public IRadiationDamage Clone() => new RadiationDamage(radius, damage, interval);
}
