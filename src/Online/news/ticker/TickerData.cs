using System.Text.Json.Serialization;

namespace HVPlugins;

/// A line as the service hands it round.
public sealed class TickerData
{
    /// The service's key of it.
    public string md5 = "";

    /// A TickerUserData as JSON.
    public string? data;

    /// In seconds since 1970.
    [JsonPropertyName("timestamp")] public string? timeStamp;

    /// In milliseconds.
    [JsonIgnore] public long TimeStamp => Util.ConvertStringToLong(timeStamp, 0) * 1000;
}
