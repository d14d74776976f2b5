using System.Text.Json;

namespace Services;

/// <summary>What is there before the first player comes: pilots, clans, factions, things and the calendar of events, from data/services.</summary>
public sealed class ServiceData
{
    sealed record ClanRow(string Name, string Tag, string Country, string Motto, string Leader);

    static readonly JsonSerializerOptions looseOptions = new() { PropertyNameCaseInsensitive = true };

    readonly string folder;
    readonly Dictionary<string, ClanRow> clans;

    public ServiceData(string dataFolder)
    {
        folder = Path.Combine(dataFolder, "services");
        using (var pilots = File.OpenRead(PathOf("pilots.json")))
            Pilots = JsonSerializer.Deserialize(pilots, PilotJson.Default.PilotArray)!;

        Calendar = new(folder);
        clans = ReadTable("clans.tsv").Select(row => new ClanRow(row[0], row[1], row[2], row[3], row[4])).ToDictionary(clan => clan.Tag);
    }

    public Pilot[] Pilots { get; }
    public IReadOnlyDictionary<string, JsonElement> Items => field ??= ById("items.json");
    public IReadOnlyDictionary<string, JsonElement> Quests => field ??= ById("quests.json");
    internal Achievements.Achievement[] Achievements => field ??= Read<Achievements.Achievement[]>("achievements.json");
    public Calendar Calendar { get; }

    public string PathOf(string name) => Path.Combine(folder, name);

    /// <summary>The text of one of the game's own data files.</summary>
    public string ReadGameFile(string file) => File.ReadAllText(Path.Combine(folder, "..", file));

    /// <summary>Milliseconds that a match takes, from the rules that the game reads.</summary>
    public int MatchDurationMs => 1000 * JsonElement.Parse(ReadGameFile("HalvernGamesData/game_variable_api_files/cdn_files/GameData/PvpEventData_BRONZE.json"),
        new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip })[0].GetProperty("MissionDuration").GetInt32();

    /// <summary>Words that nobody shall read, of all languages.</summary>
    public IReadOnlyCollection<string> BadWords =>
        [.. JsonSerializer.Deserialize<Dictionary<string, string[]>>(ReadGameFile("badwords.json"))!.Values.SelectMany(words => words)];

    /// <summary>Texts by their key and the name of the language, in English or as its speakers call it.</summary>
    public Dictionary<string, Dictionary<string, string>> ReadTexts(string file)
    {
        var englishNames = File.ReadLines(PathOf(file)).First().Split('\t');
        var rows = ReadTable(file);
        var ownNames = rows[0];
        var texts = new Dictionary<string, Dictionary<string, string>>();
        foreach (var row in rows.Skip(1))
        {
            var translations = new Dictionary<string, string>();
            for (var column = 1; column < row.Length; column++)
            {
                translations[englishNames[column]] = row[column];
                translations[ownNames[column]] = row[column];
            }

            texts[row[0]] = translations;
        }

        return texts;
    }

    Dictionary<string, JsonElement> ById(string file) => Read<JsonElement[]>(file).ToDictionary(entry => entry.GetProperty("id").GetString()!);

    public T Read<T>(string file) => JsonSerializer.Deserialize<T>(File.ReadAllText(Path.Combine(folder, file)), looseOptions)!;

    public string[][] ReadTable(string file) => [.. File.ReadLines(Path.Combine(folder, file)).Skip(1).Select(line => line.Split('\t'))];

    static string GroupId(string name) => Secret.Digest("clan " + name)[..32];

    public string ClanId(string tag) => GroupId(clans[tag].Name);

    /// <summary>Writes the world into a new store, or its changes into an old one. Other programs may do the same at this moment.</summary>
    public void WriteToStore(Db db, long now)
    {
        var state = Secret.Digest(string.Concat(new[] { "pilots.json", "clans.tsv", "factions.tsv" }.Select(file => File.ReadAllText(Path.Combine(folder, file)))));
        if (db.One<string>("SELECT value FROM world WHERE name = 'settled'") == state)
            return;

        var factions = ReadTable("factions.tsv");
        db.InsertMany("clan (id, kind, name, known, description, image, membership, least, most)", [
            .. clans.Values.Select(clan => ToGroupRow(Clans.ClanKind, clan.Name, clan.Motto, maxMembers: 50)),
            .. factions.Select(faction => ToGroupRow(Clans.FactionKind, faction[0], faction[1], maxMembers: int.MaxValue)),
        ], "ON CONFLICT (id) DO UPDATE SET description = excluded.description");
        db.InsertMany("player (id, made, is_bot)", Pilots.Select(pilot => new object[] { pilot.Id, now, 1 }));
        db.InsertMany("profile (player, joined)", Pilots.Select(pilot => new object[] { pilot.Id, now }));
        db.InsertMany("identity (kind, value, player)", Pilots.Select(pilot => new object[] { "username", pilot.Id, pilot.Id }));
        db.InsertMany("score (owner, name, value)", Pilots.Select(pilot => new object[] { pilot.Id, "level", pilot.Level }));
        db.InsertMany("member (clan, kind, player, role, joined)", Pilots.Where(pilot => pilot.ClanTag != null).Select(pilot => new object[]
        {
            ClanId(pilot.ClanTag!), Clans.ClanKind, pilot.Id, clans[pilot.ClanTag!].Leader == pilot.Name ? Role.Owner : Role.Member, now,
        }));
        db.InsertMany("attribute (owner, name, value)", [
            .. clans.Values.SelectMany(clan => ToAttributeRows(GroupId(clan.Name), ("tag", clan.Tag), ("country", clan.Country))),
            .. Pilots.SelectMany(pilot => ToAttributeRows(pilot.Id, ("username", pilot.Id), ("name", pilot.Name), ("country", pilot.Country),
                ("picture_url", pilot.Emblem), ("gameData_drone", pilot.Drone), ("gameData_trophies", $"{pilot.Trophies}"))),
        ], "ON CONFLICT (owner, name) DO UPDATE SET value = excluded.value");
        db.Execute("INSERT INTO world (name, value) VALUES ('settled', @state) ON CONFLICT (name) DO UPDATE SET value = @state", new { state });
    }

    static object[] ToGroupRow(string kind, string name, string description, int maxMembers)
    {
        var lowercaseName = name.ToLowerInvariant();
        return [GroupId(name), kind, name, lowercaseName, description, "", "open", 1, maxMembers];
    }

    static IEnumerable<object[]> ToAttributeRows(string owner, params (string Name, string Value)[] attributes) =>
        attributes.Select(attribute => new object[] { owner, attribute.Name, attribute.Value });
}
