namespace Kestrova.Benchmarks.Online;

/// <summary>Whole matches over real sockets, among strangers and friends, with lost and dead connections, slow members, leavers and killed masters.</summary>
static class MatchesBench
{
    const int Pilots = 8;
    const int FriendCount = 3;
    const int Matches = 100;

    /// <summary>Seconds from one fault to the next.</summary>
    const int TroubleInterval = 12;

    /// <summary>Seconds from one search for stuck pilots to the next.</summary>
    const int CheckInterval = 10;

    /// <summary>Seconds from one pilot's first match to the next pilot's.</summary>
    const int StartInterval = 15;

    public static IEnumerable<Measure> Run(int seed)
    {
        using var day = new MatchDay(seed);
        var friends = new Friends();
        for (var i = 0; i < Pilots; i++)
            day.AddPilot(i < FriendCount ? friends : null).RestSeconds = i * StartInterval;   // otherwise all would meet in the same two rooms

        for (var frame = 1; day.Matches < Matches && day.Faults.Count < Matches; frame++)
        {
            day.RunFrame();
            if (frame % (TroubleInterval * MatchDay.FramesPerSecond) == 0)
                day.CauseTrouble();

            if (frame % (CheckInterval * MatchDay.FramesPerSecond) == 0)
                day.ReplaceStuckPilots();
        }

        day.End();
        foreach (var fault in day.Faults)
            Console.Error.WriteLine(fault);

        yield return new("whole matches", day.Matches, "", Matches, AtLeast: true);
        yield return new("  among friends", day.FriendlyMatches, "");
        yield return new("  connections lost", day.LostConnections, "");
        yield return new("  connections that died without a farewell", day.CutConnections, "");
        yield return new("  members asleep for a while", day.SlowPilots, "");
        yield return new("  who left", day.LeavingPilots, "");
        yield return new("  masters killed", day.KilledMasters, "");
        yield return new("  standings not alike, wrong pay or none, or pilots left behind", day.Faults.Count, "", 0);
    }
}
