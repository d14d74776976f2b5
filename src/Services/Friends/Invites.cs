namespace Services;

/// <summary>Remembers whom a player has invited to the game. The services send nothing: the player writes to them.</summary>
static class Invites
{
    const int MaxInvitations = 500;
    const int MaxNameLength = 100;

    public static void Map(BackendEndpoints endpoints)
    {
        endpoints.Post($"invites/{BackendEndpoints.PlayerPath}/send", Access.PlayerInPath, Send);
        endpoints.Get("invites/trackback/{code}", Access.Player, _ => null);
    }

    static object Send(Call call)
    {
        var invited = Friends.ReadPlayers(call, "to") ?? [];
        if (invited.Any(user => Math.Max(user.mode.Length, user.id.Length) > MaxNameLength))
            throw Refusal.BadRequest($"'mode' and 'id' in 'to' must have at most {MaxNameLength} characters.");

        var answers = new List<(string List, Friends.PlayerReference User)>();
        foreach (var user in invited)
            answers.Add((Invite(call, user), user));

        if (call.Db.One<long>("SELECT count(*) FROM invited WHERE player = @Player", new { call.Player }) > MaxInvitations)
            throw Refusal.Limit($"A player can have at most {MaxInvitations} invitations.");

        var lists = answers.ToLookup(answer => answer.List, answer => answer.User);
        return new { new_invites = lists["new"], already_invited = lists["known"], existing_users = lists["existing"] };
    }

    /// <summary>Remembers an invitation. Returns whether the user is "existing" as a player, "known" from an earlier invitation, or "new".</summary>
    static string Invite(Call call, Friends.PlayerReference user)
    {
        if (Players.Find(call.Db, user.mode, user.id) != null)
            return "existing";

        var newCount = call.Db.Execute("INSERT INTO invited (player, mode, id) VALUES (@Player, @mode, @id) ON CONFLICT DO NOTHING", new { call.Player, user.mode, user.id });
        return newCount > 0 ? "new" : "known";
    }
}
