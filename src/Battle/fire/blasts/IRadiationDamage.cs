namespace Kestrova;

/// What a poisoned place does to whoever stands in it.
public interface IRadiationDamage
{
    float Value { get; }

    /// Seconds between two doses.
    float Interval { get; }

    float Radius { get; }
    IRadiationDamage Clone();
}
