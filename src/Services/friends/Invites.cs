namespace Services;

/// <summary>Remembers whom a player has invited to the game. The services send nothing: the player writes to them.</summary>
static class Invites
{
    const int Most = 500;
    const int LongestName = 100;

    public static void Map(BackendWire to)
    {
        to.Post($"invites/{BackendWire.User}/send", Access.Owner, Send);
        to.Get("invites/trackback/{code}", Access.Player, _ => null);
    }

    static object Send(Call call)
    {
        var invited = (call.Fields.Json<Friends.Named[]>("to") ?? []).Take(100).ToList();
        if (invited.Any(user => Math.Max(user.mode.Length, user.id.Length) > LongestName))
            throw Refusal.BadRequest($"'mode' and 'id' in 'to' must have at most {LongestName} characters.");

        var lists = invited.ToLookup(user =>
            Players.Find(call.Db, user.mode, user.id) != null ? "existing"
            : call.Db.Do("INSERT INTO invited (player, mode, id) VALUES (@Player, @mode, @id) ON CONFLICT DO NOTHING", new { call.Player, user.mode, user.id }) > 0 ? "new"
            : "known");
        if (call.Db.One<long>("SELECT count(*) FROM invited WHERE player = @Player", new { call.Player }) > Most)
            throw Refusal.Limit($"A player can have at most {Most} invitations.");

        return new { new_invites = lists["new"], already_invited = lists["known"], existing_users = lists["existing"] };
    }
}
