using System.Text.Json;

namespace Kestrova;

/// <summary>Finds whether anybody in a mission shoots at the drone. Before the first such mission, protection against that is of no use.</summary>
public static class SkyThreat
{
    public static bool IsIn(MissionStaticData mission)
    {
        try
        {
            if (Resources.Text(MissionScene.Folder + mission.sceneName) is not { } text)
                return false;

            // The hangar waits for this: reading the whole plan would take half of its time.
            var plan = JsonSerializer.Deserialize<JsonElement>(text, JsonOptions.Default);
            var shooters = FindShooters();
            // R and R' are the same units, which take different ways.
            var kindsByLetter = Read<string[]>(MissionScene.Folder + "letters");
            return GetTexts(plan, "things", "put").Any(thing => shooters.Contains(thing.Split('/')[^1]))
                || GetTexts(plan, "waves", "times").SelectMany(times => Timetable.Parse(times).Waves).SelectMany(wave => wave.Units)
                    .Any(unit => kindsByLetter.GetValueOrDefault(unit.Letter.TrimEnd('\''))?.Any(shooters.Contains) == true);
        }
        catch (Exception error) when (error is JsonException or FormatException)
        {
            return false;   // the mission's scene reports it
        }
    }

    static IEnumerable<string> GetTexts(JsonElement plan, string list, string name)
    {
        if (!plan.TryGetProperty(list, out var entries))
            yield break;

        foreach (var entry in entries.EnumerateArray())
            if (entry.TryGetProperty(name, out var text))
                yield return text.GetString()!;
    }

    static Dictionary<string, T> Read<T>(string table) => HVJsonHelper.Deserialize<Dictionary<string, T>>(Resources.Text(table)) ?? [];

    static HashSet<string> FindShooters()
    {
        var weapons = Read<JsonElement>("unitWeapons").Where(weapon => weapon.Value.TryGetProperty("at", out var targets)
            && targets.EnumerateArray().Any(target => target.GetString() == Player.Tag)).Select(weapon => weapon.Key).ToHashSet();
        return [.. Read<JsonElement>("units").Where(unit => unit.Value.TryGetProperty("weapon", out var weapon)
            && weapons.Contains(weapon.GetString()!)).Select(unit => unit.Key)];
    }
}
