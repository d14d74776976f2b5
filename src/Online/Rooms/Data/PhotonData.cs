using Brevix;

namespace Kestrova;

/// <summary>One part of a member's data, which all clients share. Each part has its own version, given by a time and a count.</summary>
public abstract class PhotonData(string key)
{
    /// <summary>The server time of the last version.</summary>
    public int ts;

    /// <summary>The member's number.</summary>
    public int an;

    /// <summary>The number of versions; below 0, the part was cleared and ignores changes.</summary>
    public int m;
    public bool isBot;
    public JsonMap data = [];

    /// <summary>True if something has changed since the data were last sent.</summary>
    public bool IsDirty;

    /// <summary>The data were sent or received at least once.</summary>
    public bool IsTimeSyncedOnce;

    bool IsOutOfUse => m < 0;

    /// <summary>The key in the member's values.</summary>
    public string Property => key;

    public bool ContainsKey(string entry) => entry != "" && data.ContainsKey(entry);

    public object? GetValue(string entry) => entry == "" ? null : data.GetValueOrDefault(entry);

    protected T? Find<T>(string entry) => GetValue(entry) is T result ? result : default;

    /// <summary>
    /// False for a cleared version, for another member's, and for an older one, which has a lower count and no later time. The time can be the same, since
    /// the first data of a computer player may arrive twice.
    /// </summary>
    public bool IsValid(int ts, int an, int m)
    {
        if (m < 0)
            return false;

        if (this.an == 0)
            return true;   // this part belongs to no member yet

        var isOlder = IsTimeSyncedOnce && unchecked(ts - this.ts) <= 0 && m < this.m;
        return an == this.an && !isOlder;
    }

    /// <summary>Changes an entry. <paramref name="bUpdateNow"/> sends it at once; otherwise it goes with the next version.</summary>
    public void SetData(string entry, object? value, bool bUpdateNow, bool bUpdateLocally = false)
    {
        if (TryStore(entry, value) && (bUpdateNow || bUpdateLocally))
            UpdateData(bUpdateLocally);
    }

    /// <summary>Changes an entry only in this client's copy.</summary>
    public void SetDataLocally(string entry, object? value)
    {
        if (TryStore(entry, value))
            UpdateDataLocally();
    }

    bool TryStore(string entry, object? value)
    {
        if (IsOutOfUse || entry == "" || value == null)
            return false;

        data[entry] = value;
        IsDirty = true;
        return true;
    }

    /// <summary>Makes a new version and sends it. <paramref name="bUpdateLocally"/> changes only this client's copy for now.</summary>
    public void UpdateData(bool bUpdateLocally)
    {
        if (PrepareUpdate() is { } member)
            IsDirty = !PhotonManager.Instance!.SendChanges(member, CreateUpdate(), bUpdateLocally);
    }

    /// <summary>Makes a new version only in this client's copy. Unlike <see cref="UpdateData"/>, never marks a computer player's data for sending.</summary>
    public void UpdateDataLocally()
    {
        if (PrepareUpdate() is { } member)
            member.Values.Merge(CreateUpdate());
    }

    /// <summary>Makes a new version. Returns the member whom it belongs to; null if it can't be sent.</summary>
    RoomMember? PrepareUpdate()
    {
        if (!TryStamp(PhotonManager.ServerTime))
            return null;

        if (!PhotonManager.IsUserConnectedToRoom || (an != 0 && !PhotonManager.CanUpdatePlayer(an)))
            return null;

        if (an == 0)
            an = PhotonManager.MyActorNumber;

        IsDirty = false;
        IsTimeSyncedOnce = true;
        return PhotonManager.Instance!.Room!.Find(an);
    }

    RoomValues CreateUpdate() => new() { [key] = Serialize(), [PhotonManager.LastTimestampKey] = PhotonManager.ServerTime };

    /// <summary>Counts a new version. False after the data were cleared.</summary>
    public bool TryStamp(int time)
    {
        if (IsOutOfUse)
            return false;

        ts = time;
        m += 1;
        return true;
    }

    public JsonMap ToJsonMap() => new() { ["ts"] = ts, ["an"] = an, ["m"] = m, ["isBot"] = isBot, ["data"] = data };

    public string Serialize() => WireJson.Write(ToJsonMap());

    public void DeSerialize(string text)
    {
        if (Fill(CreateEmpty(), WireJson.Read(text)) is { } other && IsValid(other.ts, other.an, other.m))
            Copy(other);
    }

    /// <summary>Reads the data into an empty record; null if they are missing or unreadable.</summary>
    protected static T? Fill<T>(T empty, JsonMap? map) where T : PhotonData => map != null && empty.TryRead(map) ? empty : null;

    protected abstract PhotonData CreateEmpty();

    bool TryRead(JsonMap map)
    {
        try
        {
            ts = GetInt(map, "ts");
            an = GetInt(map, "an");
            m = GetInt(map, "m");
            isBot = map.Find("isBot", false);
            data = map.Find<JsonMap>("data") ?? [];
            return true;
        }
        catch (FormatException)
        {
            return false;
        }
    }

    public static int GetInt(JsonMap map, string field) => (int)map.Find(field, 0L);

    public void Copy(PhotonData other)
    {
        an = other.an;
        ts = other.ts;
        m = other.m;
        isBot = other.isBot;
        CopyEntries(other);
        IsDirty = false;
        IsTimeSyncedOnce = true;
    }

    protected virtual void CopyEntries(PhotonData other)
    {
        foreach (var (entry, value) in other.data)
            data[entry] = value;
    }

    public void Clear()
    {
        ts = 0;
        an = 0;
        m = -1;
        isBot = false;
        IsDirty = false;
        IsTimeSyncedOnce = false;
        data = [];
    }
}
