namespace HVPlugins.AdMediation;

/// <summary>The player's country, for the rules on who sees ads. An unknown country counts as one that no list names.</summary>
static class AdCountry
{
    /// <summary>The name that the remote configuration sets, else that of the country service.</summary>
    public static string Name =>
        GameBalancingPlugin.GetVariableValue("HV_AD_COUNTRY_TEMP") is { Length: > 0 } name ? name : HVCountryUtil.Name;

    /// <summary>The code from the country service, else that of the player's system.</summary>
    public static string Code => HVCountryUtil.Code is { Length: > 0 } code ? code : Game.Current.SystemCountry;
}
