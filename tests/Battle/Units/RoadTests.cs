namespace Kestrova.Tests;

public class RoadTests
{
    static SceneObject Vehicle(float x, LayerType side, params SceneObject[] waypoints) => FlatLand.Walker.New(new(x, 0, 0), configure: o =>
    {
        o.Tag = "Vehicle";
        o.Layer = (int)side;
        o.Add<BoxCollider>(box => { box.Size = new(2, 2, 6); box.Centre = new(0, 1, 0); });
        var follow = o.Get<AgentPathFollowScript>()!;
        follow.traversalMode = TraverseMode.PATH;
        follow.PotentialDestinations = waypoints is [] ? [FlatLand.Point(60, 0)] : [.. waypoints];
    });

    static SceneObject Wreck(float x)
    {
        var wreck = new SceneObject("Wreck") { Position = new(x, 0, 0), Layer = Layers.IndexOf("TeamBarricade") };
        wreck.Add<BoxCollider>(box => { box.Size = new(6, 2, 3); box.Centre = new(0, 1, 0); });
        wreck.Add<WreckObstacle>();
        return wreck;
    }

    static SceneObject Heap(float x, float width, float depth)
    {
        var heap = new SceneObject("Heap") { Position = new(x, 0, 0), Layer = Layers.IndexOf("TeamBarricade") };
        heap.Add<BoxCollider>(box => { box.Size = new(width, 4, depth); box.Centre = new(0, 2, 0); });
        return heap;
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_vehicle_that_finds_its_destination_buried_or_a_shorter_way_open_goes_on_from_there(bool isBuried)
    {
        using var skirmish = FlatLand.NewSkirmish();
        var wall = isBuried ? null : Heap(-30, 3, 80);
        var truck = Vehicle(-40, LayerType.Enemy, FlatLand.Point(0, 0), FlatLand.Point(40, 0));
        skirmish.Game.Run(1);
        if (isBuried)
            Heap(0, 14, 14);

        wall?.Destroy();
        Assert.True(skirmish.Game.RunUntil(() => truck.Position.X > 30, 40), $"It stands at {truck.Position}.");
    }

    [Fact]
    public void A_squad_that_crowds_around_its_halt_goes_on_to_the_last_man()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var halt = FlatLand.Point(0, 0);
        halt.Add<AgentPathNode>(node => node.m_waitTime = 10);
        List<SceneObject> squad = [.. Enumerable.Range(0, 16).Select(i => FlatLand.Walker.New(new(-20 - i / 4, 0, i % 4), configure: o =>
        {
            var follow = o.Get<AgentPathFollowScript>()!;
            follow.traversalMode = TraverseMode.PATH;
            follow.PotentialDestinations = [halt, FlatLand.Point(0, 40)];
        }))];
        skirmish.Game.Run(40);
        Assert.All(squad, man => Assert.InRange(man.Position.Z, 30, 50));
    }

    [Theory, InlineData(25, true), InlineData(-12, false)]
    public void A_ram_crashes_into_vehicles_ahead_and_ignores_those_behind(float x, bool meets)
    {
        using var skirmish = FlatLand.NewSkirmish();
        var prey = Skirmish.Ally(UnitType.Camper, new(x, 0, 0));
        var health = prey.Get<HealthScript>()!;
        health.SetHealthMax(2000);
        var truck = Vehicle(0, LayerType.Enemy);
        truck.Add<Ram>().Charge();
        skirmish.Game.Run(14);
        Assert.Equal(meets, truck.Get<HealthScript>()!.m_Dead);
        Assert.Equal(meets, health.m_Health < 2000);
        Assert.True(meets || truck.Position.X > 40);
    }

    [Theory, InlineData(false, 50, false), InlineData(true, 50, true), InlineData(false, -50, true)]
    public void Shots_stop_a_driver_with_nowhere_to_flee_unless_it_is_out_to_ram_or_out_of_reach(bool rams, float anchorX, bool goesOn)
    {
        using var skirmish = FlatLand.NewSkirmish();
        new SceneObject("Anchor") { Tag = "RudidAnchor", Position = new(anchorX, 0, 0) };
        skirmish.Drone.Add<PlayerRudidControllerScript>(drone =>
        {
            drone.On = false;
            drone.m_CameraConstraintRadius = 49;
        });
        skirmish.Drone.Active = true;
        var truck = Vehicle(0, LayerType.Enemy);
        truck.Child("Driver", build: driver => driver.Add<UnitPanicScript>());
        new ArrivalBehaviour { Plan = new() { Rams = rams } }.Instruct(truck);
        skirmish.Game.Run(1);
        truck.GetBelow<UnitPanicScript>()?.ActivatePanic();
        skirmish.Game.Run(5);
        Assert.Equal(goesOn, truck.Position.X > 15);
    }

    [Fact]
    public void A_wreck_on_a_narrow_road_holds_up_a_convoy_in_its_order_until_it_is_shoved_aside()
    {
        using var skirmish = FlatLand.NewSkirmish();
        new SceneObject("Road").Add<Narrows>(road =>
        {
            road.Way = [FlatLand.Point(-40, 0), FlatLand.Point(70, 0)];
            road.Shoves = 8;   // seconds that vehicles wait before they shove
        });
        var wreck = Wreck(25);
        var first = Vehicle(0, LayerType.Ally);
        var second = Vehicle(-10, LayerType.Ally);
        skirmish.Game.Run(8);
        Assert.InRange(first.Position.X, 10, 20);
        Assert.InRange(first.Position.X - second.Position.X, 6, 12);
        Assert.True(skirmish.Game.RunUntil(() => second.Position.X > 40, 20));
        Assert.InRange(MathF.Abs(wreck.Position.Z), 7, 9);
    }

    [Fact]
    public void A_new_wreck_holds_up_vehicles_for_its_own_time_even_if_it_was_another_wreck_before()
    {
        using var skirmish = FlatLand.NewSkirmish();
        new SceneObject("Road").Add<Narrows>(road =>
        {
            road.Way = [FlatLand.Point(-40, 0), FlatLand.Point(70, 0)];
            road.Shoves = 8;   // seconds that vehicles wait before they shove
        });
        var wreck = Wreck(15);
        Vehicle(0, LayerType.Ally);
        skirmish.Game.Run(5);
        wreck.Active = false;
        skirmish.Game.Run(12);
        wreck.Active = true;
        Vehicle(0, LayerType.Ally);
        skirmish.Game.Run(7);
        Assert.Equal(0, wreck.Position.Z, 0.1f);
    }

    [Fact]
    public void Vehicles_that_burn_in_one_place_leave_no_heap_and_a_vehicle_in_a_wreck_shoves_it_aside()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var house = new SceneObject("House") { Position = new(0, 0, 5), Layer = (int)LayerType.Building };
        house.Add<BoxCollider>(box => box.Size = new(12, 8, 6));
        skirmish.Game.Run(0.1f);
        var burnt = Skirmish.Unit(UnitType.Truck, LayerType.Enemy, new(-40, 0, 0));
        List<SceneObject> hulls = [];
        for (var x = 0; x < 6; x++)
        {
            hulls.Add(Wreck(x));
            hulls[^1].Send("OnSpawnedBy", burnt);
        }

        AssertApart();
        Vehicle(hulls[0].Position.X, LayerType.Enemy);
        skirmish.Game.Run(12);
        AssertApart();

        void AssertApart()
        {
            foreach (var hull in hulls)
                foreach (var hit in Physics.Overlap(hull.Position + new Vector3(0, 1, 0), new(5.6f, 1, 2.6f), hull.Rotation))
                    Assert.True(hull == hit.Object, $"{hull.Position} reaches into {hit.Object} at {hit.Object.Position}.");
        }
    }
}
