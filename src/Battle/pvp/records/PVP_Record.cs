using Brevix;

namespace Kestrova;

/// <summary>
/// Something about a member of a match that the member writes and all read. It travels in one of the member's blocks and counts its versions: the
/// same count coming back tells the writer that it has arrived.
/// </summary>
public abstract class PVP_Record(int an)
{
    readonly HashSet<string> waitingResponseKey = [];

    /// <summary>The member's number, 0 until it is known, and the record's version. Below 0 it has been cleared and takes nothing any more.</summary>
    public int an { get; protected set; } = an;
    public int m { get; protected set; }

    /// <summary>Whether a change has not come back yet, whether it is on its way, and since when, in real seconds.</summary>
    public bool IsDirty { get; protected set; }
    public bool IsBusySending { get; private set; }
    float sendingSince;

    /// <summary>True after preparing for another match: the next version is taken whatever its count.</summary>
    public bool IsReset { get; private set; }

    /// <summary>Raised when a version has arrived, with the member's number and the key that the sending gave.</summary>
    protected abstract Signal<int, string> Response { get; }

    /// <summary>The block in which the record travels. Null before the member has sent any data.</summary>
    protected abstract PhotonData? Block { get; }

    /// <summary>Writes the record into the block, which may tell the others at once.</summary>
    protected abstract void Write(PhotonData block, bool bUpdateNow);

    protected PhotonPlayerData? Member => PhotonManager.Instance?.GetPlayerData(an);

    public bool IsEmpty => m == 0 && an == 0;
    public virtual bool IsBot => PhotonManager.IsPlayerBot(an);
    public bool HasLeft => PhotonManager.HasPlayerLeft(an);
    public float BusySendingTimeElapsed => IsDirty && IsBusySending && sendingSince > 0 ? Time.RealNow - sendingSince : 0;

    string ResponseKey => $"{an}_{m}";

    public void SetSendingBusy()
    {
        if (IsDirty)
        {
            IsBusySending = true;
            sendingSince = Time.RealNow;
        }
    }

    /// <summary>Sends the record. Returns the key by which its arrival is told; empty when somebody else writes it. A retry is the same version again.</summary>
    public string SendToServer(bool bUpdateNow, bool bRetry, bool bUpdateLocally)
    {
        if (m < 0)
            return "";

        if (bUpdateLocally)
            return SendLocally(bRetry);

        if (!PhotonManager.CanUpdatePlayer(an) || Block is not { } block)
            return PhotonManager.IsUserConnectedToRoom ? "" : Next(bRetry);

        var wasBusy = IsBusySending;
        IsBusySending = wasBusy || bUpdateNow;
        IsDirty = true;
        Next(bRetry);
        if (wasBusy || bUpdateNow)
            sendingSince = Time.RealNow;

        Write(block, bUpdateNow);
        return Await();
    }

    string SendLocally(bool bRetry)
    {
        if (Block is not { } block)
            return "";

        var key = Next(bRetry);
        Write(block, bUpdateNow: false);
        if (PhotonManager.CanUpdatePlayer(an))
            block.UpdateData(bUpdateLocally: true);

        block.IsDirty = false;
        return key;
    }

    protected string Next(bool bRetry)
    {
        if (!bRetry)
            m++;

        return ResponseKey;
    }

    protected string Await()
    {
        waitingResponseKey.Add(ResponseKey);
        return ResponseKey;
    }

    protected void StartSending()
    {
        IsDirty = true;
        IsBusySending = true;
        sendingSince = Time.RealNow;
    }

    /// <summary>Takes what has come from the room. True when it was news.</summary>
    protected bool Receive(int from, int count, bool isFirst, Action apply)
    {
        if (m < 0 || (!isFirst && from != an))
            return false;

        var isNews = isFirst || IsReset || count > m;
        var wasReset = IsReset;
        if (!isNews && !(count == m && IsBusySending))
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

    /// <summary>Writes what was taken into this client's own copy of the block.</summary>
    protected virtual void UpdateLocalCache() { }

    protected void CacheText(string key, string text)
    {
        if (m < 0 || !PhotonManager.CanUpdatePlayer(an) || Block is not { } block)
            return;

        block.SetData(key, text, bUpdateNow: false);
        block.IsDirty = false;
    }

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
