namespace Kestrova;

/// <summary>What a poisoned place does to units that stand in it.</summary>
public interface IRadiationDamage
{
    float Value { get; }

    /// <summary>Seconds between two doses.</summary>
    float Interval { get; }

    float Radius { get; }
    IRadiationDamage Clone();
}
