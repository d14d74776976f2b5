using Brevix;

namespace Kestrova;

/// <summary>A game and a kind of device that a league is for.</summary>
public sealed record HV_PlatformConfig(string game_id, string device)
{
    /// <summary>True if a game is named but no device: the league is then open to all games and devices.</summary>
    public bool IsCrossPlatform => game_id != "" && device.ToLowerInvariant() is "" or "none";

    public static HV_PlatformConfig Create(JsonMap data) =>
        new(data.GetValueOrDefault("game_id") as string ?? "", data.GetValueOrDefault("device") as string ?? "");

    public bool Fits(string game, string kindOfDevice)
    {
        if (IsCrossPlatform)
            return true;

        var isForGame = game_id != "" && game_id.Equals(game, StringComparison.OrdinalIgnoreCase);
        var isForDevice = device != "" && device.Equals(kindOfDevice, StringComparison.OrdinalIgnoreCase);
        return isForGame && isForDevice;
    }
}
