using System.Text.Json;

namespace Services;

/// What is there before the first player comes: pilots, clans, factions, things and the calendar of events, from data/services.
public sealed class World
{
    sealed record Band(string Name, string Tag, string Country, string Motto, string Leader);

    static readonly JsonSerializerOptions loose = new() { PropertyNameCaseInsensitive = true };

    readonly string folder;
    readonly Dictionary<string, Band> bands;

    public World(string dataFolder)
    {
        folder = Path.Combine(dataFolder, "services");
        Pilots = Read<Pilot[]>("pilots.json");
        Items = Read<JsonElement[]>("items.json").ToDictionary(item => item.GetProperty("id").GetString()!);
        Achievements = Read<Achievements.Achievement[]>("achievements.json");
        Quests = Read<JsonElement[]>("quests.json").ToDictionary(quest => quest.GetProperty("id").GetString()!);
        Calendar = new(folder);
        bands = Table("clans.tsv").Select(row => new Band(row[0], row[1], row[2], row[3], row[4])).ToDictionary(clan => clan.Tag);
    }

    public Pilot[] Pilots { get; }
    public IReadOnlyDictionary<string, JsonElement> Items { get; }
    internal Achievements.Achievement[] Achievements { get; }
    public IReadOnlyDictionary<string, JsonElement> Quests { get; }
    public Calendar Calendar { get; }

    T Read<T>(string file) => JsonSerializer.Deserialize<T>(File.ReadAllText(Path.Combine(folder, file)), loose)!;

    public string[][] Table(string file) => [.. File.ReadLines(Path.Combine(folder, file)).Skip(1).Select(line => line.Split('\t'))];

    static string GroupId(string name) => Secret.Digest("clan " + name)[..32];

    public string ClanId(string tag) => GroupId(bands[tag].Name);

    /// Brings it all into a new store, or what has changed into an old one. Other programs may do the same at this moment.
    public void Settle(Db db, long now)
    {
        var state = Secret.Digest(string.Concat(new[] { "pilots.json", "clans.tsv", "factions.tsv" }.Select(file => File.ReadAllText(Path.Combine(folder, file)))));
        if (db.One<string>("SELECT value FROM world WHERE name = 'settled'") == state)
            return;
        foreach (var clan in bands.Values)
        {
            Found(db, Clans.Clan, clan.Name, clan.Motto);
            Describe(db, GroupId(clan.Name), new() { ["tag"] = clan.Tag, ["country"] = clan.Country });
        }
        foreach (var faction in Table("factions.tsv"))
            Found(db, Clans.Faction, faction[0], faction[1]);
        foreach (var pilot in Pilots)
            Settle(db, pilot, pilot.ClanTag == null ? null : bands[pilot.ClanTag], now);
        db.Do("INSERT INTO world (name, value) VALUES ('settled', @state) ON CONFLICT (name) DO UPDATE SET value = @state", new { state });
    }

    static void Found(Db db, string kind, string name, string description) => db.Do("""
        INSERT INTO clan (id, kind, name, known, description, image, membership, least, most)
        VALUES (@id, @kind, @name, @known, @description, '', 'open', 1, @most) ON CONFLICT (id) DO UPDATE SET description = @description
        """, new { id = GroupId(name), kind, name, known = name.ToLowerInvariant(), description, most = kind == Clans.Clan ? 50 : int.MaxValue });

    static void Describe(Db db, string owner, Dictionary<string, string> attributes)
    {
        foreach (var (name, value) in attributes)
            db.Do("""
                INSERT INTO attribute (owner, name, value) VALUES (@owner, @name, @value) ON CONFLICT (owner, name) DO UPDATE SET value = @value
                """, new { owner, name, value });
    }

    static void Settle(Db db, Pilot pilot, Band? clan, long now)
    {
        var with = new { pilot.Id, now, pilot.Level, clan = clan == null ? "" : GroupId(clan.Name), role = clan?.Leader == pilot.Name ? Role.Owner : Role.Member };
        db.Do("INSERT INTO player (id, made, is_bot) VALUES (@Id, @now, 1) ON CONFLICT DO NOTHING", with);
        db.Do("INSERT INTO profile (player, joined) VALUES (@Id, @now) ON CONFLICT DO NOTHING", with);
        db.Do("INSERT INTO identity (kind, value, player) VALUES ('username', @Id, @Id) ON CONFLICT DO NOTHING", with);
        db.Do("INSERT INTO score (owner, name, value) VALUES (@Id, 'level', @Level) ON CONFLICT DO NOTHING", with);
        if (clan != null)
            db.Do("INSERT INTO member (clan, kind, player, role, joined) VALUES (@clan, 'clan', @Id, @role, @now) ON CONFLICT DO NOTHING", with);
        Describe(db, pilot.Id, new()
        {
            ["username"] = pilot.Id,
            ["name"] = pilot.Name,
            ["country"] = pilot.Country,
            ["picture_url"] = pilot.Emblem,
            ["gameData_drone"] = pilot.Drone,
            ["gameData_trophies"] = $"{pilot.Trophies}",
        });
    }
}
