namespace Kestrova;

/// A pack that brings something every day.
public sealed class SubscriptionData
{
    /// The one that a bundle sells.
    public static SubscriptionData? OfBundle(string pk) => null;

    public void GiveOneTimeReward() { }
}
