/*
 * Checks what units do on their own: guards ring a car, the young grow, a layout record sets how a
 * unit walks, and simple agents seek a target. Each test builds its own game or FlatLand skirmish.
 * Most run it for some seconds and then read positions, sizes or states, so the expected values
 * hold for just those times and speeds.
 */
using System.Text.Json;

namespace Kestrova.Tests;

public class BehaviourTests
{
    [Fact]
    public void A_guarded_car_drives_on_in_a_ring_that_closes_up_and_gives_up_when_the_last_of_it_burns()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var goal = FlatLand.Point(45, 0);
        // Car and guards are the same walker on a path to the same goal; the component added
        // afterwards sets them apart.
        SceneObject Vehicle(float x, float z) => FlatLand.Walker.New(new(x, 0, z), configure: o =>
        {
            o.Tag = "Vehicle";
            o.Get<AgentPathFollowScript>()!.traversalMode = TraverseMode.PATH;
            o.Get<AgentPathFollowScript>()!.PotentialDestinations = [goal];
        });
        var car = Vehicle(-45, 0);
        car.Add<VIPVehicleScript>();
        List<SceneObject> ring = [Vehicle(-36, 0), Vehicle(-47, 6), Vehicle(-49, 0), Vehicle(-47, -6)];
        foreach (var guard in ring)
            guard.Add<Bodyguard>().StartGuarding();

        skirmish.Game.Run(9);
        // The car has covered 25 to 43 of its 90 units, so the ring is checked while it is still
        // on the way.
        Assert.InRange(car.Position.X, -20, -2);
        AssertIsRing();

        ring[1].Active = false;
        // The guard leaves the list too, because AssertIsRing derives the expected gap from the
        // number of guards in it.
        ring.RemoveAt(1);
        skirmish.Game.Run(6);
        AssertIsRing();

        ring.ForEach(guard => guard.Active = false);
        skirmish.Game.Run(1);
        // A second after the last guard is gone, the car must have stopped but still be alive;
        // four seconds later it is dead in the same place.
        var halt = car.Position;
        Assert.False(car.Get<HealthScript>()!.m_Dead);
        skirmish.Game.Run(4);
        Assert.Equal(halt.X, car.Position.X, 0.5f);
        Assert.True(car is { Active: true } && car.Get<HealthScript>()!.m_Dead);

        void AssertIsRing()
        {
            var offsets = ring.ConvertAll(guard => guard.Position - car.Position);
            Assert.All(offsets, offset => Assert.InRange(offset.Length(), 6, 11));
            float[] angles = [.. offsets.Select(offset => MathF.Atan2(offset.Z, offset.X)).Order()];
            // Neighbours must be a full turn divided by the number of guards apart, and adding Tau
            // before the remainder closes the circle from the last angle to the first. With three
            // guards a gap should be 2.09; had they kept the spacing of four, 1.57 would miss it
            // by 0.52, just over the tolerance.
            for (var i = 0; i < angles.Length; i++)
                Assert.Equal(MathF.Tau / angles.Length, (angles[(i + 1) % angles.Length] - angles[i] + MathF.Tau) % MathF.Tau, 0.5f);
        }
    }

    [Fact]
    public void The_young_grow_up_and_the_next_one_begins_small()
    {
        using var game = new Game();
        var young = new SceneObject("Young").Add<BabyGrower>();
        // The seconds add up from row to row. Growth is even, so halfway through the 30 seconds
        // the size is 0.25 + 0.75 / 2 = 0.625, and it stops at 1.
        foreach (var (seconds, size) in new[] { (0.04f, 0.25f), (15, 0.625f), (15, 1), (5, 1) })
        {
            game.Run(seconds);
            Assert.Equal(size, young.Owner.LocalScale.X, 0.01f);
        }

        young.Reset();
        Assert.Equal(0.25f, young.Owner.LocalScale.X);
    }

    /// <summary>
    /// The empty record keeps what Make has set. A mode is matched without regard to spaces and
    /// case, or by number, and an unknown one becomes NONE. Of 2, -1, 7, "x" and 0, just 2 and 0
    /// are indexes into the three points, which gives "3 1"; an index may also be text, as in the
    /// last row.
    /// </summary>
    [Theory]
    [InlineData("{}", true, TraverseMode.PATROL, "")]
    [InlineData("""{ "E": "1", "M": " loop ", "D": [2, -1, 7, "x", 0] }""", true, TraverseMode.LOOP, "3 1")]
    [InlineData("""{ "E": 0, "M": "Sideways", "D": 3 }""", false, TraverseMode.NONE, "")]
    [InlineData("""{ "E": true, "M": 4, "D": ["1"] }""", false, TraverseMode.RANDOM, "2")]
    public void A_layout_file_says_how_a_unit_walks(string record, bool isOn, TraverseMode mode, string path)
    {
        using var game = new Game();
        List<SceneObject> points = [new("1"), new("2"), new("3")];
        AgentPathFollowScript Make() => new SceneObject("Unit").Add<AgentPathFollowScript>(f => f.traversalMode = TraverseMode.PATROL);
        string Walks(AgentPathFollowScript unit) => string.Join(" ", unit.PotentialDestinations.Select(point => point.Name));

        var unit = Make();
        var again = Make();
        AgentPathFollowData.Load(unit, JsonDocument.Parse(record).RootElement, points);
        Assert.Equal(isOn, unit.On);
        Assert.Equal(mode, unit.traversalMode);
        Assert.Equal(path, Walks(unit));
        // The round trip: `again` still has its first settings, so it can match `unit` only
        // through what Pack wrote.
        var written = AgentPathFollowData.Pack(Make(), unit, [.. points.Select(point => point.Name)]);
        AgentPathFollowData.Load(again, JsonSerializer.SerializeToElement(written), points);
        Assert.Equal(isOn, again.On);
        Assert.Equal(mode, again.traversalMode);
        Assert.Equal(path, Walks(again));
    }

    /// <summary>
    /// At speed 5 the 20 units take about four of the eight seconds, so x is where the agent rests.
    /// AgentMovement halts 1.5 short of the target, and with usePath on and no path given it stays
    /// at the start.
    /// </summary>
    [Theory, InlineData("AgentHandler", 20), InlineData("AgentMovement", 18.5f), InlineData("AgentMovement on a path", 0)]
    public void Simple_agents_go_to_their_target_on_their_own(string component, float x)
    {
        using var skirmish = FlatLand.NewSkirmish();
        var target = FlatLand.Point(20, 0);
        var agent = new SceneObject("Agent");
        agent.Add<NavAgent>(a => { a.Speed = 5; a.Acceleration = 50; });
        if (component == "AgentHandler")
            agent.Add<AgentHandler>(a => a.Target = target);
        else
            agent.Add<AgentMovement>(a => { a.target = target; a.usePath = component == "AgentMovement on a path"; });

        skirmish.Game.Run(8);
        Assert.Equal(x, agent.Position.X, 0.8f);
    }
}
