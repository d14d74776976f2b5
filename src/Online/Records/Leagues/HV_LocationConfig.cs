using Brevix;

namespace Kestrova;

/// <summary>The place on earth that a league is for.</summary>
public sealed record HV_LocationConfig(double latitude, double longitude, double distance)
{
    public static HV_LocationConfig Create(JsonMap data)
    {
        double Read(string key) => HV_LeaderboardConfig.ReadNumber(data, key) ?? 0;
        return new(Read("latitude"), Read("longitude"), Read("distance"));
    }
}
