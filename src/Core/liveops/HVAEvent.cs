namespace Kestrova;

/// One event for the maker's analytics.
public sealed class HVAEvent
{
    public string name = "", subEvent = "", currencyName = "", currencyValue = "", accountBalance = "";

    /// What param_1 to param_25 say.
    public readonly string[] parameters = [.. Enumerable.Repeat("", 25)];

    public void Send() => HVPluginsCPPManager.SendHVAEvent(
        name, string.Join(';', parameters.Prepend(subEvent)), currencyName, currencyValue, accountBalance);
}
