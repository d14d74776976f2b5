using Brevix;

namespace Kestrova;

/// <summary>The player's matches, each once.</summary>
public sealed class HV_Sessions
{
    public string userName = "";
    public readonly List<HV_Session> sessionList = [];

    /// <summary>The matches that were added since this list was last cleared.</summary>
    public readonly List<HV_Session> RecentSessions = [];

    /// <summary>Updates a known match, or adds a new one at this index (-1: at the end). Returns its index; -1 for null.</summary>
    public int AddSession(BXSession? sess, int atIndex = -1) => sess is null ? -1 : Add(sess.sess_id, atIndex, session => session.CopyFrom(sess));
    public int AddSession(BXHistoryRecord? record, int atIndex = -1) => record is null ? -1 : Add(record.sess_id, atIndex, session => session.CopyFrom(record));

    int Add(string? id, int atIndex, Action<HV_Session> copy)
    {
        var index = sessionList.FindIndex(existing => existing.id == id);
        if (index >= 0)
        {
            copy(sessionList[index]);
            return index;
        }

        var session = new HV_Session();
        copy(session);
        index = atIndex < 0 ? sessionList.Count : Math.Min(atIndex, sessionList.Count);
        sessionList.Insert(index, session);
        RecentSessions.Add(session);
        return index;
    }

    public HV_Session? GetSession(string? sessionId) =>
        string.IsNullOrEmpty(sessionId) ? null : sessionList.Find(session => session.id == sessionId);

    /// <summary>Marks the matches that have been avenged.</summary>
    public void CheckForRevengeTaken()
    {
        foreach (var revenge in sessionList.Where(session => session.bRevengeLooping || session.IsRevengeTaken))   // matches flown as revenge
        {
            if (GetSession(revenge.revengeSessionId) is not { } avenged)
                continue;

            avenged.from.state = HV_Session_State.RevengeTakenAgainst;
            avenged.to.state = HV_Session_State.RevengeTakenAgainst;
        }
    }

    public void ClearRecentSessionList() => RecentSessions.Clear();

    public void Clear()
    {
        sessionList.Clear();
        RecentSessions.Clear();
    }
}
