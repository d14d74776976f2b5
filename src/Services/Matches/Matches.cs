/*
 * Records finished matches that a game reports, and lists them as a player's history. Complete
 * checks the report and builds a Match; unless the match is temporary, Save stores it, updates the
 * reporter's counts and tells the opponent through Mailbox. A match is stored once, from the
 * reporter's side. FromOpponentsSide turns it round, both for the opponent's message and when the
 * opponent reads their own history.
 */
using System.Text.Json;

namespace Services;

/// <summary>Matches that are over when the game reports them: flights of live events, and duels against somebody's earlier score.</summary>
static class Matches
{
    /// <summary>Bytes of a match's 'custom:' fields. A hundred matches are shown at once.</summary>
    const int MaxCustomBytes = 32 * 1024;
    const int MaxNameLength = 100;
    const int MaxShown = 100;
    /// <summary>
    /// Counts the matches a player has reported, not those that others reported against them, so a
    /// history can hold more than this. A match dropped here disappears from the opponent's history
    /// too.
    /// </summary>
    const int MaxKept = 100;

    /// <summary>Names that 'custom:' fields can't have, since the opponent's message uses them itself.</summary>
    static readonly HashSet<string> reservedNames =
        ["result", "league_id", "sess_scores", "from", "from_user", "time_str", "sessid", "timestamp", "states", "score"];

    /// <summary>
    /// Result, Score and OpponentScore are seen from Player, who reported the match. The names
    /// serve as SQL parameters in Save and as column names in ShowHistory, so a renamed member
    /// needs both queries changed.
    /// </summary>
    public sealed record Match(string Id, string Player, string Opponent, string Result, string League, double Score, double OpponentScore, string Custom, long Made);

    public static void Map(BackendEndpoints endpoints)
    {
        endpoints.Post($"session/{BackendEndpoints.PlayerPath}/new_completed", Access.PlayerInPath, Complete);
        endpoints.Get($"profile/{BackendEndpoints.PlayerPath}/history", Access.PlayerInPath, ShowHistory);
    }

    static object Complete(Call call)
    {
        var fields = call.Fields;
        var custom = call.Fields.WithPrefix("custom:");
        var name = fields.RequireText("oppn:id");
        var league = fields["league_id"] ?? "";
        var isTemporary = fields.GetFlag("temp_sess");
        // Checked before anything is written. Save copies these fields over the entries of the
        // opponent's message, so a name that the message uses itself must be refused here.
        if (custom.Keys.Any(reservedNames.Contains) || Reply.Size(custom) > MaxCustomBytes)
            throw Refusal.BadRequest($"'custom:' fields must have at most {MaxCustomBytes} bytes together, and not be {string.Join(", ", reservedNames)}.");

        // An opponent who isn't found is stored under the name as sent, so its length needs a
        // limit.
        if (Math.Max(name.Length, league.Length) > MaxNameLength)
            throw Refusal.BadRequest($"'oppn:id' and 'league_id' must have at most {MaxNameLength} characters.");

        var score = Fields.ParseAmount("my_score", fields.RequireText("my_score"));
        // A game may leave the opponent's score out, empty or as the text 'null'; all three become
        // 0.
        var opponentScore = fields["oppn_score"] is null or "null" or ""
            ? 0 : Fields.ParseAmount("oppn_score", fields["oppn_score"]!);
        // The opponent becomes a player's id if one is found, or else stays the name that the game
        // sent. A result other than 'win' or 'loss' counts as a tie.
        var match = new Match($"{Guid.NewGuid():N}", call.Player, Players.Find(call.Db, fields.RequireText("oppn:mode"), name) ?? name,
            fields["result"] is "win" or "loss" ? fields["result"]! : "tie", league, score, opponentScore, Reply.Json(custom), call.Now);
        // Temporary matches count as flights too, but they skip Save, and with it the history, the
        // win and loss counts and the message.
        BoardEntries.CountFlight(call, score);
        if (!isTemporary)
            Save(call, match);

        // The scores are read after Save, so they include this match. An opponent's score of 0
        // shows as null in 'score' but as 0 in 'sess_scores'.
        return new
        {
            sess_id = match.Id,
            result = match.Result,
            league_id = match.League == "" ? null : match.League,
            states = gameOverStates,
            score = new { you = score, oppn = opponentScore == 0 ? (object)Reply.Null : opponentScore },
            sess_scores = new { you = score, oppn = opponentScore },
            your_profile_scores = Scores.GetAll(call.Db, call.Player),
            custom,
            sess_attribs = isTemporary ? new { temp_sess = "1" } : null,
            start_time = Reply.Date(call.Now),
            start_time_timestamp = call.Now,
            end_time = Reply.Date(call.Now),
            end_time_timestamp = call.Now,
        };
    }

    /// <summary>
    /// Both sides have the same state, so the reply and the opponent's message can share this
    /// object without swapping it.
    /// </summary>
    static readonly object gameOverStates = new { you = "game_over", oppn = "game_over" };

    static void Save(Call call, Match match)
    {
        call.Db.Execute("""
            INSERT INTO match (id, player, opponent, result, league, score, other, custom, made)
            VALUES (@Id, @Player, @Opponent, @Result, @League, @Score, @OpponentScore, @Custom, @Made)
            """, match);
        // Skips the newest matches up to MaxKept and deletes what is older. The id decides between
        // matches of the same second.
        call.Db.Execute("""
            DELETE FROM match WHERE id IN (SELECT id FROM match WHERE player = @Player ORDER BY made DESC, id LIMIT 1000 OFFSET @MaxKept)
            """, new { call.Player, MaxKept });
        Scores.Add(call, "played", 1);
        if (match.Result != "tie")
            Scores.Add(call, match.Result == "win" ? "wins" : "losses", 1);

        // Read again, since the counts above have just changed. Scores.Add takes a difference, so
        // the old ratio is subtracted: a third loss with 6 wins moves the ratio from 3 to 2 and
        // adds -1. Without losses the divisor is 1, and the ratio equals the wins.
        var profileScores = Scores.GetAll(call.Db, call.Player);
        var ratio = profileScores.GetValueOrDefault("wins") / Math.Max(1, profileScores.GetValueOrDefault("losses"));
        Scores.Add(call, "win_loss_ratio", ratio - profileScores.GetValueOrDefault("win_loss_ratio"));
        // Only another real player can get a message; an opponent known by name alone, a bot or
        // the caller ends the work here.
        if (match.Opponent == call.Player || !Players.Exists(call.Db, match.Opponent) || PublicUser.IsBot(call.Db, match.Opponent))
            return;

        if (!call.Fields.GetFlag("send_notification"))
        {
            Mailbox.EnforceMessageLimits(call, match.Opponent, size: 0);   // the opponent's history shows the match all the same
            return;
        }

        var opponentView = FromOpponentsSide(match);
        var scores = new { you = opponentView.Score, oppn = opponentView.OpponentScore };
        var message = new Dictionary<string, object>
        {
            ["from"] = PublicUser.ShowFlat(call.Db, call.Player),
            ["sessid"] = opponentView.Id,
            ["result"] = opponentView.Result,
            ["league_id"] = opponentView.League,
            ["timestamp"] = opponentView.Made,
            ["time_str"] = Reply.Date(opponentView.Made),
            ["states"] = gameOverStates,
            ["sess_scores"] = scores,
            ["score"] = scores,
        };
        foreach (var (name, value) in call.Fields.WithPrefix("custom:"))
            message[name] = value;

        Mailbox.Send(call, match.Opponent, "new_completed_session", message);
    }

    /// <summary>The match as the opponent sees it.</summary>
    static Match FromOpponentsSide(Match match) => match with
    {
        Player = match.Opponent, Opponent = match.Player, Score = match.OpponentScore, OpponentScore = match.Score,
        Result = match.Result switch { "win" => "loss", "loss" => "win", _ => "tie" },
    };

    static object ShowHistory(Call call)
    {
        var start = call.Fields.GetNumber("start", 0, 0, int.MaxValue);
        var limit = call.Fields.GetNumber("limit", 10, 1, MaxShown);
        var order = call.Fields["order"] == "asc" ? "" : "DESC";
        // The inner query sorts and pages on ids and times alone, and only the chosen rows are
        // read in full. IN keeps no order, so the outer query sorts again. One row more than the
        // limit is fetched to learn whether a next page exists: with a limit of 10, an 11th row
        // makes 'next' start 10 further on.
        var found = call.Db.All<Match>($"""
            SELECT id, player, opponent, result, league, score, other AS OpponentScore, custom, made FROM match WHERE id IN (
                SELECT id FROM (SELECT id, made FROM match WHERE player = @Player UNION SELECT id, made FROM match WHERE opponent = @Player) AS own
                ORDER BY made {order}, id {order} LIMIT @more OFFSET @start)
            ORDER BY made {order}, id {order}
            """, new { call.Player, more = limit + 1, start });
        var shown = found.Take(limit).Select(match => Show(call, match)).ToList();
        return new
        {
            paging = found.Count > limit ? (object)new { next = new { start = start + limit } } : Reply.Null,
            history = new { count = shown.Count, data = shown },
        };
    }

    /// <summary>A match in the caller's history. Its 'custom:' fields stand on the side of the player whose game has reported it.</summary>
    static object Show(Call call, Match match)
    {
        var isOwn = match.Player == call.Player;
        // From here on 'seen' has the caller as Player, whoever reported the match, so the scores
        // and the result need no further swapping.
        var seen = isOwn ? match : FromOpponentsSide(match);
        var details = new { custom = JsonElement.Parse(match.Custom) };
        // A league that isn't a whole number shows as null. An opponent without a profile shows
        // only the stored name.
        return new
        {
            sess_id = seen.Id,
            result = seen.Result,
            league_id = long.TryParse(seen.League, out var league) ? league : (long?)null,
            score = seen.Score,
            oppn_score = seen.OpponentScore,
            creator = isOwn,
            extra = isOwn ? (object)details : Reply.Null,
            oppn_extra = isOwn ? (object)Reply.Null : details,
            start_time = Reply.Date(seen.Made),
            end_time = Reply.Date(seen.Made),
            oppn = Players.Exists(call.Db, seen.Opponent) ? PublicUser.Attributes(call.Db, seen.Opponent) : new() { ["username"] = seen.Opponent },
        };
    }
}
