namespace Services;

/// <summary>
/// Progress of players, whole as their games sent it. Each accepted save gets a token, and the next one names the token that
/// it goes on from, so that no game overwrites progress that it hasn't seen.
/// </summary>
static class Saves
{
    const string OldTokenText = "version_token is old";

    /// <summary>The origin is the token that the save came with.</summary>
    sealed record Save(string Content, string Token, string SenderHash, string? Origin);

    public static void Map(GameEndpoints endpoints, ServiceContext context)
    {
        endpoints.Post("game/player/save_game/", call => SaveContent.Read(call.Fields["game_state"] ?? "", call.Player, secretWord: context.Settings["saveWord"]), Accept);
        endpoints.PostReadOnly("game/player/load_game/", Load);
        endpoints.PostReadOnly("game/player/match_version/", call =>
            new { is_matched = Find(call) is not { } save || ContinuesFrom(call, save, call.Fields["version_token"] ?? "") });
        endpoints.Delete("game/player/delete_game/", call => Delete(call.Db, call.Player));
        endpoints.GetAnonymous("game/data/get_game_static_data/", _ => null);   // the game is shipped with these data
    }

    static Save? Find(Call call) => call.Db.One<Save>("""
        SELECT content, save.token, saver AS SenderHash, save_origin.token AS origin FROM save LEFT JOIN save_origin ON save_origin.player = save.player
        WHERE save.player = @Player
        """, new { call.Player });

    /// <summary>
    /// Whether a game with this token continues the newest save. A game that has sent that save itself, but lost the reply, still has the
    /// token from before; that counts, too. The game appends a fingerprint of each save that it sends to the token, so an older state of the
    /// game isn't mistaken for this one.
    /// </summary>
    static bool ContinuesFrom(Call call, Save save, string token) =>
        StartsWithToken(token, save.Token) || (save.SenderHash == SenderHash(call) && save.Origin is { } origin && StartsWithToken(token, origin));

    static bool StartsWithToken(string token, string prefix) => $"{token} ".StartsWith($"{prefix} ", StringComparison.Ordinal);

    /// <summary>Tells the game that sent a save from all others. Copies of one game folder share their login, so its place counts, too.</summary>
    static string SenderHash(Call call) => Secret.Digest(SessionKeys.GetSessionKey(call) + call.Header("Game-Place"));

    static object Accept(Call call)
    {
        var content = call.Fields["game_state"];
        if (call.PreparationResult is not SaveContent read)
            throw GameEndpoints.CreateRefusal("The save can't be read");

        var newestSave = Find(call);
        if (newestSave != null && !ContinuesFrom(call, newestSave, read.Token))
            throw GameEndpoints.CreateRefusal(OldTokenText);

        var save = new { call.Player, content, token = Secret.CreateKey()[..12], call.Now, saver = SenderHash(call), origin = read.Token };
        call.Db.Execute("""
            INSERT INTO save (player, content, token, saved, saver) VALUES (@Player, @content, @token, @Now, @saver)
            ON CONFLICT (player) DO UPDATE SET content = @content, token = @token, saved = @Now, saver = @saver
            """, save);
        call.Db.Execute("""
            INSERT INTO save_origin (player, token) VALUES (@Player, @origin) ON CONFLICT (player) DO UPDATE SET token = @origin
            """, save);
        return new { version_token = save.token };
    }

    /// <summary>Keep the spaces in this reply: other versions of the game may find the content by the text around it.</summary>
    static object? Load(Call call) => Find(call) is { } save
        ? $$"""{"game_content": "{{save.Content}}", "success": true, "version_token": "{{save.Token}}"}"""
        : null;

    public static void Delete(Db db, string player)
    {
        db.Execute("DELETE FROM save WHERE player = @player", new { player });
        db.Execute("DELETE FROM save_origin WHERE player = @player", new { player });
    }
}
