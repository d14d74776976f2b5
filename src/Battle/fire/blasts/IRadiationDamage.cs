namespace Kestrova;

/// What a poisoned place does to units that stand in it.
public interface IRadiationDamage
{
    float Value { get; }

    /// Seconds between two doses.
    float Interval { get; }

    float Radius { get; }
    IRadiationDamage Clone();
}
