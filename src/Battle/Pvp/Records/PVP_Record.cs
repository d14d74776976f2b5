using Brevix;

namespace Kestrova;

/// <summary>
/// Data about a member of a match, which the member writes and all read. Each change raises the version <see cref="m"/>. When the room sends the same
/// version back, the writer knows that the change has arrived.
/// </summary>
public abstract class PVP_Record(int an)
{
    readonly HashSet<string> waitingResponseKey = [];

    /// <summary>The member's number in the room; 0 until it is known, -1 once the record is cleared.</summary>
    public int an { get; protected set; } = an;

    /// <summary>The record's version; -1 once it is cleared.</summary>
    public int m { get; protected set; }

    /// <summary>A cleared record takes and sends nothing any more.</summary>
    public bool IsOutOfUse => m < 0;

    /// <summary>Something has changed that the room hasn't confirmed yet, whether or not it was sent.</summary>
    public bool IsDirty { get; protected set; }

    /// <summary>The change is on its way.</summary>
    public bool IsBusySending { get; private set; }

    /// <summary>Real time at which the change was sent.</summary>
    float sendingSince;

    /// <summary>True from <see cref="Reset"/> until the next version arrives, which is taken whatever its number.</summary>
    public bool IsReset { get; private set; }

    /// <summary>
    /// Raised when a change that this client sent has come back from the room, with the member's number and the key that the sending gave. News from others
    /// doesn't raise it.
    /// </summary>
    protected abstract Signal<int, string> Response { get; }

    public bool IsEmpty => m == 0 && an == 0;
    public virtual bool IsBot => PhotonManager.IsPlayerBot(an);
    public bool HasLeft => PhotonManager.HasPlayerLeft(an);
    public float BusySendingTimeElapsed => IsDirty && IsBusySending && sendingSince > 0 ? Time.RealNow - sendingSince : 0;

    string ResponseKey => $"{an}_{m}";

    /// <summary>Marks the record's change as being on its way. Needed only where several records are sent together.</summary>
    public void SetSendingBusy()
    {
        if (IsDirty)
        {
            IsBusySending = true;
            sendingSince = Time.RealNow;
        }
    }

    /// <summary>Raises the version, except in a retry. Returns the key with which <see cref="Response"/> reports that the version has arrived.</summary>
    protected string AdvanceVersion(bool bRetry)
    {
        if (!bRetry)
            m++;

        return ResponseKey;
    }

    protected string AddExpectedResponseKey()
    {
        waitingResponseKey.Add(ResponseKey);
        return ResponseKey;
    }

    protected void MarkAsSending()
    {
        IsDirty = true;
        IsBusySending = true;
        sendingSince = Time.RealNow;
    }

    /// <summary>True until there is a second version. A bot's record takes any until then: the first one may arrive twice.</summary>
    protected bool HasAtMostFirstVersion => m < 2;

    /// <summary>Takes what has come from the room. True when it was news. With <paramref name="isFirst"/>, any version is.</summary>
    protected bool Receive(int from, int version, bool isFirst, Action apply)
    {
        if (IsOutOfUse || (!isFirst && from != an))
            return false;

        var isNews = isFirst || IsReset || version > m;
        var wasReset = IsReset;
        if (!isNews && !(version == m && IsBusySending))
            return false;   // old, or not sent yet

        IsDirty = false;
        IsBusySending = false;
        sendingSince = 0;
        IsReset = false;
        if (isNews)
        {
            apply();
            if (isFirst || wasReset)
                UpdateLocalCache();
        }
        else if (waitingResponseKey.Remove(ResponseKey))
            Response.Raise(an, ResponseKey);

        return isNews;
    }

    /// <summary>Writes what was taken into this client's own copy of the member's data.</summary>
    protected virtual void UpdateLocalCache() { }

    /// <summary>Prepares for another match of the same member.</summary>
    public virtual void Reset()
    {
        m = 0;
        IsReset = true;
        IsDirty = false;
        IsBusySending = false;
        sendingSince = 0;
        waitingResponseKey.Clear();
    }

    public void Clear()
    {
        Reset();
        an = -1;
        m = -1;
        IsReset = false;
    }

    /// <summary>Null when a peer has sent nonsense.</summary>
    protected static T? Read<T>(string? text, Func<JsonMap, T> read) where T : class
    {
        try
        {
            return WireJson.Read(text) is { } map ? read(map) : null;
        }
        catch (Exception problem) when (problem is FormatException or KeyNotFoundException or OverflowException or InvalidCastException)
        {
            return null;
        }
    }
}
