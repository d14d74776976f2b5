namespace Kestrova.Benchmarks.Online;

/// <summary>Matches of honest players with strangers' programs that say anything in their rooms.</summary>
public static class LiarsBench
{
    const int Matches = 40;
    const int ParallelMatches = 4;

    /// <summary>Flies a match for each seed from this one on. Returns what went wrong, and how many players had to go home before their flight.</summary>
    public static (IReadOnlyList<string> Faults, int SentHome) PlayMatches(int seed, int matches)
    {
        var all = new MatchWithLiars[matches];
        Parallel.For(0, matches, new() { MaxDegreeOfParallelism = ParallelMatches }, i =>
        {
            using var match = new MatchWithLiars(seed + i);
            all[i] = match;
            match.Fly();
        });
        return ([.. all.Select(match => match.Fault).Where(fault => fault != "")], all.Sum(match => match.SentHome));
    }

    public static IEnumerable<Measure> Run(int seed)
    {
        var (faults, sentHome) = PlayMatches(seed, Matches);
        foreach (var fault in faults)
            Console.Error.WriteLine(fault);

        yield return new($"spoiled of {Matches} matches with liars in the room", faults.Count, "", 0);
        yield return new("  players who came home before the flight, and had paid nothing", sentHome, "");
    }
}
