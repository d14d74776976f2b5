/*
 * Sends the requests for matches between two players and reads the replies into round and session
 * scores. NewChallenge finds or creates a session in the sender's active_sessions, ReplyChallenge
 * updates the session it is called on, and NewCompletedSession has ReadCompleted build one that
 * goes out with the event. In the replies "you" is the sender and "oppn" the opponent. Session
 * totals come in three forms, each with its own reading: objects with numbers (ReadNumbers),
 * objects with texts (ReadTexts), and one plain number per player (ReadCompleted).
 */
using System.Globalization;

namespace Brevix;

using Attributes = IReadOnlyDictionary<string, string>;

public sealed partial class BXSession
{
    /// <summary>Challenges an opponent to beat this score.</summary>
    public static void NewChallenge(BXUser sender, BXUser oppn, float score, Attributes? custom_attribs = null,
        bool generate_notification = true, string? TAG = null) =>
        AddChallenge(BXRequest.Post($"session/challenge/{sender}/new", TAG), oppn, score, custom_attribs, generate_notification)
            .Send(Events.Sessions.OnNewChallengeFailed, reply =>
            {
                var id = reply.Get<string>("sess_id");
                var states = reply.Get<JsonMap>("states");
                // A session already stored under this id is reused with its players and earlier
                // scores; only a new one gets the two players and their states. The lookups below
                // rely on both players having score entries.
                if (!sender.active_sessions.TryGetValue(id, out var session))
                {
                    session = new(id, sender);
                    session.Add(sender, states.GetNullable<string>("you"));
                    session.Add(oppn, states.GetNullable<string>("oppn"));
                }

                var totals = reply.Get<JsonMap>("sess_scores");
                var round = session.getRoundScoreForUser(sender)!;
                ReadNumbers(session.getSessScoreForUser(sender)!, totals.Get<JsonMap>("you"));
                ReadNumbers(session.getSessScoreForUser(oppn)!, totals.Get<JsonMap>("oppn"));
                // The round gets the score that was sent, because this handler takes only session
                // totals and the sender's own values from the reply.
                round.score = score;
                ApplyOwnValues(reply, sender, round);
                // Stored last, so a new session whose reply can't be read doesn't get into
                // active_sessions.
                sender.active_sessions[id] = session;
                return () => Events.Sessions.OnNewChallengeSent.Raise(session, sender, TAG);
            });

    public void ReplyChallenge(BXUser oppn, float score, Attributes? custom_attribs = null, bool generate_notification = true,
        string? TAG = null)
    {
        // The sender is the session's own user, which must be set. It is captured once, so the
        // request and the reply handler work on the same player.
        var sender = user!;
        AddChallenge(BXRequest.Post($"session/challenge/{sess_id}/{sender}/reply", TAG), oppn, score, custom_attribs,
            generate_notification).Send(Events.Sessions.OnChallengeReplyFailed, reply =>
        {
            var totals = reply.Get<JsonMap>("sess_scores");
            var result = reply.Find<string>("result");
            ReadTexts(getSessScoreForUser(sender)!, totals.Get<JsonMap>("you"));
            ReadTexts(getSessScoreForUser(oppn)!, totals.Get<JsonMap>("oppn"));
            ApplyScores(reply, getRoundScoreForUser(sender)!, getRoundScoreForUser(oppn)!);
            ApplyOwnValues(reply, sender, getRoundScoreForUser(sender)!);
            return () => Events.Sessions.OnChallengeReplied.Raise(this, sender, result, TAG);
        });
    }

    /// <summary>
    /// Reports a finished match. An opponent's score of 0 is sent as "null". With <paramref name="temp_sess"/> the services don't keep the match.
    /// <paramref name="is_reply"/> has no effect.
    /// </summary>
    public static void NewCompletedSession(BXUser sender, BXUser oppn, double my_score, double oppn_score, SessionResult result,
        string? league_id = null, bool is_reply = false, bool temp_sess = false, Attributes? custom_attribs = null,
        bool generate_notification = true, string? TAG = null) =>
        BXRequest.Post($"session/{sender}/new_completed", TAG)
            .AddUser("oppn", oppn)
            .Add("my_score", my_score)
            .Add("result", result)
            .Add("oppn_score", oppn_score == 0 ? "null" : oppn_score)
            .Add("send_notification", generate_notification ? true : null)
            .Add("temp_sess", temp_sess ? true : null)
            .Add("league_id", string.IsNullOrEmpty(league_id) ? null : league_id)
            .AddEach("custom:", custom_attribs)
            .Send(Events.Sessions.OnNewCompletedSessionFailed, reply =>
            {
                // The round results come from the reply, so the result in the event can differ
                // from the argument that was sent.
                var session = ReadCompleted(reply, sender, oppn);
                return () => Events.Sessions.OnNewCompletedSessionSent.Raise(
                    session, sender, session.round_scores[sender].result, false, TAG);
            });

    /// <summary>
    /// Adds the fields that a new challenge and a reply to one have in common. When notifies is
    /// false, the value passed on is null, not false.
    /// </summary>
    static BXRequest AddChallenge(BXRequest request, BXUser oppn, float score, Attributes? custom, bool notifies) =>
        request.AddUser("oppn", oppn)
            .Add("score", (double)score)
            .Add("send_notification", notifies ? true : null)
            .AddEach("custom:", custom);

    static BXSession ReadCompleted(JsonMap reply, BXUser sender, BXUser oppn)
    {
        var states = reply.Get<JsonMap>("states");
        var totals = reply.Get<JsonMap>("sess_scores");
        var session = new BXSession(reply.Get<string>("sess_id"), sender)
        {
            current_initiator = sender,
            league_id = reply.Find<string>("league_id"),
            sess_attribs = reply.Find<JsonMap>("sess_attribs") ?? [],
            start_time = reply.Find<string>("start_time"),
            end_time = reply.Find<string>("end_time"),
            start_time_timestamp = (ulong)reply.Find<long>("start_time_timestamp"),
            end_time_timestamp = (ulong)reply.Find<long>("end_time_timestamp"),
        };
        // Both players must be added before the lookups below, since an indexer throws when it has
        // no entry for a player.
        session.Add(sender, states.GetNullable<string>("you"));
        session.Add(oppn, states.GetNullable<string>("oppn"));
        var mine = session.round_scores[sender];
        var theirs = session.round_scores[oppn];
        (mine.result, theirs.result) = ParseResults(reply.Find<string>("result"));
        // Each total is a double narrowed to float, which holds whole numbers exactly only up to
        // 16777216: 16777217 becomes 16777216.
        session.session_scores[sender].score = (float)totals.Get<double>("you");
        session.session_scores[oppn].score = (float)totals.Get<double>("oppn");
        ApplyScores(reply, mine, theirs);
        ApplyOwnValues(reply, sender, mine);
        return session;
    }

    /// <summary>
    /// Derives both results from the sender's: "win" gives WIN and LOSS, "loss" the reverse. The
    /// match is case-sensitive, and everything else, including "Win" and null, is a tie for both.
    /// </summary>
    internal static (SessionResult Mine, SessionResult Theirs) ParseResults(string? mine) => mine switch
    {
        "win" => (SessionResult.WIN, SessionResult.LOSS),
        "loss" => (SessionResult.LOSS, SessionResult.WIN),
        _ => (SessionResult.TIE, SessionResult.TIE),
    };

    /// <summary>
    /// Reads both scores before assigning either, so a reply that can't be read leaves both rounds
    /// as they were. The opponent's score may be missing: if theirs.score is 7 and there is no
    /// "oppn", it stays 7.
    /// </summary>
    static void ApplyScores(JsonMap reply, RoundScore mine, RoundScore theirs)
    {
        var points = reply.Get<JsonMap>("score");
        var ownScore = points.Get<double>("you");
        var opponentScore = points.Find("oppn", (double)theirs.score);
        mine.score = (float)ownScore;
        theirs.score = (float)opponentScore;
    }

    /// <summary>Reads the members of a reply that are only about the sender.</summary>
    static void ApplyOwnValues(JsonMap reply, BXUser sender, RoundScore round)
    {
        // Values are merged by name: one that the reply has replaces the old, and others in extra
        // remain.
        foreach (var (name, value) in reply.Get<JsonMap>("custom").MembersAsText)
            round.extra[name] = value;

        // The scores are optional, but when present they replace the sender's whole set, so names
        // missing from them disappear.
        if (reply.Find<JsonMap>("your_profile_scores") is { } scores)
            sender.profile_scores.set(scores);
    }

    /// <summary>
    /// A total missing from the reply keeps its value: with xp 4 and hp 3, a reply that has only xp
    /// 10 gives xp 10 and hp 3.
    /// </summary>
    static void ReadNumbers(SessionScore to, JsonMap from)
    {
        int ReadInt(string name, int current) => (int)from.Find(name, (long)current);
        to.xp = ReadInt("xp", to.xp);
        to.hp = ReadInt("hp", to.hp);
        to.rp = ReadInt("rp", to.rp);
        to.score = (float)from.Find("score", (double)to.score);
    }

    /// <summary>Reads scores from a reply to a challenge, which has numbers as texts.</summary>
    static void ReadTexts(SessionScore to, JsonMap from)
    {
        double ReadNumber(string name, double current)
        {
            if (from.Find<string>(name) is not { } text)
                return current;

            // A missing total keeps its value, but a text that isn't a number gives 0. The
            // invariant culture makes "." the decimal point on every device, and the int casts
            // below drop the fraction: "12.9" sets xp to 12.
            return double.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out var number) ? number : 0;
        }

        to.xp = (int)ReadNumber("xp", to.xp);
        to.hp = (int)ReadNumber("hp", to.hp);
        to.rp = (int)ReadNumber("rp", to.rp);
        to.score = (float)ReadNumber("score", to.score);
    }
}
