namespace HVPlugins.AdMediation;

/// Where the player is, for the rules of clips. Nobody goes without them because that is unknown: he counts as of any
/// country that no list names.
static class AdCountry
{
    public static string Name =>
        GameBalancingPlugin.GetVariableValue("HV_AD_COUNTRY_TEMP") is { Length: > 0 } set ? set : HVCountryUtil.Name;

    /// As the country service tells it, else that of the player's system.
    public static string Code => HVCountryUtil.Code is { Length: > 0 } told ? told : Game.Current.SystemCountry;
}
