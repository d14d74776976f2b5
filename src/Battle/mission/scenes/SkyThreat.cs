using System.Text.Json;

namespace Kestrova;

/// Whether a mission has anybody who shoots at the drone. Until then nothing against it is of use.
public static class SkyThreat
{
    public static bool IsIn(MissionStaticData mission)
    {
        try
        {
            if (Resources.Text(MissionScene.Folder + mission.sceneName) is not { } text)
                return false;
            var (plan, shooters, letters) = (MissionPlan.Parse(text), Shooters(), Read<string[]>(MissionScene.Folder + "letters"));
            return plan.Things.Exists(thing => thing.Put?.Split('/')[^1] is { } kind && shooters.Contains(kind))
                || plan.Waves.SelectMany(waves => Timetable.Parse(waves.Times).Waves).SelectMany(wave => wave.Units)
                    .Any(unit => letters.GetValueOrDefault(unit.Letter.TrimEnd('\''))?.Any(shooters.Contains) == true);
        }
        catch (Exception error) when (error is JsonException or FormatException)
        {
            return false;   // the mission's scene reports it
        }
    }

    static Dictionary<string, T> Read<T>(string table) => HVJsonHelper.Deserialize<Dictionary<string, T>>(Resources.Text(table)) ?? [];

    static HashSet<string> Shooters()
    {
        var weapons = Read<JsonElement>("unitWeapons").Where(weapon => weapon.Value.TryGetProperty("at", out var targets)
            && targets.EnumerateArray().Any(target => target.GetString() == Player.Tag)).Select(weapon => weapon.Key).ToHashSet();
        return [.. Read<JsonElement>("units").Where(unit => unit.Value.TryGetProperty("weapon", out var weapon)
            && weapons.Contains(weapon.GetString()!)).Select(unit => unit.Key)];
    }
}
