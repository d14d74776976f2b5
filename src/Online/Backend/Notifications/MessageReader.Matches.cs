/*
 * Reads messages about matches: closed sessions, challenges with their replies, and finished
 * matches. Each reader stores a BXSession or a BXHistoryRecord as the message's data and copies
 * the sent values to its attributes. For challenges and finished matches, AddOpponent first turns
 * the sender into the "oppn" attribute, and AddDetails copies the rest at the end.
 */
namespace Brevix;

sealed partial class MessageReader
{
    void ReadClosedSession(JsonMap eventData)
    {
        // Accepts both shapes: {"event": {"time": 5}} is read from the inner object, {"time": 5}
        // from the outer one.
        var details = eventData.ContainsKey("event") ? eventData.Get<JsonMap>("event") : eventData;
        var session = new BXSession(details.GetNullable<string>("sessid"))
        {
            end_time = details.GetNullable<string>("time_str"),
            end_time_timestamp = (ulong)details.Get<long>("time"),
        };
        // Stored before the user is read, so that the message keeps the session if that fails.
        message.data = session;
        if (details.ContainsKey("by_user"))
        {
            session.user = new(null, null);
            session.user.SetAttributesFrom(details.Get<JsonMap>("by_user"));
        }

        foreach (var (name, value) in details)
            Attributes.Add(name, name == "by_user" ? session.user : value);
    }

    void ReadChallenge(bool isReply)
    {
        // Scores are looked up by player, so a challenge can't be read without an opponent. The
        // exception ends in the static Read, which logs it and returns the message with its type
        // and a null "oppn".
        var opponent = AddOpponent() ?? throw new FormatException("The challenge names no opponent.");
        // A reply answers the receiver's own challenge, which makes the receiver the initiator.
        // The message's time counts as the start only for a new challenge; in a reply the start
        // stays null and 0.
        var session = new BXSession(Payload.Find<string>("sessid"), receiver)
        {
            current_initiator = isReply ? receiver : opponent,
            start_time = isReply ? null : Payload.Find<string>("time_str"),
            start_time_timestamp = isReply ? 0 : (ulong)Payload.Find<long>("timestamp"),
        };
        var states = Payload.Find<JsonMap>("states");
        // Both players are added before their scores are looked up below.
        session.Add(receiver, states?.GetNullable<string>("you"));
        session.Add(opponent, states?.GetNullable<string>("oppn"));
        if (Payload.Find<JsonMap>("sess_scores") is { } totals)
        {
            session.session_scores[receiver].score = JsonMap.ReadFloat(totals, "you");
            session.session_scores[opponent].score = JsonMap.ReadFloat(totals, "oppn");
        }

        var ownScore = session.round_scores[receiver];
        var opponentScore = session.round_scores[opponent];
        opponentScore.score = (float)Payload.Find<double>("score");
        // One result text yields the results of both players.
        if (isReply)
            (ownScore.result, opponentScore.result) = BXSession.ParseResults(Payload.Get<string>("result").ToLowerInvariant());

        message.data = session;
        AddDetails(isReply);
    }

    /// <summary>Reads a finished match.</summary>
    void ReadMatch()
    {
        // May be null here, unlike in a challenge: the record is then made without an opponent.
        var opponent = AddOpponent();
        var score = Payload.Find<JsonMap>("score");
        var date = Timer.FindDate(Payload, "time_str") ?? default;
        var time = (ulong)Payload.Find<long>("timestamp");
        // The record shares the Attributes map, so what AddDetails adds afterwards shows up in
        // oppn_custom_data, too. The message has a single time, which serves as start and end.
        message.data = new BXHistoryRecord
        {
            owner = receiver,
            oppn = opponent,
            creator = opponent,
            oppn_custom_data = Attributes,
            result = Payload.GetNullable<string>("result"),
            sess_id = Payload.Find<string>("sessid"),
            league_id = Payload.Find<string>("league_id"),
            start_time = date,
            end_time = date,
            start_time_timestamp = time,
            end_time_timestamp = time,
            my_score = score?.Get<double>("you") ?? -1,
            oppn_score = score?.Get<double>("oppn") ?? -1,
        };
        AddDetails();
    }

    BXUser? AddOpponent()
    {
        var opponent = UserOf(Payload.Get<JsonMap>("from"));
        Attributes.Add("oppn", opponent);
        return opponent;
    }

    /// <summary>Copies the remaining values. Total scores become whole numbers, and the time of a reply becomes milliseconds.</summary>
    void AddDetails(bool isReply = false)
    {
        // Leaves out "from", which is already there as "oppn". In a reply, a timestamp of
        // 1700000000 becomes 1700000000000, while a new challenge or a finished match keeps the
        // seconds.
        foreach (var (name, value) in Payload)
            if (name is not ("from" or "time_str"))
                Attributes.Add(name, name switch
                {
                    "sess_scores" => ToWholeNumbers(Payload.Get<JsonMap>(name)),
                    "timestamp" when isReply => Payload.Get<long>(name) * 1000,
                    _ => value,
                });
    }

    /// <summary>
    /// The cast cuts off the fraction and doesn't round: 12.7 becomes 12. The scores in the session
    /// keep theirs.
    /// </summary>
    static JsonMap ToWholeNumbers(JsonMap totals) =>
        new() { ["you"] = (long)totals.Get<double>("you"), ["oppn"] = (long)totals.Get<double>("oppn") };
}
