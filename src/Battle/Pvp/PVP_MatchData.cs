using Brevix;

namespace Kestrova;

/// <summary>What everybody in a room must agree on: the mission, how many challenges there are, and the seed by which they are drawn.</summary>
public sealed record PVP_MatchData(string pk, int challenges, int seed)
{
    public const string Key = "customData";

    public string Serialize() => WireJson.Write(new JsonMap { ["pk"] = pk, ["challenges"] = challenges, ["seed"] = seed });

    /// <summary>Null when the room doesn't say it.</summary>
    public static PVP_MatchData? Read(RoomValues room)
    {
        try
        {
            return WireJson.Read(room.Find<string>(Key)) is { } map
                ? new(map.Find("pk", ""), PhotonData.GetInt(map, "challenges"), PhotonData.GetInt(map, "seed")) : null;
        }
        catch (FormatException)
        {
            return null;
        }
    }
}
