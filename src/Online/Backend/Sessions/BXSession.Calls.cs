/*
 * Sends the requests that create, join, change, play, leave and close sessions. Each call builds a
 * BXRequest and gives Send a failure signal and, except for LeaveSession, a reply handler. The
 * handler changes the local objects first and returns an action that raises the success signal, so
 * listeners find the new state in place. The sessions a user takes part in are kept by id in that
 * user's active_sessions, which Create, JoinSession, Close and BulkClose maintain.
 */
namespace Brevix;

using Attributes = IReadOnlyDictionary<string, string>;

public sealed partial class BXSession
{
    public static void Create(BXUser owner, Attributes? sess_attrs = null, bool turn_based = true, bool auto_switch_turn = true,
        string? league_id = null, string? TAG = null) =>
        BXRequest.Post($"session/{owner}/new", TAG)
            .Add("turn_based", turn_based)
            .Add("has_rounds", true)
            .Add("auto_switch_turn", auto_switch_turn)
            .Add("league_id", league_id)
            .AddEach("attrib:", sess_attrs)
            .Send(Events.Sessions.OnNewSessionFailed, reply =>
            {
                var data = reply.Get<JsonMap>("session");
                var session = new BXSession(data.Get<string>("sess_id"), owner);
                session.update(data);
                // Stored only after update has read the reply, so a session that can't be read
                // doesn't get into active_sessions. A session already stored under the same id is
                // replaced.
                owner.active_sessions[session.sess_id!] = session;
                return () => Events.Sessions.OnNewSessionCreated.Raise(owner, session.sess_id!, session, TAG);
            });

    public void UpdateAttribs(BXUser sender, Attributes attribs, bool send_notification = false, string? TAG = null) =>
        BXRequest.Post($"session/{sess_id}/{sender}/update", TAG)
            .Add("send_notification", send_notification ? true : null)
            .AddEach("attrib:", attribs)
            .Send(Events.Sessions.OnSessionAttribsUpdateFailed, _ =>
            {
                // The reply isn't read; the sent values are merged, and attributes that weren't
                // sent keep theirs. This loop reads the caller's dictionary when the reply
                // arrives, so it must stay unchanged until then.
                foreach (var (name, value) in attribs)
                    this.attribs[name] = value;

                return () => Events.Sessions.OnSessionAttribsUpdated.Raise(this, TAG);
            });

    public void JoinSession(BXUser user, string? TAG = null) =>
        BXRequest.Post($"session/{sess_id}/{user}/join", TAG).Send(Events.Sessions.OnSessionJoinFailed, reply =>
        {
            // A reply without a session still raises OnSessionJoined, but then neither this
            // session nor active_sessions changes.
            if (reply.HasValue("session"))
            {
                update(reply.Get<JsonMap>("session"));
                // TryAdd keeps an object already stored under this id, so the user may go on
                // holding a different one than the session updated here.
                user.active_sessions.TryAdd(sess_id!, this);
            }

            return () => Events.Sessions.OnSessionJoined.Raise(TAG);
        });

    /// <summary>Leaves the session, which stays in the user's <see cref="BXUser.active_sessions"/>.</summary>
    public void LeaveSession(BXUser user, string? TAG = null) =>
        BXRequest.Post($"session/{sess_id}/{user}/leave", TAG)
            .Send(Events.Sessions.OnSessionLeaveFailed, Events.Sessions.OnSessionLeft);

    public void PostAction(BXUser user, string action, Attributes? custom_data = null, double? score = null,
        string? result = null, bool switch_turn = true, bool send_notification = true, string? TAG = null) =>
        BXRequest.Post($"session/{sess_id}/{user}/action", TAG)
            .Add("action", action)
            .Add("score", score)
            .Add("result", result)
            .Add("switch_turn", switch_turn)
            .Add("send_notification", send_notification)
            .AddEach("custom:", custom_data)
            .Send(Events.Sessions.OnUserActionFailed, reply =>
            {
                // The member is optional. Without it GiveTurnTo isn't called and the event gets
                // null as the next user.
                var next = reply.HasValue("next_turn") ? new BXUser(reply.Get<JsonMap>("next_turn")) : null;
                if (next != null)
                    GiveTurnTo(next);

                return () => Events.Sessions.OnUserActionSubmitted.Raise(action, next, custom_data, TAG);
            });

    /// <summary>Gives the turn to a user; without one, to the next in order.</summary>
    public void SwitchTurn(BXUser user, BXUser? next = null, string? TAG = null)
    {
        var request = BXRequest.Post($"session/{sess_id}/{user}/switch_turn", TAG);
        if (next != null)
            request.AddUser("next", next);

        request.Send(Events.Sessions.OnSwitchTurnFailed, reply =>
        {
            // The caller's object is reused if there is one, so that same object gets the reply's
            // attributes, the turn and the event. Otherwise an empty user takes its attributes
            // from the reply.
            var turn = next ?? new BXUser(null, null);
            turn.update_attribs(reply.Get<JsonMap>("next"));
            GiveTurnTo(turn);
            return () => Events.Sessions.OnSwitchTurnSuccess.Raise(this, turn, TAG);
        });
    }

    public void Close(BXUser user, string? TAG = null) =>
        BXRequest.Post($"session/{sess_id}/{user}/delete", TAG).Send(Events.Sessions.OnSessionCloseFailed, _ =>
        {
            user.active_sessions.Remove(sess_id!);
            return () => Events.Sessions.OnSessionClosed.Raise(this, TAG);
        });

    public static void BulkClose(BXUser user, List<string> sess_ids, string? TAG = null) =>
        BXRequest.Post($"session/{user}/bulk_delete", TAG)
            .Add("sessions", sess_ids)
            .Send(Events.Sessions.OnBulkSessionsCloseFailed, reply =>
            {
                // Maps each failed id to its error. Without the member the map is empty and all
                // requested ids count as closed; an id listed twice would make ToDictionary throw.
                var failed = (reply.HasValue("failed_requests") ? reply.GetList<JsonMap>("failed_requests") : []).ToDictionary(
                    request => request.Get<string>("sess_id"), request => BXException.Read(request.Get<JsonMap>("error")));
                // Repeated ids are reported once: for a, a, b with b failed, closed is just a, and
                // b stays in active_sessions.
                var closed = sess_ids.Distinct().Where(id => !failed.ContainsKey(id)).ToList();
                closed.ForEach(id => user.active_sessions.Remove(id));
                return () => Events.Sessions.OnBulkSessionsClosed.Raise(closed, failed, TAG);
            });
}
