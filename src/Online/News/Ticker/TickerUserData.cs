namespace HVPlugins;

/// <summary>Nothing in the game uses this. A message as the player's game posts it.</summary>
public sealed class TickerUserData
{
    /// <summary>In milliseconds since 1970.</summary>
    public string timeStamp = "";
    public string data = "";

    public static TickerUserData FromText(string text) =>
        new() { timeStamp = $"{Util.GetMilliSeconds(DateTime.UtcNow)}", data = text };

    public string ToJsonString() => HVJsonHelper.Serialize(this) ?? "";
}
