using System.Text.Json;
using System.Text.Json.Serialization;

namespace Kestrova.World;

/// <summary>The tables in which designers tune units and their weapons.</summary>
static class UnitData
{
    sealed class Tables
    {
        public readonly Dictionary<string, UnitRecord> Units = Read<UnitRecord>("units");
        public readonly Dictionary<string, UnitWeaponRecord> Weapons = Read<UnitWeaponRecord>("unitWeapons");
        public readonly Dictionary<string, DroneWeaponRecord> DroneWeapons = Read<DroneWeaponRecord>("droneWeapons");
    }

    static readonly JsonSerializerOptions jsonOptions = new()
    {
        PropertyNameCaseInsensitive = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        Converters = { new JsonStringEnumConverter() },
    };

    static readonly PerGame<Tables> tables = new();

    public static IReadOnlyDictionary<string, UnitRecord> Units => tables.Value.Units;
    public static IReadOnlyDictionary<string, UnitWeaponRecord> Weapons => tables.Value.Weapons;
    public static IReadOnlyDictionary<string, DroneWeaponRecord> DroneWeapons => tables.Value.DroneWeapons;

    public static UnitRecord Unit(string name) => Find(Units, name);
    public static UnitWeaponRecord Weapon(string name) => Find(Weapons, name);
    public static DroneWeaponRecord DroneWeapon(string name) => Find(DroneWeapons, name);

    static T Find<T>(IReadOnlyDictionary<string, T> all, string name) where T : new()
    {
        if (all.TryGetValue(name, out var found))
            return found;

        Game.Current.Log.Error($"There are no data for '{name}'.");
        return new();
    }

    static Dictionary<string, T> Read<T>(string file)
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, T>>(Resources.Text(file) ?? "{}", jsonOptions) ?? [];
        }
        catch (JsonException error)
        {
            Game.Current.Log.Error($"{file}: {error.Message}");
            return [];
        }
    }
}
