namespace Kestrova;

/// The networks that the game's own list of ads may name.
public static class AdProvider
{
    public const string Chartboost = "chartboost", PlayHaven = "upsight", SuperSonic = "supersonic", AdColony = "adcolony", AppLovin = "applovin";
}
