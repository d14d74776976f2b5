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
        using var simulation = new MatchSimulation(seed);
        var friendsRoom = new SharedRoom();
        for (var i = 0; i < Pilots; i++)
            simulation.AddPilot(i < FriendCount ? friendsRoom : null).PauseBeforeMatch = i * StartInterval;   // otherwise all would meet in the same two rooms

        for (var frame = 1; simulation.Matches < Matches && simulation.Faults.Count < Matches; frame++)
        {
            simulation.RunFrame();
            if (frame % (TroubleInterval * MatchSimulation.FramesPerSecond) == 0)
                simulation.CauseTrouble();

            if (frame % (CheckInterval * MatchSimulation.FramesPerSecond) == 0)
                simulation.ReplaceStuckPilots();
        }

        simulation.End();
        foreach (var fault in simulation.Faults)
            Console.Error.WriteLine(fault);

        yield return new("whole matches", simulation.Matches, "", Matches, AtLeast: true);
        yield return new("  among friends", simulation.FriendlyMatches, "");
        yield return new("  connections lost", simulation.LostConnections, "");
        yield return new("  connections that died without a farewell", simulation.CutConnections, "");
        yield return new("  members asleep for a while", simulation.SlowPilots, "");
        yield return new("  who left", simulation.LeavingPilots, "");
        yield return new("  masters killed", simulation.KilledMasters, "");
        yield return new("  standings not alike, wrong pay or none, or pilots left behind", simulation.Faults.Count, "", 0);
    }
}
