/*
 * Moves a member's past results between memory and the stats block of the member's data. CopyFrom
 * fills the values from saved statistics, and the inherited SendToServer then raises the version
 * and has Write put them into the block. On arrival, the inherited Update passes the block to
 * DeSerialize, which takes the values only when Receive counts them as news.
 */
using Brevix;

namespace Kestrova;

/// <summary>How a member did in other matches, for the member's card.</summary>
public sealed class PVP_PlayerStats(int an) : PVP_MemberRecord(an)
{
    public static readonly Signal<int, string> OnDataUpdatedResponse = new();

    public ulong Wins { get; private set; }
    public ulong Trophies { get; private set; }

    /// <summary>Seconds.</summary>
    public double AvgMatchTime { get; private set; }

    /// <summary>Percent of the challenges.</summary>
    public double AvgCompletionRatio { get; private set; }

    /// <summary>Length of the longest streak of victories, not of the present one.</summary>
    public int WinStreak { get; private set; }

    protected override Signal<int, string> Response => OnDataUpdatedResponse;
    protected override PhotonData? GetBlock(PhotonPlayerData member) => member.stats;
    protected override PhotonData? ReadBlock(JsonMap? sent) => PhotonPlayerStats.Read(sent);

    protected override void Write(PhotonData block, bool bUpdateNow)
    {
        var stats = (PhotonPlayerStats)block;
        stats.s1 = Wins;
        stats.s2 = Trophies;
        stats.s3 = AvgMatchTime;
        stats.s4 = AvgCompletionRatio;
        block.SetData("s5", (double)WinStreak, bUpdateNow);   // marks all five to be sent
    }

    /// <summary>
    /// Changes neither the version nor IsDirty, so the values reach the room only through a later
    /// SendToServer.
    /// </summary>
    public void CopyFrom(PVPStats saved, int trophies)
    {
        Wins = saved.wins;
        // A negative count becomes 0, since the cast to ulong could turn it into a huge number.
        Trophies = (ulong)Math.Max(0, trophies);
        AvgMatchTime = saved.avgMatchTimeTaken;
        AvgCompletionRatio = saved.avgCompletionRate;
        WinStreak = saved.winStreakMax;
    }

    public override bool DeSerialize(PhotonData block) => Receive(block.an, block.m, IsEmpty, () =>
    {
        var stats = (PhotonPlayerStats)block;
        an = stats.an;   // the member's number
        m = stats.m;   // the record's version
        Wins = (ulong)ToWholeNumber(stats.s1);
        Trophies = (ulong)ToWholeNumber(stats.s2);
        AvgMatchTime = stats.s3;
        AvgCompletionRatio = stats.s4;
        WinStreak = (int)ToWholeNumber(stats.s5);
    });

    /// <summary>
    /// Makes a peer's number fit the casts to ulong and int: 3.9 gives 3, -5 and NaN give 0, and
    /// 5e9 gives int.MaxValue.
    /// </summary>
    static double ToWholeNumber(double value) => double.IsFinite(value) ? Math.Clamp(Math.Truncate(value), 0, int.MaxValue) : 0;

    /// <summary>
    /// Trophies aren't compared, because CopyFrom gets them separately from the saved statistics.
    /// </summary>
    public bool Matches(PVPStats saved) => Wins == saved.wins && AvgMatchTime == saved.avgMatchTimeTaken
        && AvgCompletionRatio == saved.avgCompletionRate && WinStreak == saved.winStreakMax;

    public override void Reset()
    {
        base.Reset();
        Wins = 0;
        Trophies = 0;
        AvgMatchTime = 0;
        AvgCompletionRatio = 0;
        WinStreak = 0;
    }
}
