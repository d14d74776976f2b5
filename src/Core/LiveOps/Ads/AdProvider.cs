namespace Kestrova;

/// <summary>Names of ad networks, as in <see cref="Rudid_AdManager.AdSequence"/>.</summary>
public static class AdProvider
{
    public const string Chartboost = "chartboost";
    public const string PlayHaven = "upsight";
    public const string SuperSonic = "supersonic";
    public const string AdColony = "adcolony";
    public const string AppLovin = "applovin";
}
