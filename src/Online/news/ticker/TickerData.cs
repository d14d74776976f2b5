using System.Text.Json.Serialization;

namespace HVPlugins;

/// Nothing in the game uses this. A message as the service sends it.
public sealed class TickerData
{
    /// The service's key for the message.
    public string md5 = "";

    /// A TickerUserData as JSON.
    public string? data;

    /// In seconds since 1970.
    [JsonPropertyName("timestamp")] public string? timeStamp;

    /// In milliseconds.
    [JsonIgnore] public long TimeStamp => Util.ConvertStringToLong(timeStamp, 0) * 1000;
}
