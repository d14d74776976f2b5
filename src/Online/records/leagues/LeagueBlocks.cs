using Brevix;

namespace Kestrova;

/// A game and a kind of device that a league is for.
public sealed record HV_PlatformConfig(string game_id, string device)
{
    public bool IsCrossPlatform => game_id != "" && device.ToLowerInvariant() is "" or "none";

    public static HV_PlatformConfig Create(JsonMap data) =>
        new(data.GetValueOrDefault("game_id") as string ?? "", data.GetValueOrDefault("device") as string ?? "");

    public bool Fits(string game, string kindOfDevice) => IsCrossPlatform
        || game_id != "" && device != "" && game_id.Equals(game, StringComparison.OrdinalIgnoreCase) && device.Equals(kindOfDevice, StringComparison.OrdinalIgnoreCase);
}

/// How many compete with each other, where a league is divided. -1 when it isn't.
public sealed record HV_GroupConfig(int groupSize, bool IsUserBased, bool IsClanBased)
{
    public static HV_GroupConfig Create(JsonMap data)
    {
        var size = -1;
        foreach (var (key, value) in data)
            if (key is "user" or "groups:clan" && int.TryParse(WireJson.TextOf((value as JsonMap)?.GetValueOrDefault("segment_size")), out var read))
                size = read;
        return new(size, data.ContainsKey("user"), data.ContainsKey("groups:clan"));
    }
}

/// Where on earth a league takes place.
public sealed record HV_LocationConfig(double latitude, double longitude, double distance)
{
    public static HV_LocationConfig Create(JsonMap data)
    {
        double Read(string key) => HV_LeaderboardConfig.Number(data, key) ?? 0;
        return new(Read("latitude"), Read("longitude"), Read("distance"));
    }
}
