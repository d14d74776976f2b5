/*
 * Keeps small texts in the table 'state', each under an owner and a name, where the owner is a
 * player or a group. Both public methods register the same three requests and differ only in
 * address, access, version name and the function that turns a call into an owner's id. Reads go
 * from Read through Show. A write passes RequireStates, then Merge, and Merge's keys go to Show,
 * so the reply holds just the texts that were sent, as they are now stored.
 */
using System.Security.Cryptography;
using System.Text;

namespace Services;

/// <summary>Texts that the game keeps for a player or a group, under keys of its own.</summary>
static class KeyedTexts
{
    const int MaxTexts = 64;
    const int MaxValueLength = 64 * 1024;
    const int MaxKeyLength = 100;

    /// <summary>The name of the only version of players' texts.</summary>
    const string PlayerVersion = "1";

    /// <summary>The name of the only version of groups' texts.</summary>
    const string GroupVersion = "latest";

    sealed record State(string key, string value);

    public static void Map(BackendEndpoints endpoints) =>
        Map(endpoints, $"storage/{BackendEndpoints.PlayerPath}/{{version}}", Access.PlayerInPath, PlayerVersion, call => call.Player);

    /// <summary>
    /// RequireMember runs in every request, because it is what yields the owner's id.
    /// </summary>
    public static void MapGroups(BackendEndpoints endpoints, string kind) =>
        Map(endpoints, $"storage/groups/{kind}/{{group}}/{{version}}", Access.Player, GroupVersion, call => Clans.RequireMember(call, kind).Group.Id);

    static void Map(BackendEndpoints endpoints, string address, Access access, string version, Func<Call, string> getOwner)
    {
        endpoints.Get(address + "/keys", access, call => new { version, keys = GetKeys(call, getOwner(call)) });
        // The field 'keys' narrows the answer. A null set shows all texts, an empty one shows
        // none.
        endpoints.Get(address, access, call => new { version, states = Show(call, getOwner(call), call.Fields.Json<HashSet<string>>("keys")) });
        endpoints.Post(address, access, call =>
        {
            // The owner is settled first, so a refusal from getOwner comes before anything is
            // checked or written.
            var ownerId = getOwner(call);
            var sent = RequireStates(call.Fields);
            return new { version, updated_states = Show(call, ownerId, Merge(call, ownerId, sent)) };
        });
    }

    static List<string> GetKeys(Call call, string owner) =>
        call.Db.All<string>("SELECT name FROM state WHERE owner = @owner ORDER BY modified DESC, name", new { owner });

    /// <summary>The newest text first: by its time the game tells whether there is anything new.</summary>
    static IEnumerable<object> Show(Call call, string owner, HashSet<string>? wantedKeys) =>
        (wantedKeys == null ? Read(call, owner) : wantedKeys.SelectMany(name => Read(call, owner, "AND name = @name", name)))
            .OrderByDescending(state => state.Modified).ThenBy(state => state.Name, StringComparer.Ordinal)
            .Select(state => new { key = state.Name, value = state.Value, last_modified = Reply.Date(state.Modified) });

    /// <summary>
    /// The filter becomes part of the statement itself, so pass only fixed SQL there and hand
    /// values over in 'name'.
    /// </summary>
    static List<(string Name, string Value, long Modified)> Read(Call call, string owner, string sqlFilter = "", string name = "") =>
        call.Db.All<(string, string, long)>($"SELECT name, value, modified FROM state WHERE owner = @owner {sqlFilter}", new { owner, name });

    /// <summary>
    /// The hash covers the UTF-8 bytes of 'states' exactly as sent, before parsing, and the
    /// comparison is case-sensitive. JSON null counts as an empty list.
    /// </summary>
    static State[] RequireStates(Fields fields) =>
        fields["checksum"] == Convert.ToHexStringLower(SHA1.HashData(Encoding.UTF8.GetBytes(fields.RequireText("states"))))
            ? fields.Json<State[]>("states") ?? []
            : throw Refusal.BadRequest("'checksum' must be the SHA-1 hash of 'states', in small hexadecimal digits.");

    /// <summary>Writes the texts that were sent, and returns their keys. Others stay as they are, unless the field 'replace' is set.</summary>
    static HashSet<string> Merge(Call call, string owner, State[] changes)
    {
        // Deleting comes before inserting, so only the sent texts remain. With an empty list this
        // clears the owner's texts.
        if (call.Fields.GetFlag("replace"))
            call.Db.Execute("DELETE FROM state WHERE owner = @owner", new { owner });

        foreach (var (name, value) in changes)
        {
            if (name.Length is 0 or > MaxKeyLength || value.Length > MaxValueLength)
                throw Refusal.Limit($"Keys in 'states' must have 1 to {MaxKeyLength} characters, values at most {MaxValueLength}.");

            // A key that is sent twice takes one row, and its last value stands.
            call.Db.Execute("""
                INSERT INTO state (owner, name, value, modified) VALUES (@owner, @name, @value, @Now)
                ON CONFLICT (owner, name) DO UPDATE SET value = @value, modified = @Now
                """, new { owner, name, value, call.Now });
        }

        // Counted after writing, since sent keys may overwrite stored ones: 60 stored and 10 sent,
        // 6 of them known, make 64 and pass.
        if (call.Db.One<long>("SELECT count(*) FROM state WHERE owner = @owner", new { owner }) > MaxTexts)
            throw Refusal.Limit($"A player or group can have at most {MaxTexts} texts.");

        // The set is empty but not null when nothing was sent, so Show returns nothing instead of
        // everything.
        return [.. changes.Select(state => state.key)];
    }
}
