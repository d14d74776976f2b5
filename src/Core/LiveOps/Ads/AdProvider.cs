namespace Kestrova;

/// <summary>The networks that the game's own list of ads may name.</summary>
public static class AdProvider
{
    public const string Chartboost = "chartboost";
    public const string PlayHaven = "upsight";
    public const string SuperSonic = "supersonic";
    public const string AdColony = "adcolony";
    public const string AppLovin = "applovin";
}
