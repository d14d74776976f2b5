namespace Services;

/// <summary>
/// Deletes what a player has. Their session keys stay, so that a repeated deletion succeeds: if it failed, the game would upload the deleted progress
/// again. Chat lines, the clan's feed and replies that were kept for retries expire by themselves: deleting hundreds of thousands would take long.
/// </summary>
static class Deletion
{
    static readonly string[] playerTables =
    [
        "guest", "save", "save_origin", "visit", "profile", "identity", "present", "mission_score", "mail", "gift_asked", "clan_request",
        "clan_invite", "league_mark", "timer", "quest", "post", "invited", "chat_pass", "seat", "match",
    ];

    static readonly string[] ownerTables = ["attribute", "score", "purse", "state", "item", "entry", "flown", "record", "record_key"];

    public static void Map(GameEndpoints endpoints)
    {
        endpoints.Delete("user/delete/", call =>
        {
            foreach (var kind in new[] { Clans.ClanKind, Clans.FactionKind })
                if (Clans.MemberOfAny(call.Db, kind, call.Player) is { } member)
                    ClanMembership.Leave(call, member);

            foreach (var table in playerTables)
                call.Db.Execute($"DELETE FROM {table} WHERE player = @Player", new { call.Player });

            foreach (var table in ownerTables)
                call.Db.Execute($"DELETE FROM {table} WHERE owner = @Player", new { call.Player });

            call.Db.Execute("DELETE FROM friend WHERE player = @Player OR friend = @Player", new { call.Player });
            call.Db.Execute("DELETE FROM friend_request WHERE asker = @Player OR asked = @Player", new { call.Player });
            call.Db.Execute("DELETE FROM gift WHERE giver = @Player", new { call.Player });
            call.Db.Execute("UPDATE gift_request SET until = 0 WHERE asker = @Player", new { call.Player });   // expires at once; GiftRequests deletes it later
            LeagueSegments.Leave(call.Db, call.Player);
            call.Db.Execute("UPDATE account SET player = NULL WHERE player = @Player", new { call.Player });
            call.Db.Execute("DELETE FROM player WHERE id = @Player", new { call.Player });
        });
    }
}
