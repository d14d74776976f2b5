namespace Kestrova;

/// The prices that a service sets.
public static class PricingPlugin
{
    /// The callback comes in any case, at the latest after the time-out.
    public static void RefreshPricingItems(Action callback, int timeoutInSec) => callback();
}
