namespace Kestrova;

/// <summary>Stands in for an analytics service: its events end in the event log.</summary>
public sealed class PeltoAnalyticsConverter
{
    public void PeltoAnalyticsTrack(string eventName) => EventLog.Write(eventName);

    /// <summary>Writes any event that has parameters, not only purchases.</summary>
    public void PeltoPurchaseTrack(string eventName, IEnumerable<string?> facts) => EventLog.Write(eventName, facts);

    /// <summary>Makes one entry for each pair, as the service would take them.</summary>
    public List<Dictionary<string, string?>> PeltoAnalticsTrack(Dictionary<string, string> pairs, string currencyType, string currencyValue, string accountBalance)
    {
        return [.. pairs.Select(pair => new Dictionary<string, string?>
        {
            ["Name"] = NullIfEmpty(pair.Key),
            ["Subevent"] = NullIfEmpty(pair.Value),
            ["CurrencyType"] = NullIfEmpty(currencyType),
            ["CurrencyValue"] = NullIfEmpty(currencyValue),
            ["AccountBalance"] = NullIfEmpty(accountBalance),
        })];

        static string? NullIfEmpty(string text) => text == "" ? null : text;
    }
}
