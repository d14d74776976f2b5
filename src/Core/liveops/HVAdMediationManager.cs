namespace Kestrova;

/// Chooses who shows an ad.
public static class HVAdMediationManager
{
    /// The player's age; -1 when it isn't known.
    public static void Initialize(float currentAge) { }
}
