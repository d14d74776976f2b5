/*
 * Reads messages that report an event: closed sessions, timers, achievements, leagues and gifts.
 * ReadEvent chooses the branch by the event's type, and the branch sets the message's type and
 * fills its data or its attributes. It runs only for messages whose type is still MSG_TYPE_NONE,
 * so a type that matches no branch leaves them as they were.
 */
using Brevix.Achievements;
using static Brevix.BXMsgType;

namespace Brevix;

sealed partial class MessageReader
{
    /// <summary>
    /// For messages whose "msg" doesn't name the event; the type then stands beside the details, as
    /// in {"type": "timer", "event": {...}}.
    /// </summary>
    void ReadEvent(JsonMap eventData) => ReadEvent(eventData.Get<string>("type"), eventData);

    void ReadEvent(string type, JsonMap eventData)
    {
        switch (type.ToLowerInvariant())
        {
            case "session_closed":
                message.type = MSG_TYPE_SESSION_CLOSED;
                // Gets the outer object, unlike the other branches, because ReadClosedSession
                // unwraps an inner "event" itself.
                ReadClosedSession(eventData);
                break;
            case "timer":
                ReadTimer(eventData.Get<JsonMap>("event"));
                break;
            case "achievements_completed":
                message.type = MSG_TYPE_ACHIEVEMENT_COMPLETED;
                // Collects the goals by achievement: two goals of "a" and one of "b" become a
                // dictionary with a list of two and a list of one.
                Attributes.Add("goals", eventData.Get<JsonMap>("event").GetList<JsonMap>("goals")
                    .GroupBy(goal => goal.Get<string>("achievement_id"), Goal.Read)
                    .ToDictionary(goals => goals.Key, goals => goals.ToList()));
                break;
            case "league_completed" or "upcoming_league" or "league_started":
                ReadLeague(type, eventData.Get<JsonMap>("event"));
                break;
            case "gift_requested":
                message.type = MSG_TYPE_GIFT_REQUEST_RECEIVED;
                message.data = BXGiftRequest.FromMailbox(eventData.Get<JsonMap>("event"), BXGiftRequestDirection.GIFT_REQUEST);
                break;
            case "gift_received":
                message.type = MSG_TYPE_GIFT_RECEIVED;
                message.data = BXGiftRequest.FromMailbox(eventData.Get<JsonMap>("event"), BXGiftRequestDirection.GIFT_REPLY);
                break;
        }
    }

    /// <summary>
    /// Reads the status and the time before it changes anything, so if either can't be read, the
    /// message has neither a timer type nor timer attributes.
    /// </summary>
    void ReadTimer(JsonMap details)
    {
        var status = details.Get<string>("status");
        var time = details.Get<long>("at_time");
        // Another status, such as "paused", keeps the present type but still gets into the
        // attributes.
        message.type = status.ToLowerInvariant() switch
        {
            "completed" => MSG_TYPE_TIMER_COMPLETED,
            "cancelled" => MSG_TYPE_TIMER_CANCELLED,
            _ => message.type,
        };
        Attributes.Add("timer_id", details.GetNullable<string>("timer_id"));
        Attributes.Add("status", status);
        Attributes.Add("timestamp", time);
        Attributes.Add("timer_type", details.GetNullable<string>("timer_type"));
    }

    /// <summary>Unlike other types, a league's in another letter case leaves the message's type as it is.</summary>
    void ReadLeague(string type, JsonMap details)
    {
        message.type = type switch
        {
            "league_completed" => MSG_TYPE_LEAGUE_COMPLETED,
            "upcoming_league" => MSG_TYPE_LEAGUE_UPCOMING,
            "league_started" => MSG_TYPE_LEAGUE_STARTED,
            _ => message.type,
        };
        if (details.Find<JsonMap>("league") is { } league)
            message.data = BXLeague.Read(league);

        // Copies all details, so "league" is there in its raw form even when data has the
        // BXLeague.
        foreach (var (name, value) in details)
            Attributes.Add(name, value);
    }
}
