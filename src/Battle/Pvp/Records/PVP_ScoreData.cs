/*
 * Keeps a member's score and shares it as JSON text in a room property whose key ends in the
 * member's number. SetScore copies the values from the game state, and SendToServer raises the
 * version before it writes the text. DeSerialize reads the room's text and leaves it to Receive to
 * apply a newer version or to confirm the one just sent. CompareTo then ranks the members by these
 * values.
 */
using Brevix;

namespace Kestrova;

/// <summary>How a member stands in the running match. The score is a value of the room, not of the member. <c>m</c> is the record's version.</summary>
public sealed class PVP_ScoreData(int an) : PVP_Record(an), IComparable<PVP_ScoreData>
{
    public static readonly Signal<int, string> OnDataUpdatedResponse = new();

    public string Key => GetKey(an);

    public static string GetKey(int an) => PhotonManager.ScoreDataKey + an;

    /// <summary>Number of completed challenges.</summary>
    public double cc { get; private set; }

    /// <summary>Seconds of all challenges that have ended; endless before the first score.</summary>
    public double tt { get; private set; } = double.MaxValue;

    /// <summary>Seconds of the fastest completed challenge; endless without one.</summary>
    public double mt { get; private set; } = double.MaxValue;

    /// <summary>Points.</summary>
    public double ps { get; private set; }

    protected override Signal<int, string> Response => OnDataUpdatedResponse;

    public string Serialize() => IsOutOfUse ? "" : WireJson.Write(new JsonMap { ["an"] = an, ["cc"] = cc, ["tt"] = tt, ["mt"] = mt, ["ps"] = ps, ["m"] = m });

    public void SetScore(PVP_GameStateData? gameState, bool bUpdateNow = false, bool bUpdateLocally = false)
    {
        if (IsOutOfUse || gameState is not { IsOutOfUse: false } || gameState.an != an)
            return;

        cc = gameState.ChallengesCompleted;
        tt = gameState.TotalTimeTaken;
        mt = gameState.MinTimeTaken;
        ps = gameState.TotalPointsScored;
        IsDirty = true;
        // With neither flag the score only stays dirty, until something calls SendToServer.
        if (bUpdateNow || bUpdateLocally)
            SendToServer(bUpdateLocally: bUpdateLocally);
    }

    public string SendToServer(bool bRetry = false, bool bUpdateLocally = false)
    {
        if (IsOutOfUse)
            return "";

        // Offline the version still rises, but the key isn't added to the awaited ones, so
        // Response isn't raised for it.
        if (!PhotonManager.IsUserConnectedToRoom)
            return AdvanceVersion(bRetry);

        if (bUpdateLocally)
        {
            // The version must rise before Serialize runs, or the text would carry the old one.
            var responseKey = AdvanceVersion(bRetry);
            IsDirty = !PhotonManager.Instance!.UpdateRoomPropertiesLocally(an, Key, Serialize());
            return responseKey;
        }

        if (!PhotonManager.CanUpdatePlayer(an))
            return "";

        // Receive accepts an equal version as confirmation only while the record is busy sending.
        // If version 4 becomes 5 here, the returning 5 confirms it; a retry sends 5 again.
        MarkAsSending();
        AdvanceVersion(bRetry);
        PhotonManager.Instance!.UpdateRoomProperties(an, Key, Serialize());
        return AddExpectedResponseKey();
    }

    public bool DeSerialize(RoomValues room, int actorNumber)
    {
        if (Read(room.Find<string>(GetKey(actorNumber)), FromJson) is not { } other)
            return false;

        // A text without a member number is taken whatever its version, so the number is set from
        // actorNumber below.
        var isFirst = PhotonManager.IsPlayerBot(actorNumber) ? HasAtMostFirstVersion : IsEmpty || other.an == 0;
        return Receive(other.an, other.m, isFirst, () =>
        {
            an = actorNumber;
            m = other.m;
            cc = other.cc;
            tt = other.tt;
            mt = other.mt;
            ps = other.ps;
        });
    }

    static PVP_ScoreData FromJson(JsonMap map) => new(PhotonData.GetInt(map, "an"))
    {
        m = PhotonData.GetInt(map, "m"), cc = ReadFinite(map, "cc"), tt = ReadFinite(map, "tt"), mt = ReadFinite(map, "mt"), ps = ReadFinite(map, "ps"),
    };

    /// <summary>
    /// The exception makes Read return null, which drops the whole record. A NaN would otherwise
    /// sort before all numbers in CompareTo. The double.MaxValue of an unset time is finite and
    /// passes.
    /// </summary>
    static double ReadFinite(JsonMap map, string field)
    {
        var value = Convert.ToDouble(map[field]);
        return double.IsFinite(value) ? value : throw new FormatException($"'{field}' is no score.");
    }

    /// <summary>Sorts by more challenges, then less time, then the fastest single one, then who came first.</summary>
    public int CompareTo(PVP_ScoreData? other) => other == null ? -1 : (-cc, tt, mt, an).CompareTo((-other.cc, other.tt, other.mt, other.an));

    /// <summary>
    /// Three challenges in 90 seconds beat three in 95, and both beat two in 40. Points don't
    /// count.
    /// </summary>
    public bool IsAheadOf(PVP_ScoreData other) => CompareTo(other) < 0;

    public override void Reset()
    {
        base.Reset();
        cc = 0;
        tt = double.MaxValue;
        mt = double.MaxValue;
        ps = 0;
    }
}
