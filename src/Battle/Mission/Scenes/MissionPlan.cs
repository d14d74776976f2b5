using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kestrova;

/// <summary>A mission as its designer writes it, in data/missions. Unknown words are errors, so that nothing is left out silently.</summary>
public sealed class MissionPlan
{
    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters = { new JsonStringEnumConverter() },
    };

    /// <summary>The scene of the place, with its hour and weather: "Sadir_Dawn".</summary>
    public string Place = "";

    /// <summary>The spot that the drone circles.</summary>
    public MapSpots Middle = MapSpots.Middle;

    /// <summary>Metres from <see cref="Middle"/> to which the player can look.</summary>
    public float Reach = 120;

    /// <summary>Names for spots. One name may stand for several.</summary>
    public Dictionary<string, MapSpots> Spots = [];

    public List<PlannedThing> Things = [];
    public List<PlannedWaves> Waves = [];

    /// <summary>All of these rules must be met to win. The first one is the main objective.</summary>
    public List<PlannedWinRule> Win = [];

    /// <summary>Any one of these rules loses the mission.</summary>
    public List<PlannedLossRule> Lose = [];

    public List<PlannedTrigger> Triggers = [];

    /// <summary>Waves that come only for a player who holds the gift of this name ("Sabotage"), or works on the challenge.</summary>
    public Dictionary<string, string[]> Extra = [];

    /// <summary>Settings of the meter that the noise of the player's weapons fills, by their names; {} for the usual ones. Null: no meter.</summary>
    public Dictionary<string, JsonElement>? Noise;

    public PlannedCamera Camera = new();

    /// <summary>Where allied soldiers go after a victory.</summary>
    public MapSpots? Home;

    /// <summary>Any other value of the mission, by its name.</summary>
    public Dictionary<string, JsonElement> Set = [];

    /// <summary>Throws a JsonException that says what is wrong and where.</summary>
    public static MissionPlan Parse(string text, MissionStaticData? mission = null)
    {
        var plan = JsonSerializer.Deserialize<MissionPlan>(text, options)!;
        plan.Win.ForEach(rule => rule.FillCount(mission));
        return plan;
    }
}
