/*
 * Checks how units walk: the order of their destinations, patrols, waiting, detours, and what a
 * target or a new life does to their way. Walker builds a unit from the FlatLand template with a
 * traversal mode and waypoints, usually those of CreateWaypoints. The tests then run the game
 * until the unit is near a point or a time limit passes. The limits rest on a walking speed of 5
 * metres per second, so a leg of 20 metres takes about 4 seconds.
 */
namespace Kestrova.Tests;

public class WalkTests
{
    /// <summary>Metres from the middle of a patrol that its unit never exceeds.</summary>
    const float PatrolRadius = 16;

    /// <summary>
    /// The unit is set up while it is being created, so it has its mode and waypoints from the
    /// start. The extra setup runs last and can override them, even the position.
    /// </summary>
    static SceneObject Walker(TraverseMode mode, List<SceneObject> waypoints, Action<SceneObject>? set = null) => FlatLand.Walker.New(configure: o =>
    {
        // Starts at the height of the first waypoint, so that it stands on raised ground and not
        // below it.
        o.Position = new(0, waypoints.Count > 0 ? waypoints[0].Position.Y : 0, 0);
        var follow = o.Get<AgentPathFollowScript>()!;
        follow.traversalMode = mode;
        follow.PotentialDestinations = waypoints;
        set?.Invoke(o);
    });

    /// <summary>
    /// Three corners of a square with sides of 20 metres. The fourth is the origin, where walkers
    /// start by default.
    /// </summary>
    static List<SceneObject> CreateWaypoints(float height = 0) =>
        [FlatLand.Point(20, 0, height), FlatLand.Point(20, 20, height), FlatLand.Point(0, 20, height)];

    static bool IsNear(SceneObject one, SceneObject other, float distance = 2) => Vector3.Distance(one.Position, other.Position) < distance;

    /// <summary>
    /// A digit is the number of a waypoint, counted from 1, and a dash means no destination. PATH
    /// goes 1, 2, 3 and then has none, while REVERSE names the waypoint at either end twice as it
    /// turns round.
    /// </summary>
    [Theory]
    [InlineData(TraverseMode.PATH, "123-")]
    [InlineData(TraverseMode.LOOP, "1231231")]
    [InlineData(TraverseMode.REVERSE, "123321123")]   // there and back, again and again
    [InlineData(TraverseMode.PATH_ONCE, "12321-")]   // there and back once
    [InlineData(TraverseMode.ERATIC, "123-")]
    [InlineData(TraverseMode.FOLLOW, "111")]
    [InlineData(TraverseMode.NONE, "--")]
    public void Destinations_come_in_their_order(TraverseMode mode, string order)
    {
        using var skirmish = FlatLand.NewSkirmish();
        var waypoints = CreateWaypoints();
        var walker = Walker(mode, waypoints).Get<AgentPathFollowScript>()!;
        // The first destination is already chosen when the unit is created, so only the later ones
        // are asked for.
        var destinations = new List<SceneObject?> { walker.destination };
        // The length of the expected order ends the loop, since some modes never run out of
        // destinations.
        while (destinations.Count < order.Length)
            destinations.Add(walker.GetNextDestination(force: false));

        Assert.Equal(order, string.Concat(destinations.Select(point => point is null ? "-" : $"{waypoints.IndexOf(point) + 1}")));
    }

    [Theory, InlineData(0), InlineData(20)]
    public void A_unit_walks_all_its_way_and_then_stands(float height)
    {
        using var skirmish = FlatLand.NewSkirmish(height);
        var waypoints = CreateWaypoints(height);
        var walker = Walker(TraverseMode.PATH, waypoints);
        // The points are awaited in their order, so passing them in another order fails. Eight
        // seconds are about twice what a leg needs.
        Assert.All(waypoints, point => Assert.True(skirmish.Game.RunUntil(() => IsNear(walker, point), 8)));
        skirmish.Game.Run(1);
        Assert.Equal(0, walker.Get<MockRigidBodyScript>()!.m_VelocityMag);
    }

    [Fact]
    public void A_strolling_unit_stays_around_and_a_waypoint_moves_its_patrol()
    {
        using var skirmish = FlatLand.NewSkirmish();
        // A short pause between strolls gives the unit many chances to stray too far in 30
        // seconds.
        var walker = Walker(TraverseMode.PATROL, [], o => o.Get<AgentPathFollowScript>()!.m_WanderDelay = 0.1f);
        var farthest = 0f;
        skirmish.Game.Run(30, () => farthest = MathF.Max(farthest, walker.Position.Length()));
        // The lower limit shows that the unit walks at all: one that stood still would never leave
        // the radius either.
        Assert.InRange(farthest, 5, PatrolRadius);
        walker.Get<AgentPathFollowScript>()!.SetAgentWaypoint(new(40, 0, 0), 5);
        Assert.True(skirmish.Game.RunUntil(() => walker.Position.X > 35, 8));
        // The patrol now centres on 40, so the unit must not fall below 40 - 16 = 24. One still
        // bound to the origin would.
        Assert.False(skirmish.Game.RunUntil(() => walker.Position.X < 40 - PatrolRadius, 20));
    }

    /// <summary>
    /// ForceStop stays at 0 and ForceMove goes on to its destination at 20. Follow approaches the
    /// target at -20 up to the follow distance of 8, which is -12.
    /// </summary>
    [Theory]
    [InlineData(AIMovementOnTargetAcquired.ForceStop, 0)]
    [InlineData(AIMovementOnTargetAcquired.ForceMove, 20)]
    [InlineData(AIMovementOnTargetAcquired.Follow, -12)]
    public void A_target_stops_some_and_draws_others_but_all_go_on_afterwards(AIMovementOnTargetAcquired movement, float x)
    {
        using var skirmish = FlatLand.NewSkirmish();
        var walker = Walker(TraverseMode.PATH, [FlatLand.Point(20, 0)], o =>
        {
            var move = o.Get<AgentTankPhysicsMoveScript>()!;
            move.m_MovementOnTargetAcquired = movement;
            move.m_TargetFollowDistance = 8;
        });
        skirmish.Game.Step();
        walker.Send("OnTargetAcquired", Skirmish.Ally(position: new(-20, 0, 0)));
        walker.Send("OnTargetLOS", true);
        skirmish.Game.Run(6);
        Assert.Equal(x, walker.Position.X, 2f);
        walker.Send("OnTargetLost");
        // The follower has the longest way back, 32 metres or about 6.4 seconds, so 8 are enough.
        skirmish.Game.Run(8);
        Assert.Equal(20, walker.Position.X, 2f);
    }

    [Fact]
    public void Units_wait_at_destinations_that_say_so()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var waypoints = CreateWaypoints();
        waypoints[0].Add<AgentPathNode>(node => node.m_waitTime = 3);
        var walker = Walker(TraverseMode.PATH, waypoints);
        Assert.True(skirmish.Game.RunUntil(() => IsNear(walker, waypoints[0]), 6));
        skirmish.Game.Run(2.5f);
        // The unit counts as near before it has quite arrived, so the allowance is wider here.
        // After 2.5 of the 3 seconds it must still be there.
        Assert.True(IsNear(walker, waypoints[0], 3));
        Assert.True(skirmish.Game.RunUntil(() => IsNear(walker, waypoints[1]), 6));
    }

    [Fact]
    public void Erratic_walkers_step_aside_in_turn_and_still_arrive()
    {
        using var skirmish = FlatLand.NewSkirmish();
        // The goal lies straight ahead along Z, so a change in X can come only from stepping
        // aside.
        var walker = Walker(TraverseMode.ERATIC, [FlatLand.Point(0, 45)], o =>
        {
            var follow = o.Get<AgentPathFollowScript>()!;
            follow.m_usingDistanceControl = true;   // steps aside by metres
            follow.m_useLeftRightSequence = true;
            follow.m_RightSideDistance = 8;
            follow.m_LeftSideDistance = 2;
            follow.m_TimeIntervelInManeuvers = 1;
        });
        var maxRight = 0f;
        var maxLeft = 0f;
        Assert.True(skirmish.Game.RunUntil(() =>
        {
            // For a walker heading along Z, this test counts negative X as its right.
            maxRight = MathF.Max(maxRight, -walker.Position.X);
            maxLeft = MathF.Max(maxLeft, walker.Position.X);
            return walker.Position.Z > 42;
        }, 30));
        // Steps of 8 metres to the right against 2 to the left must leave a clear difference, and
        // both sides are measured because they take turns.
        Assert.True(maxRight > maxLeft + 2, $"{maxRight} to the right, {maxLeft} to the left");
    }

    [Fact]
    public void Nothing_of_a_unit_s_life_clings_to_the_next_one_from_the_pool()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var first = PoolManagerScript.FindPooledObject(FlatLand.Walker, default, Quaternion.Identity)!;
        var follow = first.Get<AgentPathFollowScript>()!;
        // From here on the first life collects all that could cling: panic, infection, a waypoint
        // and an order to gather.
        follow.panicTraversalMode = TraverseMode.WANDER;
        first.Get<UnitInfectionScript>()!.AddDamage(60);
        follow.ActivatePanic();
        follow.SetAgentWaypoint(new(9, 0, 0), 5);
        follow.SetAgentGathering(gather: true, new(9, 0, 0));
        // Three quarters of the usual 5. This proves that the infection took hold, so the reset
        // below has something to undo.
        Assert.Equal(3.75f, follow.m_SpeedDefault);   // the infected unit is weaker
        // Switching the unit off gives it back to the pool.
        first.Active = false;

        // The same object must come back, or the checks below would prove nothing about the reset.
        Assert.Same(first, PoolManagerScript.FindPooledObject(FlatLand.Walker, default, Quaternion.Identity));
        Assert.Equal(5, follow.m_SpeedDefault);
        Assert.Equal(TraverseMode.NONE, follow.traversalMode);
        Assert.False(follow.IsOrderedToStay);
        Assert.False(follow.HasDestination);
        Assert.False(first.Get<UnitInfectionScript>()!.Infected);
        follow.ModifyDestination(new DestinationModifier { traversalMode = TraverseMode.PATH, potentialDestinations = CreateWaypoints() });
        skirmish.Game.Run(3);
        // Three seconds at 5 metres per second: the unit takes new orders and walks at full speed
        // again.
        Assert.Equal(15, first.Position.X, 2f);
    }

    [Fact]
    public void A_patrol_that_fought_before_its_first_step_goes_back_to_its_own_place()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var guard = Walker(TraverseMode.PATROL, [], o =>
        {
            o.Position = new(40, 0, 0);
            o.Get<AgentTankPhysicsMoveScript>()!.m_MovementOnTargetAcquired = AIMovementOnTargetAcquired.Follow;
        });
        // Sent before any frame has run, so the patrol has not yet had a step in which to note its
        // place.
        guard.Send("OnTargetAcquired", Skirmish.Ally(position: new(45, 0, 0)));
        skirmish.Game.Run(1);
        guard.Send("OnTargetLost");
        // Bound to the origin instead of 40, the guard would walk below 24 within these 10
        // seconds.
        Assert.False(skirmish.Game.RunUntil(() => guard.Position.X < 40 - PatrolRadius, 10));
    }

    [Fact]
    public void A_destination_on_which_something_lies_is_passed_beside_it()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var waypoints = CreateWaypoints();
        // The wreck reaches 4.5 metres from the waypoint to either side, so the unit cannot come
        // within the 2 metres that count as near.
        new SceneObject("Wreck") { Layer = (int)LayerType.Building, Position = waypoints[0].Position }.Add<BoxCollider>(box => box.Size = new(9, 6, 9));
        var walker = Walker(TraverseMode.PATH, waypoints);
        // Only the last waypoint is awaited, as the first cannot be reached. The whole way is
        // about 60 metres, or 12 seconds.
        Assert.True(skirmish.Game.RunUntil(() => IsNear(walker, waypoints[^1]), 20));
    }

    [Fact]
    public void A_unit_that_is_put_into_a_house_steps_out_and_walks()
    {
        using var skirmish = FlatLand.NewSkirmish();
        // The house covers x from -4 to 6 and the unit starts at 0, so it is inside from the
        // beginning.
        new SceneObject("House") { Layer = (int)LayerType.Building, Position = new(1, 2, 0) }.Add<BoxCollider>(box => box.Size = new(10, 4, 10));
        var goal = FlatLand.Point(20, 0);
        var walker = Walker(TraverseMode.PATH, [goal]);
        Assert.True(skirmish.Game.RunUntil(() => IsNear(walker, goal), 12));
    }
}
