using System.Text.Json.Serialization;

namespace HVPlugins;

/// <summary>Nothing in the game uses this. A message as the service sends it.</summary>
public sealed class TickerData
{
    /// <summary>The service's key for the message.</summary>
    public string md5 = "";

    /// <summary>A TickerUserData as JSON.</summary>
    public string? data;

    /// <summary>In seconds since 1970.</summary>
    [JsonPropertyName("timestamp")] public string? timeStamp;

    /// <summary>In milliseconds.</summary>
    [JsonIgnore] public long TimeStamp => Util.ConvertStringToLong(timeStamp, 0) * 1000;
}
