/*
 * Times the navigation code in two kinds of game: one in which paths and points are looked up and
 * a box moves, and two in which 150 agents walk. Each method is a lazy iterator that creates its
 * game first, since towns, objects and agents go into the current game, and disposes of it at the
 * end. The costs of whole frames are differences: a baseline of plain steps is measured first and
 * then taken off.
 */
using System.Diagnostics;

namespace Kestrova.Benchmarks.Engine;

/// <summary>The cost of mapping a town, and of finding and walking paths in it.</summary>
static class NavigationBench
{
    const int AgentCount = 150;

    /// <summary>
    /// Concat enumerates the crowds only when the paths are finished, so the games never overlap.
    /// </summary>
    public static IEnumerable<Measure> Run() => MeasurePaths().Concat(MeasureCrowds());

    static IEnumerable<Measure> MeasurePaths()
    {
        using var game = new Game();
        var town = CreateTown();
        // Relies on the constructor of Town, which creates the object with the ground collider
        // before the houses and the bridge.
        var ground = game.Roots[0].Get<GroundCollider>()!;
        yield return new("navigation mesh of 300 x 300 m", Timing.MeasureMedian(10, () =>
        {
            ground.Refresh();
            Navigation.TryFindNearest(default, 10, out _);   // builds the mesh
        }), "ms", 100);

        var path = new NavPath();
        var ends = Enumerable.Range(0, 1000).Select(_ => (From: GetRandomWalkablePoint(town), To: GetRandomWalkablePoint(town))).ToArray();
        // The times are in microseconds, and all searches share one path object.
        var times = MeasureTimes(ends.Length, i => Navigation.FindPath(ends[i].From, ends[i].To, path));
        yield return new("1,000 random paths, median", Timing.Percentile(times, 0.5), "µs", 50);
        yield return new("1,000 random paths, 99 of 100", Timing.Percentile(times, 0.99), "µs", 350);

        // These points are left as drawn, so some may lie inside houses, unlike the ends of the
        // paths.
        var points = Enumerable.Range(0, 1000).Select(_ => town.GetRandomPoint()).ToArray();
        times = MeasureTimes(points.Length, i => Navigation.TryFindNearest(points[i], 10, out _));
        yield return new("nearest walkable point, median", Timing.Percentile(times, 0.5), "µs", 1.2);

        // The centre is 1 m above the ground and the box 4 m high, so it reaches from 1 m below to
        // 3 m above.
        var gate = Town.Add("gate", town.GetRandomPoint(1), new(4, 4, 6), Quaternion.Identity, Town.WallLayer);
        var before = Timing.MeasureMedian(300, game.Step);
        // Each run takes three steps, so three times the cost of a plain step is taken off. The
        // box already exists in the baseline, which leaves the cost of its move.
        yield return new("taking a moved 4 x 6 m box into the mesh", Timing.MeasureMedian(300, () =>
        {
            gate.Position = town.GetRandomPoint(1);
            game.Step();   // notices that the box has moved
            game.Step();   // notices that the box is at rest
            game.Step();   // maps the tiles that the last frame has left
        }) - 3 * before, "ms", 0.64);
    }

    static IEnumerable<Measure> MeasureCrowds()
    {
        using (var game = new Game())
        {
            var town = CreateTown();
            // Measured before the agents exist, so that the difference is their whole cost,
            // including the choice of new destinations.
            var before = Timing.MeasureMedian(300, game.Step);
            var agents = CreateAgents(_ => GetRandomWalkablePoint(town));
            yield return new($"{AgentCount} agents wandering, a frame", Timing.MeasureMedian(300, Wander) - before, "ms", 0.2);
            yield return new("allocated in a frame of that", Timing.MeasureAllocatedBytes(600, Wander), "bytes", 0);

            void Wander()
            {
                foreach (var agent in agents)
                    if (agent.RemainingDistance < 1)
                        agent.Destination = GetRandomWalkablePoint(town);

                game.Step();
            }
        }

        using (var game = new Game())
        {
            _ = new Town(houses: 0, walls: 0, Town.Size);
            var before = Timing.MeasureMedian(300, game.Step);
            var agents = CreateAgents(GetRingPoint);
            // 7,200 steps hold twelve rounds of 600 frames. At the start of each, all agents
            // return to their places in the ring and set off for the opposite one: agent 0 goes to
            // place 75, half a turn away.
            yield return new($"{AgentCount} agents crossing one place, a frame", Timing.MeasureMedian(7200, () =>
            {
                if (game.FrameCount % 600 == 0)
                    for (var i = 0; i < agents.Length; i++)
                    {
                        agents[i].WarpTo(GetRingPoint(i));
                        agents[i].Destination = GetRingPoint(i + agents.Length / 2);
                    }

                game.Step();
            }) - before, "ms", 0.2);
        }
    }

    static NavAgent[] CreateAgents(Func<int, Vector3> getPosition) => [.. Enumerable.Range(0, AgentCount)
        .Select(i => new SceneObject("soldier") { Position = getPosition(i) }.Add<NavAgent>())];

    /// <summary>One of <see cref="AgentCount"/> places in a ring, 26 m from the middle of a free area.</summary>
    static Vector3 GetRingPoint(int index) => new Vector3(0, 0, 60) + Vector3.Transform(new(0, 0, 26), Turn.Yaw(index * (360f / AgentCount)));

    static Town CreateTown()
    {
        // Only boxes on this layer become walls. The deck and the ramps of the bridge are on layer
        // 0.
        Layers.SetNavigationRole(NavigationRole.Wall, Layers.Mask(Town.WallLayer));
        return new(houses: 110, walls: 60, groundSize: Town.Size);
    }

    /// <summary>
    /// Draws points until one has walkable ground within 2 m, so it wouldn't return in a town
    /// without any.
    /// </summary>
    static Vector3 GetRandomWalkablePoint(Town town)
    {
        while (true)
            if (Navigation.TryFindNearest(town.GetRandomPoint(), 2, out var found))
                return found;
    }

    /// <summary>Microseconds of each call, once everything is compiled. Of several rounds, the fastest counts.</summary>
    static double[] MeasureTimes(int count, Action<int> call) => Enumerable.Range(0, 10).Select(_ =>
    {
        var times = new double[count];
        for (var i = 0; i < count; i++)
        {
            var start = Stopwatch.GetTimestamp();
            call(i);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMicroseconds;
        }

        // The round with the smallest sum is returned whole, so percentiles describe calls of one
        // round, not the best time of each call.
        return times;
    }).MinBy(times => times.Sum())!;
}
