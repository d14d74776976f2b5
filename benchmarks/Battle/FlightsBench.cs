namespace Kestrova.Benchmarks.Battle;

/// <summary>
/// Flies missions many times without a window, several at once: with a good automatic player, with one who is half as good, and with one who
/// does nothing. Each mean is followed by the worst value.
/// </summary>
static class FlightsBench
{
    /// <summary>The share of a drone's armour that a battle may cost.</summary>
    const double MaxDamageShare = 1 / 3.0;

    /// <summary>Flights of the good player, and as many of the one who is half as good.</summary>
    const int Flights = 10;

    const int IdleFlights = 5;

    /// <summary>Ten flights can miss a limit by chance. So a mission that misses one is flown again, this many times as often.</summary>
    const int RepeatFactor = 4;

    /// <summary>How far beyond its limit a repeated mission's figure may be. Chance alone takes it further once in 700 times.</summary>
    const double MaxStandardErrors = 3;

    /// <summary>The share of a repeated mission's flights that may be exceptions where the limit is all or none, which has no standard error.</summary>
    const double MaxExceptionShare = 0.1;

    /// <summary>The number of random draws from which a standard error is estimated.</summary>
    const int DrawCount = 500;

    const int MaxSeconds = 900;

    /// <summary>The share of flights that a good player should win.</summary>
    const double MinWinShare = 0.8;

    /// <summary>The share of flights that a player who is half as good should win.</summary>
    const double MinWeakerWinShare = 0.6;

    /// <summary>The lowest place on an event's board for a good player, in percent from the top.</summary>
    const double MaxRankPercent = 15;

    /// <summary>The same for events that add all flights.</summary>
    const double MaxSummedRankPercent = 25;

    /// <summary>The best place for a player who is half as good.</summary>
    const double MinWeakerRankPercent = 30;

    /// <summary><paramref name="missions"/> lists missions, separated by commas; null means all but the match, which has benchmarks of its own.</summary>
    public static IEnumerable<Measure> Run(string? missions, int seed)
    {
        foreach (var mission in missions?.Split(',') ?? GetMissionNames())
            foreach (var measure in MeasureMission(mission, seed))
                yield return measure with { Name = $"{mission} {measure.Name}" };
    }

    static string[] GetMissionNames()
    {
        using var game = new Game();
        return [.. Enum.GetNames<Mission>().Where(name => name != nameof(Mission.PVP_Templet1) && MissionScene.Find(name) != null)];
    }

    static Measure[] MeasureMission(string mission, int seed)
    {
        Measure[] measures = [.. MeasureOnce(mission, seed, Flights, IdleFlights).Select(measure => measure with { Margin = 0 })];
        return Array.TrueForAll(measures, measure => measure.IsMet)
            ? measures
            : [.. MeasureOnce(mission, seed, Flights * RepeatFactor, IdleFlights * RepeatFactor)];
    }

    static IEnumerable<Measure> MeasureOnce(string mission, int seed, int flights, int idleFlights)
    {
        var reports = new MissionReport?[flights + flights + idleFlights];
        Parallel.For(0, reports.Length, i => reports[i] = Fly(mission, seed + i % flights, isIdle: i >= flights + flights,
            skill: i < flights ? 1 : AutoPlayer.HalfSkill));
        var goodPlayerReports = reports[..flights].OfType<MissionReport>().ToArray();
        var weakerPlayerReports = reports[flights..^idleFlights].OfType<MissionReport>().ToArray();
        var (isTown, isWonByTime, canBeLost, countsShots) = ReadMissionTraits(mission);

        var idlePlayerReports = reports[^idleFlights..].OfType<MissionReport>().ToArray();
        var board = EventBoard.FindByMission(mission);
        var endingFlights = isWonByTime || canBeLost ? reports : reports[..^idleFlights];   // other missions never end for a player who does nothing
        yield return new("without an end", endingFlights.Count(report => report is null), "", 0);
        yield return MeasureFlights($"won, of {flights} from seed {seed}", goodPlayerReports.Count(HasWon), MinWinShare);
        yield return MeasureFlights($"won by the half as good, of {flights}", weakerPlayerReports.Count(HasWon), MinWeakerWinShare);
        yield return board is null
            ? new($"lost by doing nothing, of {idleFlights}", idlePlayerReports.Count(report => !HasWon(report)), "", canBeLost ? idleFlights : 0, AtLeast: true,
                Margin: idleFlights * MaxExceptionShare)
            : new("points by doing nothing", idlePlayerReports.Max(report => report.Score), "", 0);
        yield return MeasureAverageAndMax("seconds", report => report.MissionSeconds);
        yield return new("seconds of the half as good", weakerPlayerReports.Average(report => report.MissionSeconds),
            $"({weakerPlayerReports.Max(report => report.MissionSeconds):0.##})");
        yield return MeasureAverageAndMax("quiet", report => report.Statistics.TimeShareWithoutEnemies, maxAverage: isWonByTime ? 0.15 : 0.1);
        yield return MeasureAverageAndMax("longestQuiet", report => report.Statistics.MaxSecondsWithoutEnemies, maxAverage: 8);
        yield return MeasureAverageAndMin("inSight", report => report.Statistics.AverageUnitsInSight, minAverage: GetMissionLimit(isTown ? 14 : 10));
        yield return MeasureAverageAndMin("mostInSight", report => report.Statistics.MaxUnitsInSight, minAverage: GetMissionLimit(isTown ? 28 : 20));
        yield return MeasureAverageAndMax("appeared", report => report.Statistics.EnemiesFromNowhere, maxAverage: 0) with { Margin = MaxExceptionShare };
        for (var i = 0; i < 3; i++)
            yield return MeasureAverageAndMin($"enemies in third {i + 1}", report => report.Statistics.EnemiesByThird[i]);

        yield return MeasureFlights("the last third holds the most",
            goodPlayerReports.Count(report => report.Statistics.EnemiesByThird.Max() == report.Statistics.EnemiesByThird[2]), MinWinShare);
        yield return MeasureAverageAndMax("share of high-tension music", report => report.Statistics.HighTensionShare,
            maxAverage: board is null ? 1 / 3.0 : double.PositiveInfinity);
        yield return MeasureAverageAndMin("of it in the last third", report => report.Statistics.LateHighTensionShare, minAverage: GetMissionLimit(0.5));
        yield return MeasureAverageAndMax("hurt", report => report.DamageTaken, maxAverage: goodPlayerReports.Average(report => report.Armour) * MaxDamageShare);
        yield return MeasureAverageAndMax("lost of the own side", report => report.AlliesLost);
        yield return MeasurePoints("points, median", goodPlayerReports);
        yield return MeasurePoints("points of the half as good, median", weakerPlayerReports);
        if (board != null)
        {
            yield return MeasureRank("place on the board", goodPlayerReports, board.SumsFlights ? MaxSummedRankPercent : MaxRankPercent);
            // Where only a few shots are allowed, a player who fires half as fast does as well.
            yield return MeasureRank("place of the half as good", weakerPlayerReports, countsShots ? 0 : MinWeakerRankPercent, atLeast: true);
        }

        foreach (var kind in goodPlayerReports.SelectMany(report => report.Kills.Keys).Distinct().Order().ToArray())
            yield return MeasureAverageAndMin($"killed {kind}", report => report.Kills.GetValueOrDefault(kind));

        // A live event is flown for points until its time is over, so a mission's limits don't apply.
        double GetMissionLimit(double limit) => board is null ? limit : double.NegativeInfinity;
        Measure MeasureFlights(string name, int count, double share) => board is null
            ? new(name, count, "", flights * share, AtLeast: true, Margin: MaxStandardErrors * Math.Sqrt(flights * share * (1 - share)))
            : new(name, count, "");
        static Measure MeasurePoints(string name, MissionReport[] flightReports) =>
            new(name, Timing.Percentile([.. flightReports.Select(report => (double)report.Score)], 0.5), $"({flightReports.Max(report => report.Score)})");
        Measure MeasureRank(string name, MissionReport[] flightReports, double limit, bool atLeast = false) =>
            new(name, GetRankPercent(flightReports), "%", limit, atLeast, Margin: GetMargin(flightReports, GetRankPercent));
        double GetRankPercent(MissionReport[] flightReports) => board!.GetRankPercent([.. flightReports.Select(report => report.Score)]);
        Measure MeasureAverageAndMax(string name, Func<MissionReport, double> figure, double maxAverage = double.PositiveInfinity) =>
            new(name, goodPlayerReports.Average(figure), $"({goodPlayerReports.Max(figure):0.##})", maxAverage,
                Margin: GetMargin(goodPlayerReports, drawn => drawn.Average(figure)));
        Measure MeasureAverageAndMin(string name, Func<MissionReport, double> figure, double minAverage = double.NegativeInfinity) =>
            new(name, goodPlayerReports.Average(figure), $"({goodPlayerReports.Min(figure):0.##})", minAverage, AtLeast: true,
                Margin: GetMargin(goodPlayerReports, drawn => drawn.Average(figure)));
    }

    /// <summary>
    /// How far chance may take a figure of these flights. Its standard error is estimated by bootstrapping: drawing as many flights from them at random,
    /// again and again, and measuring how much the figure varies.
    /// </summary>
    static double GetMargin(MissionReport[] reports, Func<MissionReport[], double> getFigure)
    {
        var random = new Random(0);
        var figures = Enumerable.Range(0, DrawCount).Select(_ => getFigure(random.GetItems(reports, reports.Length))).ToArray();
        var average = figures.Average();
        return MaxStandardErrors * Math.Sqrt(figures.Average(figure => Math.Pow(figure - average, 2)));
    }

    static bool HasWon(MissionReport? report) => report?.EndState == nameof(MissionState.Completed);

    /// <summary>Flies the mission once. Null when it doesn't end in time.</summary>
    static MissionReport? Fly(string mission, int seed, bool isIdle, float skill)
    {
        using var game = new Game(seed) { Drawing = { IsRenderingEnabled = false } };
        game.Scenes.Sources.Add(MissionScene.Find);
        if (!MissionStart.Play(mission))
            throw new FormatException($"There is no mission '{mission}'.");

        PreparedFlight.PreparePlayer(mission);
        var player = AutoPlayer.AddToGame(isIdle: isIdle, skill: skill);
        game.RunUntil(() => player.Report != null, MaxSeconds);
        return player.Report;
    }

    /// <summary>
    /// Whether the mission is in a town, whether it is won by holding out until the time is over, whether it can be lost, and whether it allows only so many shots.
    /// </summary>
    static (bool IsTown, bool IsWonByTime, bool CanBeLost, bool CountsShots) ReadMissionTraits(string mission)
    {
        using var game = new Game();
        var plan = MissionPlan.Parse(Resources.Text(MissionScene.Folder + mission)!);
        return (plan.Place.Split('_')[0] is "Sadir" or "Karvel", plan.Win.Exists(rule => rule.When == WinCondition.TimeExpired),
            plan.Lose.Count > 0, plan.Lose.Exists(rule => rule.When == LossCondition.WeaponFired));
    }
}
