namespace Kestrova.Benchmarks.Battle;

/// <summary>
/// Flies missions many times without a window, several at once: with a good automatic player, with one who is half as good, and with one who
/// does nothing. Each mean is followed by the worst value.
/// </summary>
static class FlightsBench
{
    /// <summary>The share of a drone's armour that a battle may cost.</summary>
    const double Bearable = 1 / 3.0;

    const int Flights = 10;
    const int Idle = 5;
    const int LongestSeconds = 900;

    /// <summary>The share of flights that a good player should win, and the share for a player who is half as good.</summary>
    const double MostOfThem = 0.8, MoreThanHalf = 0.6;

    /// <summary>
    /// Limits for places on an event's board, in percent from the top: for a good player, for a good player where all flights are added, and
    /// for the best place of a player who is half as good.
    /// </summary>
    const double AmongTheBest = 15, AmongWhoFlyOften = 25, MiddleOfTheBoard = 30;

    /// <summary><paramref name="missions"/> lists missions, separated by commas; null means all.</summary>
    public static IEnumerable<Measure> Run(string? missions, int seed)
    {
        foreach (var mission in missions?.Split(',') ?? Shipped())
            foreach (var measure in Fly(mission, seed))
                yield return measure with { Name = $"{mission} {measure.Name}" };
    }

    static string[] Shipped()
    {
        using var game = new Game();
        return [.. Enum.GetNames<Mission>().Where(name => MissionScene.Find(name) != null)];
    }

    static IEnumerable<Measure> Fly(string mission, int seed)
    {
        var reports = new MissionReport?[Flights + Flights + Idle];
        Parallel.For(0, reports.Length, i => reports[i] = Fly(mission, seed + i % Flights, isIdle: i >= Flights + Flights,
            skill: i < Flights ? 1 : AutoPlayer.HalfAsGood));
        var flown = reports[..Flights].OfType<MissionReport>().ToArray();
        var weaker = reports[Flights..^Idle].OfType<MissionReport>().ToArray();
        var (isTown, isHeld, canBeLost) = Read(mission);

        var idle = reports[^Idle..].OfType<MissionReport>().ToArray();
        var board = EventBoard.Of(mission);
        yield return new("without an end", reports[..^(isHeld || canBeLost ? 0 : Idle)].Count(report => report is null), "", 0);
        yield return Often($"won, of {Flights} from seed {seed}", flown.Count(HasWon), MostOfThem);
        yield return Often($"won by the half as good, of {Flights}", weaker.Count(HasWon), MoreThanHalf);
        yield return board is null
            ? new($"lost by doing nothing, of {Idle}", idle.Count(report => !HasWon(report)), "", canBeLost ? Idle : 0, AtLeast: true)
            : new("points by doing nothing", idle.Max(report => report.Score), "", 0);
        yield return Most("seconds", report => report.MissionSeconds);
        yield return new("seconds of the half as good", weaker.Average(report => report.MissionSeconds), $"({weaker.Max(report => report.MissionSeconds):0.##})");
        yield return Most("quiet", report => report.Watch.Quiet, isHeld ? 0.15 : 0.1);
        yield return Most("longestQuiet", report => report.Watch.LongestQuiet, 8);
        yield return Least("inSight", report => report.Watch.InSight, OfMission(isTown ? 14 : 10));
        yield return Least("mostInSight", report => report.Watch.MostInSight, OfMission(isTown ? 28 : 20));
        yield return Most("appeared", report => report.Watch.Appeared, 0);
        for (var i = 0; i < 3; i++)
            yield return Least($"enemies in third {i + 1}", report => report.Watch.Thirds[i]);

        yield return Often("the last third holds the most", flown.Count(report => report.Watch.Thirds.Max() == report.Watch.Thirds[2]), MostOfThem);
        yield return Most("share of stormy music", report => report.Watch.Storm, 1 / 3.0);
        yield return Least("of it in the last third", report => report.Watch.LateStorm, OfMission(0.5));
        yield return Most("hurt", report => report.DamageTaken, flown.Average(report => report.Armour) * Bearable);
        yield return Most("lost of the own side", report => report.Lost);
        yield return Points("points, median", flown);
        yield return Points("points of the half as good, median", weaker);
        if (board != null)
        {
            yield return new("place on the board", board.Place([.. flown.Select(report => report.Score)]), "%", board.Adds ? AmongWhoFlyOften : AmongTheBest);
            yield return new("place of the half as good", board.Place([.. weaker.Select(report => report.Score)]), "%", MiddleOfTheBoard, AtLeast: true);
        }

        foreach (var kind in flown.SelectMany(report => report.Kills.Keys).Distinct().Order().ToArray())
            yield return Least($"killed {kind}", report => report.Kills.GetValueOrDefault(kind));

        // A live event is flown for points until its time is over, so a mission's limits don't apply.
        double OfMission(double bar) => board is null ? bar : 0;
        Measure Often(string name, int flights, double share) => board is null
            ? new(name, flights, "", Flights * share, AtLeast: true)
            : new(name, flights, "");
        static Measure Points(string name, MissionReport[] of) =>
            new(name, Timing.Share([.. of.Select(report => (double)report.Score)], 0.5), $"({of.Max(report => report.Score)})");
        Measure Most(string name, Func<MissionReport, double> figure, double bar = double.PositiveInfinity) =>
            new(name, flown.Average(figure), $"({flown.Max(figure):0.##})", bar);
        Measure Least(string name, Func<MissionReport, double> figure, double bar = 0) =>
            new(name, flown.Average(figure), $"({flown.Min(figure):0.##})", bar == 0 ? double.PositiveInfinity : bar, AtLeast: bar > 0);
    }

    static bool HasWon(MissionReport? report) => report?.EndState == nameof(MissionState.Completed);

    /// <summary>Flies the mission once. Null when it doesn't end in time.</summary>
    static MissionReport? Fly(string mission, int seed, bool isIdle, float skill)
    {
        using var game = new Game(seed) { Drawing = { IsSeen = false } };
        game.Scenes.Sources.Add(MissionScene.Find);
        if (!MissionStart.Play(mission))
            throw new FormatException($"There is no mission '{mission}'.");

        EventFlight.Enter(mission);
        var player = AutoPlayer.SitDown(isIdle: isIdle, skill: skill);
        game.RunUntil(() => player.Report != null, LongestSeconds);
        return player.Report;
    }

    /// <summary>Whether the mission is in a town, whether it is won by holding out until the time is over, and whether it can be lost.</summary>
    static (bool IsTown, bool IsHeld, bool CanBeLost) Read(string mission)
    {
        using var game = new Game();
        var plan = MissionPlan.Parse(Resources.Text(MissionScene.Folder + mission)!);
        return (plan.Place.Split('_')[0] is "Sadir" or "Karvel", plan.Win.Exists(rule => rule.When == WinCondition.TimeExpired),
            plan.Lose.Count > 0);
    }
}
