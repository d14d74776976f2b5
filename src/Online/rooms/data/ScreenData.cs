using Brevix;

namespace Kestrova;

/// The screen that all members of a room should see, and perhaps the next one and its time. Only the master sets it.
public sealed class ScreenData
{
    public const string Key = "screen";

    /// ts, m: server time and count of the last version. cs, ns: the current and the next screen; cs_ts, ns_ts: their server times.
    /// ss: the part of the current screen.
    public int ts, m;
    public eScreen cs, ns;
    public int ss, cs_ts, ns_ts;

    /// sa: each client switches by itself. fd: all must follow, even to an earlier screen.
    public bool sa, fd;

    public bool IsDirty, IsTimeSyncedOnce;

    public ScreenData() { }

    public ScreenData(eScreen cs, eScreen ns, int ss, int cs_ts, int ns_ts, bool sa, bool fd)
    {
        (this.cs, this.ns, this.ss, this.cs_ts, this.ns_ts, this.fd) = (cs, ns, ss, cs_ts, ns_ts, fd);
        if (cs == ns)
            (this.ns, this.ns_ts) = (eScreen.None, cs_ts - 1);
        this.sa = sa || ns != eScreen.None && unchecked(ns_ts - cs_ts) > 0;
    }

    public bool HasNextScreenToSwitch => m >= 0 && IsTimeSyncedOnce && sa && ns != eScreen.None;

    public int TimeLeftForNextScreen_ms =>
        !HasNextScreenToSwitch ? int.MaxValue : Math.Max(0, unchecked(ns_ts - PhotonManager.ServerTime));

    /// False for a version that is older by both its time and its count.
    public bool IsValid(int ts, int m) => m >= 0 && !(IsTimeSyncedOnce && unchecked(ts - this.ts) < 0 && m < this.m);

    /// Sends the screen. False unless this client is the master.
    public bool UpdateData()
    {
        if (m < 0 || !PhotonManager.IsMaster)
            return false;
        Stamp();
        return PhotonManager.Instance!.Client.WriteRoom(new() { [Key] = Serialize(), [PhotonManager.LastTimestampKey] = PhotonManager.ServerTime });
    }

    public void Stamp() => (IsDirty, IsTimeSyncedOnce, ts, m) = (true, true, PhotonManager.ServerTime, m + 1);

    public string Serialize() => WireJson.Write(new JsonMap
    {
        ["ts"] = ts, ["m"] = m, ["cs"] = (int)cs, ["ns"] = (int)ns, ["ss"] = ss, ["cs_ts"] = cs_ts, ["ns_ts"] = ns_ts, ["sa"] = sa, ["fd"] = fd,
    });

    /// Takes over a newer version. False for any other text.
    public bool DeSerialize(string? text)
    {
        if (Read(text) is not { } other || !IsValid(other.ts, other.m))
            return false;
        Copy(other);
        return IsTimeSyncedOnce = true;
    }

    /// Null for an unreadable text.
    public static ScreenData? Read(string? text)
    {
        if (WireJson.Read(text) is not { } map)
            return null;
        int Whole(string field) => PhotonData.Whole(map, field);
        try
        {
            return new()
            {
                ts = Whole("ts"), m = Whole("m"), cs = (eScreen)Whole("cs"), ns = (eScreen)Whole("ns"), ss = Whole("ss"),
                cs_ts = Whole("cs_ts"), ns_ts = Whole("ns_ts"), sa = map.Find("sa", false), fd = map.Find("fd", false),
            };
        }
        catch (FormatException)
        {
            return null;
        }
    }

    public void Copy(ScreenData other)
    {
        (ts, m, cs, ns, ss) = (other.ts, other.m, other.cs, other.ns, other.ss);
        (cs_ts, ns_ts, sa, fd, IsDirty) = (other.cs_ts, other.ns_ts, other.sa, other.fd, false);
    }
}
