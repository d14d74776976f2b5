namespace Brevix;

public sealed partial class BXUser
{
    /// <summary>The matches that the user plays, by id.</summary>
    public readonly OrderedDictionary<string, BXSession> active_sessions = [];

    void update_sessions(JsonMap data)
    {
        var read = new OrderedDictionary<string, BXSession>();
        foreach (var entry in data.GetList<JsonMap>("active_sessions"))
        {
            var session = new BXSession(entry.Get<string>("sess_id"), this);
            session.update(entry);
            read.Add(session.sess_id!, session);
        }

        active_sessions.Clear();
        foreach (var (id, session) in read)
            active_sessions.Add(id, session);
    }
}
