namespace Kestrova.Tests;

public class PathDriverTests
{
    static SceneObject Node(Vector3 position, SceneObject? next = null, PathScript? path = null, float right = 0)
    {
        var node = new SceneObject("Node") { Tag = "PathNode", Position = position };
        node.Add<PathNodeScript>(n =>
        {
            n.m_NextPathNode = next;
            n.m_ParentPath = path;
            n.m_RightPathOffset = right;
        });
        return node;
    }

    static SceneObject Car(Action<SceneObject> driver, float height)
    {
        var car = new SceneObject("Car") { Tag = "Vehicle", Position = new(0, height, -35) };
        car.Add<BoxCollider>(box => box.Size = new(2, 1, 4));
        car.Add<Body>(body => body.Mass = 1000);
        driver(car);
        car.Add<AIPathFollowScript>();
        car.Add<AITankPhysicsMoveScript>();
        return car;
    }

    public static TheoryData<Action<SceneObject>, float> Drivers => new()
    {
        { car => car.Add<SimpleTransformScript>(), 0.5f },   // slides without physics
        { AddHoverDrive, 2 },
        { AddWheels, 1.1f },
    };

    static void AddHoverDrive(SceneObject car)
    {
        car.Get<Body>()!.UsesGravity = false;
        car.Add<SimplePhysicsScript>(d =>
        {
            d.m_Acceleration = 2;
            d.m_AngularAccel = 1;
        });
    }

    static void AddWheels(SceneObject car)
    {
        SceneObject[] wheels = [.. new (float X, float Z)[] { (1, 1.5f), (-1, 1.5f), (1, -1.5f), (-1, -1.5f) }.Select(offset =>
            car.Child("Wheel", new(offset.X, -0.5f, offset.Z), wheel => wheel.Add<Wheel>()))];
        car.Add<TankPhysicsScript>(d => d.m_WheelColliderRefList = [.. wheels]);
    }

    [Theory, MemberData(nameof(Drivers))]
    public void Cars_drive_along_their_path_and_stop_at_its_end(Action<SceneObject> driver, float height)
    {
        using var skirmish = FlatLand.NewSkirmish();
        Node(new(0, 0, -34), Node(new(0, 0, 0), Node(new(0, 0, 25))));
        var car = Car(driver, height);
        Assert.True(skirmish.Game.RunUntil(() => car.Position.Z > 15, 20));
        skirmish.Game.Run(12);
        Assert.InRange(car.Position.Z, 15, 45);
        Assert.Equal(0, car.Position.X, 3f);
    }

    [Fact]
    public void A_driver_that_moves_like_a_person_reaches_its_full_speed()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var walker = new SceneObject("Walker");
        walker.Add<CharacterMover>();
        walker.Add<TankCharacterControllerScript>();
        skirmish.Game.Run(0.5f);
        walker.Send("OnSetGas", 1f);
        skirmish.Game.Run(4);
        Assert.Equal(4 * 7.5f, walker.Position.Z, 0.5f);
    }

    [Fact]
    public void A_car_that_is_given_its_next_point_sets_out()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var first = Node(new(0, 0, -20), Node(new(0, 0, 25)));
        var car = Car(o => o.Add<SimpleTransformScript>(), 0.5f);
        var follower = car.Get<AIPathFollowScript>()!;
        follower.forceFollowAssignedPath = true;
        follower.m_PrevPathNode = null;
        follower.m_NextPathNode = first;
        follower.OnInitForPathing();
        Assert.True(skirmish.Game.RunUntil(() => car.Position.Z > 15, 20));
    }

    [Fact]
    public void Units_spread_over_a_path_from_side_to_side()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var path = new SceneObject("Path").Add<PathScript>(p =>
            { p.m_OffsetType = EPathOffsetType.NormalizedControlledSpread; p.spreadInitialNormalizedValue = 0.9f; });
        skirmish.Game.Step();
        var placesAcross = Enumerable.Range(0, 3).Select(_ => MathF.Round(path.GetNewOffsetNormal(), 3));
        Assert.Equal([0.9f, 0.7f, 0.5f], placesAcross);
    }

    [Theory, InlineData(0, 60), InlineData(35, 35)]
    public void Aircraft_climb_by_themselves_or_to_where_they_are_told(float targetHeight, float height)
    {
        using var skirmish = FlatLand.NewSkirmish(height: 10);
        var unit = new SceneObject("Heli") { Position = new(0, 10, 0) };
        var vehicle = unit.Child("Vehicle", new(0, 20, 0));
        var hull = unit.Add<BoxCollider>();
        var flight = unit.Add<FlightSimulation>(f => f.vehicle = vehicle);
        flight.enableTargetHeight(targetHeight > 0, targetHeight, 0);
        var highest = 0f;
        skirmish.Game.Run(40, () => highest = MathF.Max(highest, vehicle.LocalPosition.Y));
        Assert.Equal(height, highest, 1f);
        Assert.Equal(vehicle.LocalPosition.Y - flight.colliderOffset, hull.Centre.Y, 0.01f);
    }

    [Fact]
    public void An_aircraft_keeps_its_nose_ahead_through_pauses_and_turns()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var unit = new SceneObject("Heli");
        var vehicle = unit.Child("Vehicle", new(0, 45, 0));
        unit.Add<FlightSimulation>(f => f.vehicle = vehicle);
        Time.Scale = 0;
        skirmish.Game.Run(1);
        Time.Scale = 1;
        skirmish.Game.Run(120, () =>
        {
            Assert.InRange(Turn.AngleBetween(vehicle.Forward, unit.Forward), 0, 25);
            unit.Rotation = Turn.Yaw(MathF.Sin(Time.Now / 3) * 90);
        });
    }
}
