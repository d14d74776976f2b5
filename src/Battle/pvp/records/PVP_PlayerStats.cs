namespace Kestrova;

/// <summary>How a member did in other matches, for the member's card.</summary>
public sealed class PVP_PlayerStats(int an) : PVP_Record(an)
{
    public static readonly Signal<int, string> OnDataUpdatedResponse = new();

    public ulong Wins { get; private set; }
    public ulong Trophies { get; private set; }

    /// <summary>Seconds, and percent of the challenges.</summary>
    public double AvgMatchTime { get; private set; }
    public double AvgCompletionRatio { get; private set; }
    public int WinStreak { get; private set; }

    protected override Signal<int, string> Response => OnDataUpdatedResponse;
    protected override PhotonData? Block => Member?.stats;

    protected override void Write(PhotonData block, bool bUpdateNow)
    {
        var stats = (PhotonPlayerStats)block;
        stats.s1 = Wins;
        stats.s2 = Trophies;
        stats.s3 = AvgMatchTime;
        stats.s4 = AvgCompletionRatio;
        block.SetData("s5", (double)WinStreak, bUpdateNow);
    }

    public void CopyFrom(PVPStats saved, int trophies)
    {
        Wins = saved.wins;
        Trophies = (ulong)Math.Max(0, trophies);
        AvgMatchTime = saved.avgMatchTimeTaken;
        AvgCompletionRatio = saved.avgCompletionRate;
        WinStreak = saved.winStreakMax;
    }

    public bool DeSerialize(PhotonPlayerStats? block) => block != null && Receive(block.an, block.m, IsEmpty, () =>
    {
        an = block.an;
        m = block.m;
        Wins = (ulong)ToWholeNumber(block.s1);
        Trophies = (ulong)ToWholeNumber(block.s2);
        AvgMatchTime = block.s3;
        AvgCompletionRatio = block.s4;
        WinStreak = (int)ToWholeNumber(block.s5);
    });

    static double ToWholeNumber(double value) => double.IsFinite(value) ? Math.Clamp(Math.Truncate(value), 0, int.MaxValue) : 0;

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
