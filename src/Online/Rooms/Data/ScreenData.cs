using Brevix;

namespace Kestrova;

/// <summary>The screen that all members of a room should see, and perhaps the next one and its time. Only the master sets it.</summary>
public sealed class ScreenData
{
    public const string Key = "screen";

    /// <summary>The server time of the last version.</summary>
    public int ts;

    /// <summary>The number of versions; below 0, the data don't count.</summary>
    public int m;

    /// <summary>The current screen.</summary>
    public eScreen cs;

    /// <summary>The next screen.</summary>
    public eScreen ns;

    /// <summary>The part of the current screen.</summary>
    public int ss;

    /// <summary>The server time of the current screen.</summary>
    public int cs_ts;

    /// <summary>The server time of the next screen.</summary>
    public int ns_ts;

    /// <summary>True if all members switch; otherwise only the one who asks for the screen.</summary>
    public bool sa;

    /// <summary>The switch is forced: it leads even to an earlier screen, and the client that asks for it switches at once.</summary>
    public bool fd;

    /// <summary>This client has sent or changed the screen, and no newer version has arrived since.</summary>
    public bool IsDirty;

    /// <summary>The screen was sent or received at least once.</summary>
    public bool IsTimeSyncedOnce;

    public ScreenData() { }

    public ScreenData(eScreen screen, eScreen nextScreen, int subScreen, int screenTime, int nextScreenTime, bool forAll, bool isForced)
    {
        cs = screen;
        ns = nextScreen;
        ss = subScreen;
        cs_ts = screenTime;
        ns_ts = nextScreenTime;
        fd = isForced;
        sa = forAll || (nextScreen != eScreen.None && unchecked(nextScreenTime - screenTime) > 0);
        if (screen == nextScreen)
        {
            ns = eScreen.None;
            ns_ts = screenTime - 1;   // a next screen would have a later time
        }
    }

    /// <summary>True if all members will switch to the next screen at its time.</summary>
    public bool HasNextScreenToSwitch => m >= 0 && IsTimeSyncedOnce && sa && ns != eScreen.None;

    public int TimeLeftForNextScreen_ms =>
        !HasNextScreenToSwitch ? int.MaxValue : Math.Max(0, unchecked(ns_ts - PhotonManager.ServerTime));

    /// <summary>False for a version that is older by both its time and its count.</summary>
    public bool IsValid(int ts, int m)
    {
        var isOlder = IsTimeSyncedOnce && unchecked(ts - this.ts) < 0 && m < this.m;
        return m >= 0 && !isOlder;
    }

    /// <summary>Sends the screen to the room. False unless this client is the master.</summary>
    public bool UpdateData()
    {
        if (m < 0 || !PhotonManager.IsMaster)
            return false;

        Stamp();
        return PhotonManager.Instance!.Client.WriteRoom(new() { [Key] = Serialize(), [PhotonManager.LastTimestampKey] = PhotonManager.ServerTime });
    }

    public void Stamp()
    {
        IsDirty = true;
        IsTimeSyncedOnce = true;
        ts = PhotonManager.ServerTime;
        m += 1;
    }

    public string Serialize() => WireJson.Write(new JsonMap
    {
        ["ts"] = ts, ["m"] = m, ["cs"] = (int)cs, ["ns"] = (int)ns, ["ss"] = ss, ["cs_ts"] = cs_ts, ["ns_ts"] = ns_ts, ["sa"] = sa, ["fd"] = fd,
    });

    /// <summary>Copies a newer version. False for any other text.</summary>
    public bool DeSerialize(string? text)
    {
        if (Read(text) is not { } other || !IsValid(other.ts, other.m))
            return false;

        Copy(other);
        IsTimeSyncedOnce = true;
        return true;
    }

    /// <summary>Null for an unreadable text.</summary>
    public static ScreenData? Read(string? text)
    {
        if (WireJson.Read(text) is not { } map)
            return null;

        int GetInt(string field) => PhotonData.GetInt(map, field);
        try
        {
            return new()
            {
                ts = GetInt("ts"), m = GetInt("m"), cs = (eScreen)GetInt("cs"), ns = (eScreen)GetInt("ns"), ss = GetInt("ss"),
                cs_ts = GetInt("cs_ts"), ns_ts = GetInt("ns_ts"), sa = map.Find("sa", false), fd = map.Find("fd", false),
            };
        }
        catch (FormatException)
        {
            return null;
        }
    }

    public void Copy(ScreenData other)
    {
        ts = other.ts;
        m = other.m;
        cs = other.cs;
        ns = other.ns;
        ss = other.ss;
        cs_ts = other.cs_ts;
        ns_ts = other.ns_ts;
        sa = other.sa;
        fd = other.fd;
        IsDirty = false;
    }
}
