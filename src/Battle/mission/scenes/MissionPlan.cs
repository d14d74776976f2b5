using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kestrova;

/// A mission as its designer writes it, in data/missions. Unknown words are errors, so that nothing is left out silently.
public sealed class MissionPlan
{
    static readonly JsonSerializerOptions form = new()
    {
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters = { new JsonStringEnumConverter() },
    };

    /// The scene of the place, with its hour and weather: "Sadir_Dawn".
    public string Place = "";

    /// What the drone circles, and the metres from there to which the player can look.
    public Where Middle = Where.Middle;
    public float Reach = 120;

    /// Names for spots. One name may stand for several.
    public Dictionary<string, Where> Spots = [];

    public List<PlannedThing> Things = [];
    public List<PlannedWaves> Waves = [];

    /// All rules of 'Win' must be met to win; any of 'Lose' loses. The first of 'Win' is the main objective.
    public List<PlannedWin> Win = [];
    public List<PlannedLoss> Lose = [];

    public List<PlannedTrigger> Triggers = [];

    /// Waves that come only for a player who holds the gift of this name ("Sabotage"), or works on the challenge.
    public Dictionary<string, string[]> Extra = [];

    /// Values of the meter that the player's noise fills, by their names; {} for the usual one. No meter without this.
    public Dictionary<string, JsonElement>? Noise;
    public PlannedCamera Camera = new();

    /// Where allied soldiers go after a victory.
    public Where? Home;

    /// Any other value of the mission, by its name.
    public Dictionary<string, JsonElement> Set = [];

    /// Throws a JsonException that says what is wrong and where.
    public static MissionPlan Parse(string text, MissionStaticData? mission = null)
    {
        var plan = JsonSerializer.Deserialize<MissionPlan>(text, form)!;
        plan.Win.ForEach(rule => rule.TakeCount(mission));
        return plan;
    }
}
