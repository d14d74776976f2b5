namespace Kestrova;

/// How a member did in other matches, for the member's card.
public sealed class PVP_PlayerStats(int an) : PVP_Record(an)
{
    public static readonly Signal<int, string> OnDataUpdatedResponse = new();

    public ulong Wins { get; private set; }
    public ulong Trophies { get; private set; }

    /// Seconds, and percent of the challenges.
    public double AvgMatchTime { get; private set; }
    public double AvgCompletionRatio { get; private set; }
    public int WinStreak { get; private set; }

    protected override Signal<int, string> Response => OnDataUpdatedResponse;
    protected override PhotonData? Block => Member?.stats;

    protected override void Write(PhotonData block, bool bUpdateNow)
    {
        var stats = (PhotonPlayerStats)block;
        (stats.s1, stats.s2, stats.s3, stats.s4) = (Wins, Trophies, AvgMatchTime, AvgCompletionRatio);
        block.SetData("s5", (double)WinStreak, bUpdateNow);
    }

    public void Take(PVPStats saved, int trophies) => (Wins, Trophies, AvgMatchTime, AvgCompletionRatio, WinStreak) =
        (saved.wins, (ulong)Math.Max(0, trophies), saved.avgMatchTimeTaken, saved.avgCompletionRate, saved.winStreakMax);

    public bool DeSerialize(PhotonPlayerStats? block) => block != null && Receive(block.an, block.m, IsEmpty, () =>
    {
        (an, m) = (block.an, block.m);
        (Wins, Trophies, AvgMatchTime, AvgCompletionRatio) = ((ulong)Whole(block.s1), (ulong)Whole(block.s2), block.s3, block.s4);
        WinStreak = (int)Whole(block.s5);
    });

    static double Whole(double value) => double.IsFinite(value) ? Math.Clamp(Math.Truncate(value), 0, int.MaxValue) : 0;

    public bool Matches(PVPStats saved) => Wins == saved.wins && AvgMatchTime == saved.avgMatchTimeTaken
        && AvgCompletionRatio == saved.avgCompletionRate && WinStreak == saved.winStreakMax;

    public override void Reset()
    {
        base.Reset();
        (Wins, Trophies, AvgMatchTime, AvgCompletionRatio, WinStreak) = (0, 0, 0, 0, 0);
    }
}
