/*
 * Checks path finding and the walking of agents on flat ground with blocks as obstacles. OnPlain
 * makes the game, CreateBlock and CreateWalker fill it, and a test then runs it for a time and
 * looks at positions and path status. Obstacles are often added or moved while walkers are under
 * way, and the tests give no new destination, so agents have to renew their paths themselves.
 * Bounds on positions follow from the edges of the blocks.
 */
namespace Engine.Tests;

public class NavigationTests
{
    /// <summary>
    /// The caller owns the game and has to dispose it.
    /// </summary>
    static Game OnPlain()
    {
        var game = new Game();
        game.Drawing.Ground = new(100);
        new SceneObject("ground").Add<GroundCollider>();
        return game;
    }

    /// <summary>
    /// The position is the middle of the block, so one that is 4 high stands on the ground at a
    /// height of 2. Roll is in degrees.
    /// </summary>
    static SceneObject CreateBlock(Vector3 position, Vector3 size, float roll = 0, bool asMesh = false)
    {
        var block = new SceneObject("block") { Position = position, Rotation = Turn.Euler(0, 0, roll), LocalScale = size };
        if (asMesh)
            block.Add<MeshCollider>(c => c.Mesh = BoxMesh.Unit);
        else
            block.Add<BoxCollider>();

        return block;
    }

    /// <summary>
    /// Add takes its component type from the type of set, so it makes a NavAgent even when set is
    /// null.
    /// </summary>
    static NavAgent CreateWalker(Vector3 position, Action<NavAgent>? set = null) =>
        new SceneObject("walker") { Position = position }.Add(set);

    [Theory, InlineData(0.5f, 1.5f), InlineData(2, 12)]
    public void A_walker_takes_the_gap_that_it_fits_through(float radius, float gapAt)
    {
        using var game = OnPlain();
        // The walls span x from -49 to 1, 4 to 10 and 17 to 55, which leaves gaps 3 and 7 wide. A
        // radius of 2 needs 4, so only the second gap will do. The expected places are the nearest
        // that fit: 1 + 0.5 = 1.5 and 10 + 2 = 12.
        CreateBlock(new(-24, 2, 0), new(50, 4, 1));
        CreateBlock(new(7, 2, 0), new(6, 4, 1));
        CreateBlock(new(36, 2, 0), new(38, 4, 1));
        var walker = CreateWalker(new(0, 0, -10), a => a.Radius = radius);
        walker.Destination = new(0, 0, 10);
        Assert.Equal(PathStatus.Complete, walker.Path.Status);
        Assert.True(game.RunUntil(() => walker.Position.Z > 0, 30));
        Assert.Equal(gapAt, walker.Position.X, 1.5f);
        Assert.True(game.RunUntil(() => Vector3.Distance(walker.Position, new(0, 0, 10)) < 0.3f, 30));
    }

    [Fact]
    public void A_walker_beside_something_new_makes_room_wherever_it_is()
    {
        using var game = OnPlain();
        var walkers = Enumerable.Range(-20, 40).Select(i => CreateWalker(new(i * 2, 0, i * 0.5f + 0.01f))).ToList();
        game.Run(1);
        // Each block reaches from 1.3 to 0.3 before its walker's middle, so it comes up right
        // against it. Blocks are 1 wide and walkers 2 apart in x, which leaves room between them.
        walkers.ForEach(walker => CreateBlock(walker.Position + new Vector3(0, 1, -0.8f), new(1, 2, 1)));
        game.Run(2);
        Assert.All(walkers, walker => Assert.True(Navigation.TryFindNearest(walker.Position, 0.4f, out _), $"{walker.Position}"));
    }

    [Fact]
    public void A_gate_that_shuts_holds_a_walker_until_it_opens()
    {
        using var game = OnPlain();
        CreateBlock(new(-27, 2, 0), new(50, 4, 1));
        CreateBlock(new(27, 2, 0), new(50, 4, 1));
        var walker = CreateWalker(new(0, 0, -10));
        walker.Destination = new(0, 0, 10);
        game.Run(1);
        // Fills the opening from x = -2 to 2 exactly. Its near side is at z = -0.5, so the walker
        // has to wait a little before that.
        var gate = CreateBlock(new(0, 2, 0), new(4, 4, 1));
        game.Run(10);
        Assert.InRange(walker.Position.Z, -3, -0.9f);
        Assert.Equal(PathStatus.Partial, walker.Path.Status);
        gate.Position = new(0, 2, 30);
        game.Run(5);
        Assert.Equal(PathStatus.Complete, walker.Path.Status);
        Assert.InRange(walker.Position.Z, 5, 10.1f);
    }

    [Fact]
    public void A_walker_where_something_comes_down_steps_out()
    {
        using var game = OnPlain();
        var walker = CreateWalker(default);
        game.Run(1);
        // Covers x from -1 to 2 and z from -1.5 to 1.5. The walker at 0 is nearest to the side at
        // -1, so it should leave there.
        CreateBlock(new(0.5f, 3, 0), new(3, 6, 3));
        game.Run(1);
        Assert.InRange(walker.Position.X, -3, -1);
    }

    [Theory, InlineData(true, false), InlineData(false, false), InlineData(true, true), InlineData(false, true)]
    public void Ways_lead_over_a_bridge_and_under_it(bool over, bool asMesh)
    {
        using var game = OnPlain();
        CreateBlock(new(0, 2.9f, 0), new(12, 0.2f, 4), asMesh: asMesh);
        // Rolled by 17 degrees, the ramp rises about 3 over its length and meets the deck near x =
        // -6. The top of the deck is at 2.9 + 0.1 = 3, the height expected for the way over.
        CreateBlock(new(-10.9f, 1.4f, 0), new(10.5f, 0.2f, 4), roll: 17, asMesh);
        var path = new NavPath();
        var (from, to) = over ? (new Vector3(-20, 0, 0), new Vector3(0, 3, 0)) : (new(0, 0, -9), new(0, 0, 9));
        Assert.Equal(PathStatus.Complete, Navigation.FindPath(from, to, path));
        Assert.Equal(over ? 3 : 0, path.Corners.Max(c => c.Y), 0.1f);
    }

    [Fact]
    public void A_crowd_that_crosses_one_place_gets_through_and_ends_the_same_every_time()
    {
        // Two runs from the same start must give the same hash, so anything random or dependent on
        // real time in the simulation would fail here.
        Assert.Equal(Cross(), Cross());

        static ulong Cross()
        {
            using var game = OnPlain();
            var places = Enumerable.Range(0, 60).Select(i => Turn.Yaw(i * 6))
                .Select(turn => Vector3.Transform(new(0, 0, 20), turn)).ToArray();
            // ToArray matters: the query creates walkers, and without it each later pass over the
            // crowd would create them anew. Every destination lies opposite the start, so all ways
            // cross in the middle.
            var crowd = places.Select(p => CreateWalker(p, a => a.Destination = -p)).ToArray();
            game.Run(6);
            Assert.DoesNotContain(crowd, a => crowd.Any(b => b != a && Vector3.Distance(a.Position, b.Position) < 0.6f));
            game.Run(24);
            Assert.All(crowd.Zip(places), pair => Assert.True(Vector3.Distance(pair.First.Position, -pair.Second) < 0.5f));
            return game.Hash();
        }
    }

    [Fact]
    public void A_walker_makes_way_for_a_more_important_one_and_goes_on_after_a_halt()
    {
        using var game = OnPlain();
        var general = CreateWalker(new(0, 0, -15), a => a.YieldLevel = 5);   // below the soldier's 50, so the soldier makes way
        var soldier = CreateWalker(new(0.1f, 0, 15));
        general.Destination = new(0, 0, 15);
        soldier.Destination = new(0, 0, -15);
        var generalMaxOffset = 0f;
        var soldierMaxOffset = 0f;
        for (var i = 0; i < 180; i++)
        {
            game.Step();
            // Taken after every step, as both are back near their line by the end and the widest
            // point would be missed.
            generalMaxOffset = MathF.Max(generalMaxOffset, MathF.Abs(general.Position.X));
            soldierMaxOffset = MathF.Max(soldierMaxOffset, MathF.Abs(soldier.Position.X));
        }

        Assert.InRange(generalMaxOffset, 0, 0.1f);
        Assert.InRange(soldierMaxOffset, 0.8f, 3);

        soldier.IsStopped = true;
        // Gives the soldier time to come to rest, since the next second is compared exactly.
        game.Run(2);
        var position = soldier.Position;
        game.Run(1);
        Assert.Equal(position, soldier.Position);
        // The destination isn't set again; the halt must not have lost it.
        soldier.IsStopped = false;
        Assert.True(game.RunUntil(() => soldier.Position.Z < -14.8f, 10));
    }

    [Fact]
    public void Vehicles_that_meet_keep_their_hulls_apart_and_all_get_past()
    {
        using var game = OnPlain();
        NavAgent CreateTruck(Vector3 position, float yaw, Action<NavAgent>? set = null) => CreateWalker(position, a =>
        {
            a.Radius = 1.35f;
            a.Length = 7;
            a.Owner.Rotation = Turn.Yaw(yaw);
            set?.Invoke(a);
        });
        var standing = CreateTruck(default, 0);   // stands across the lane of the others
        var driving = new List<NavAgent>();
        // Rows start 13, 22, 31 and 40 from the middle on both sides, all facing inwards on one
        // line. Those further back are faster, so they close up on the ones ahead as well as
        // meeting the others.
        for (var row = 0; row < 4; row++)
            foreach (var side in (int[])[-1, 1])
                driving.Add(CreateTruck(new(side * (13 + row * 9), 0, 0), side * -90, a =>
                {
                    a.Speed = 5 + row;
                    a.Destination = new(side * -42, 0, row * 9 - 13);
                }));

        NavAgent[] vehicles = [standing, .. driving];
        var touching = 0;
        for (var i = 0; i < 900; i++)
        {
            game.Step();
            // Counts steps, not pairs: a step with several contacts adds 1. Up to 10 of the 900
            // steps are allowed.
            touching += vehicles.Any(a => vehicles.Any(b => a != b && AreTouching(a, b))) ? 1 : 0;
        }

        Assert.InRange(touching, 0, 10);
        Assert.All(driving, a => Assert.InRange(Vector3.Distance(a.Position, a.Destination), 0, 4));

        static bool AreTouching(NavAgent a, NavAgent b) => Hull(a).Any(x => Hull(b).Any(y => Vector3.Distance(x, y) < 2));
        // Five points, 1 apart along the vehicle's axis, stand for its hull. Points nearer than 2
        // count as touching, which is less than the 2.7 of two radii, so a slight squeeze passes.
        static IEnumerable<Vector3> Hull(NavAgent a) => Enumerable.Range(-2, 5).Select(i => a.Position + a.Owner.Forward * i);
    }

    [Fact]
    public void A_crowd_sent_to_one_spot_comes_to_rest_around_it()
    {
        using var game = OnPlain();
        var goal = new Vector3(20, 0, 0);
        // Rows of eight, 2 apart: walker 13 starts at x = 5 * 2 - 30 = -20 and z = 1 * 2 = 2.
        var crowd = Enumerable.Range(0, 40)
            .Select(i => CreateWalker(new(i % 8 * 2 - 30, 0, i / 8 * 2), a => a.Destination = goal)).ToArray();
        game.Run(40);
        var places = crowd.Select(a => a.Position).ToArray();
        game.Run(2);
        // Resting, being near the goal and keeping apart are checked together, since a crowd that
        // circles, gives up early or piles up would each pass some of them.
        Assert.All(crowd.Zip(places), pair => Assert.Equal(0, Vector3.Distance(pair.First.Position, pair.Second), 0.05f));
        Assert.All(crowd, a => Assert.InRange(Vector3.Distance(a.Position, goal), 0, 9));
        Assert.DoesNotContain(crowd, a => crowd.Any(b => b != a && Vector3.Distance(a.Position, b.Position) < 0.7f));
    }
}
