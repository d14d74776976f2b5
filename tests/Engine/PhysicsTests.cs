/*
 * Checks collision, body, vehicle and character physics by building a small scene, advancing it
 * and comparing where things end up or what they were told. Each test creates its Game before its
 * first SceneObject, and nothing passes one to the other. CreateBox, WithGround and CreateTruck
 * build the scenes, a Feeler records contact messages, and a Driver steers the truck from inside
 * the physics step. Time moves on only through Run or Step, though rays, blasts and character
 * moves act without either.
 */
namespace Engine.Tests;

public class PhysicsTests
{
    /// <summary>
    /// Keeps the messages as text in order of arrival, so a test that compares the whole list also
    /// fails on a repeated or additional contact. Solid contacts read "hit" and "left", those with
    /// a trigger "in" and "out".
    /// </summary>
    sealed class Feeler : Component
    {
        public readonly List<string> Felt = [];

        [Message] void OnCollisionEnter(Contact contact) => Felt.Add("hit " + contact.Other.Name);
        [Message] void OnCollisionExit(Contact contact) => Felt.Add("left " + contact.Other.Name);
        [Message] void OnTriggerEnter(Contact contact) => Felt.Add("in " + contact.Other.Name);
        [Message] void OnTriggerExit(Contact contact) => Felt.Add("out " + contact.Other.Name);
    }

    /// <summary>
    /// The build action runs before the collider is added, so a Body that it adds is already there
    /// when the BoxCollider comes.
    /// </summary>
    static SceneObject CreateBox(string name, Vector3 position, Vector3 size, Action<SceneObject>? build = null)
    {
        var box = new SceneObject(name) { Position = position };
        build?.Invoke(box);
        box.Add<BoxCollider>(c => c.Size = size);
        return box;
    }

    /// <summary>
    /// Samples the height function at each grid point, on a ground centred on the origin. The
    /// caller owns the returned Game and must dispose of it.
    /// </summary>
    static Game WithGround(Func<float, float, float> height)
    {
        var game = new Game();
        var ground = new Ground();
        game.Drawing.Ground = ground;
        for (var i = 0; i < ground.Heights.Length; i++)
        {
            var x = i % Ground.PointsPerSide * ground.CellSize - ground.Size / 2;
            // Whole-number division gives the row, as the remainder above gives the column. Index
            // 0 lies at the corner where x and z are both -Size / 2, and index PointsPerSide lies
            // one cell further along Z.
            var z = i / Ground.PointsPerSide * ground.CellSize - ground.Size / 2;
            ground.Heights[i] = height(x, z);
        }

        // The collider is added only once Drawing.Ground holds the finished heights.
        new SceneObject("ground").Add<GroundCollider>();
        return game;
    }

    /// <summary>
    /// Heights stay within 8 m of zero. The steepest slope is 8 * 0.05 = 0.4 along X and 8 * 0.04 =
    /// 0.32 along Z.
    /// </summary>
    static float Hills(float x, float z) => 8 * MathF.Sin(x * 0.05f) * MathF.Cos(z * 0.04f);

    [Fact]
    public void Rays_find_the_nearest_first_then_the_oldest_on_their_layers_only()
    {
        using var game = new Game();
        CreateBox("far", new(0, 0, 20), new(2));
        CreateBox("far and young", new(0, 0, 20), new(2));
        CreateBox("near", new(0, 0, 10), new(2)).Layer = 3;
        CreateBox("volume", new(0, 0, 15), new(2)).Get<BoxCollider>()!.IsTrigger = true;
        Assert.True(Physics.Raycast(default, Vector3.UnitZ, out var hit));
        Assert.Equal("near", hit.Object.Name);
        // The near box is 2 deep and centred at 10, so its front face is at 9.
        Assert.Equal(9f, hit.Distance);
        Assert.Equal(-Vector3.UnitZ, hit.Normal);
        var names = new List<string>();
        // Leaving out layer 3 drops the near box. The trigger still counts, with its face at 14,
        // and the two boxes that tie at 19 must come in the order of their creation.
        foreach (var rayHit in Physics.RaycastAll(default, Vector3.UnitZ, layers: ~Layers.Mask(3)))
            names.Add(rayHit.Object.Name);

        Assert.Equal(["volume", "far", "far and young"], names);
        // This ray starts inside both far boxes, and a shape that holds the start of a ray is not
        // hit.
        Assert.False(Physics.Raycast(new(0, 0, 20), Vector3.UnitZ));
    }

    [Fact]
    public void A_ball_falls_onto_a_floor_and_rests()
    {
        using var game = new Game();
        CreateBox("floor", new(0, -1, 0), new(10, 2, 10));
        var ball = new SceneObject("ball") { Position = new(0, 3, 0) };
        ball.Add<SphereCollider>();
        ball.Add<Body>();
        var felt = ball.Add<Feeler>().Felt;
        game.Run(4);
        // The floor's top is at 0, so the centre of the resting ball is one radius, 0.5, above it.
        Assert.Equal(0.5f, ball.Position.Y, 0.03f);
        // A bounce that broke contact would add "left floor" and a second hit.
        Assert.Equal(["hit floor"], felt);
        Assert.True(ball.Get<Body>()!.IsAsleep);
    }

    [Fact]
    public void What_is_moved_by_hand_is_felt_by_all_that_has_long_been_at_rest()
    {
        using var game = WithGround((_, _) => 0);
        var crate = CreateBox("crate", new(0, 0.5f, 0), new(1), o => o.Add<Body>());
        var volume = CreateBox("volume", new(-5, 1, 0), new(1));
        volume.Get<BoxCollider>()!.IsTrigger = true;
        var felt = volume.Add<Feeler>().Felt;
        // The plough has no Body and moves only by having its Position set.
        var plough = CreateBox("plough", new(-9, 1, 0), new(2));
        // Gives the crate time to fall asleep, as the test is about waking it.
        game.Run(5);
        Assert.True(crate.Get<Body>()!.IsAsleep);
        while (plough.Position.X < 2)
        {
            plough.Position += new Vector3(0.05f, 0, 0);
            game.Step();
        }

        Assert.Equal(["in plough", "out plough"], felt);
        // The plough's front ends near x = 3. A crate that slept on would still be at 0.
        Assert.True(crate.Position.X > 2.5f);
    }

    [Fact]
    public void Debris_comes_to_rest_on_the_hills()
    {
        using var game = WithGround(Hills);
        // The fixed seed repeats the same sizes and places on each run.
        var random = new Random(1);
        // ToList creates the boxes now. Left lazy, the query would first run in the assertion,
        // after the simulation is over.
        var pieces = Enumerable.Range(0, 60).Select(_ => CreateBox("piece",
            new(random.Next(-200, 200), 30, random.Next(-200, 200)), new(0.3f + random.NextSingle()), o => o.Add<Body>()))
            .ToList();
        game.Run(10);
        // The centre may not sink below the surface. Half the diagonal of the largest cube, 1.3 *
        // 1.73 / 2, is about 1.13, so 1.2 admits even a piece that stands on a corner.
        Assert.All(pieces, p => Assert.InRange(p.Position.Y - Hills(p.Position.X, p.Position.Z), 0, 1.2f));
    }

    [Fact]
    public void A_fast_shot_is_felt_by_whoever_stands_in_its_way()
    {
        using var game = new Game();
        var soldier = CreateBox("soldier", new(0, 0, 30), new(0.5f, 2, 0.5f), o => o.Add<Body>(b => b.IsKinematic = true));
        var felt = soldier.Add<Feeler>().Felt;
        var shot = CreateBox("shot", default, new(0.1f), o => o.Add<Body>(b => b.IsKinematic = true));
        // At this speed the shot passes the soldier's 0.5 m in under 2 ms, so comparing places
        // once a frame could miss it. The contact has to come from the path between them.
        shot.Get<Body>()!.Velocity = new(0, 0, 300);
        game.Run(1);
        Assert.Equal(["hit shot", "left shot"], felt);
    }

    [Fact]
    public void A_volume_tells_who_comes_and_goes_unless_their_layers_are_apart()
    {
        // The setting is static and belongs to no Game. Layers 30 and 31 are used by no other test
        // in this class.
        Layers.IgnoreCollisions(30, Layers.Mask(31));
        using var game = new Game();
        var volume = CreateBox("volume", default, new(4));
        volume.Get<BoxCollider>()!.IsTrigger = true;
        volume.Layer = 30;
        var felt = volume.Add<Feeler>().Felt;
        var friend = CreateBox("friend", new(0, 0, 9), Vector3.One);
        var ghost = CreateBox("ghost", new(0, 0, 9), Vector3.One);
        ghost.Layer = 31;
        // The first three places all lie inside the volume, which reaches to z = 2, so moving
        // between them must not repeat "in". Only 9 is outside. The ghost goes the same way and
        // must leave no trace.
        foreach (var z in (float[])[0, 1, 1.5f, 9])
        {
            friend.Position = new(0, 0, z);
            ghost.Position = new(0, 0, z);
            game.Run(3);   // long enough for resting bodies to fall asleep
        }

        Assert.Equal(["in friend", "out friend"], felt);
    }

    /// <summary>
    /// Radius 0 means no loss with distance. With radius 20 the speed falls off evenly: 10 * (1 - 5
    /// / 20) = 7.5 and 10 * (1 - 10 / 20) = 5.
    /// </summary>
    [Theory, InlineData(0, 10, 10), InlineData(20, 7.5f, 5)]
    public void A_blast_throws_things_away_from_it(float radius, float nearSpeed, float farSpeed)
    {
        using var game = new Game();
        // The query is lazy and is run once, by ToArray below. Running it again would create new
        // boxes.
        var things = new[] { 5, 10 }.Select(x => CreateBox("thing", new(x, 0, 0), new(0.1f), o => o.Add<Body>(b => b.Mass = 2)));
        var speeds = things.Select(o => o.Get<Body>()!).Select(body =>
        {
            body.AddExplosion(2 * 10 / Time.PhysicsStep, default, radius);   // 2 kg to 10 m/s in one step
            // No step lies between the blast and this reading, so the velocity must change at
            // once.
            return body.Velocity;
        }).ToArray();
        Assert.Equal(nearSpeed, speeds[0].X, 0.01f);
        Assert.Equal(farSpeed, speeds[1].X, 0.01f);
    }

    sealed class Driver : Component
    {
        public float Speed = 7.5f;
        public float Steering;

        /// <summary>
        /// Holds the speed by switching full torque on below Speed and off above it. At Speed 0 the
        /// brakes grip, and the motor works only while the truck rolls backwards. The owner must
        /// have a Body.
        /// </summary>
        protected override void OnPhysicsStep()
        {
            var body = Get<Body>()!;
            var isSlow = Vector3.Dot(body.Velocity, Owner.Forward) < Speed;
            foreach (var wheel in Owner.GetAllBelow<Wheel>())
            {
                wheel.MotorTorque = isSlow ? 2500 : 0;
                wheel.BrakeTorque = Speed == 0 ? 5000 : 0;
                // Only the front wheels, at positive local Z, steer.
                wheel.SteerAngle = wheel.Owner.LocalPosition.Z > 0 ? Steering : 0;
            }
        }
    }

    static SceneObject CreateTruck(Vector3 position)
    {
        var truck = CreateBox("truck", position, new(2.4f, 1, 5), o => o.Add<Body>(b => b.Mass = 2000));
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-1.2f, 2), (1.2f, 2), (-1.2f, -2), (1.2f, -2)])
            truck.Child("wheel", new(x, -0.4f, z), o => o.Add<Wheel>());

        truck.Add<Driver>();
        return truck;
    }

    [Fact]
    public void A_truck_drives_over_the_hills_steers_and_stops()
    {
        using var game = WithGround(Hills);
        // Along x = 0 the hills are exactly 0 high, as sin(0) = 0, but they tilt sideways by up to
        // 0.4, so the truck must hold its line across the slope.
        var truck = CreateTruck(new(0, Hills(0, -100) + 1.2f, -100));
        var driver = truck.Get<Driver>()!;
        game.Run(15);
        Assert.InRange(truck.Get<Body>()!.Velocity.Length(), 6, 8.5f);
        Assert.True(truck.Up.Y > 0.8f);
        // 15 s at 7.5 m/s is 112 m, which from -100 leads to about 12, less what the start costs.
        Assert.InRange(truck.Position.Z, -20, 20);

        var heading = Turn.YawOf(truck.Rotation);
        driver.Steering = 20;
        game.Run(2);
        // Wheels 4 m apart lengthwise and turned by 20 degrees give a circle of about 11 m radius.
        // Without slip, 2 s at 7.5 m/s turn the truck by some 78 degrees.
        Assert.InRange(Turn.Difference(heading, Turn.YawOf(truck.Rotation)), 30, 150);

        driver.Speed = 0;
        driver.Steering = 0;
        game.Run(3);
        // The first 3 s are for braking. Only creeping during the next 3 s counts against the
        // truck.
        var position = truck.Position;
        game.Run(3);
        Assert.Equal(0, Vector3.Distance(position, truck.Position), 0.2f);
        Assert.All(truck.GetAllBelow<Wheel>(), wheel => Assert.True(wheel.IsGrounded));
    }

    [Fact]
    public void A_mover_falls_climbs_a_step_and_slides_along_a_wall()
    {
        using var game = new Game();
        CreateBox("floor", new(0, -1, 0), new(40, 2, 40));
        CreateBox("step", new(0, 0.1f, 5), new(40, 0.2f, 4));
        CreateBox("wall", new(0, 2, 10), new(40, 4, 1));
        var mover = new SceneObject("mover") { Position = new(0, 2, 0) }.Add<CharacterMover>();
        // The moves add up to 3 m down from a height of 2, so the floor must stop the mover. No
        // game step is needed, as Move acts at once.
        for (var i = 0; i < 30; i++)
            mover.Move(new(0, -0.1f, 0));

        Assert.True(mover.IsGrounded);
        Assert.Equal(0, mover.Position.Y, 0.02f);

        // The step ends at z = 7, before the wall, so the last position would not show the climb.
        // The highest one does.
        var highest = 0f;
        for (var i = 0; i < 200; i++)
        {
            mover.Move(new(0.05f, -0.1f, 0.1f));
            highest = MathF.Max(highest, mover.Position.Y);
        }

        Assert.Equal(0.2f, highest, 0.03f);
        // X gets its full 200 * 0.05 = 10, since the wall takes away only the motion into it. Z is
        // held at 9, half a metre from the wall's face at 9.5.
        Assert.Equal(10, mover.Position.X, 0.1f);
        Assert.Equal(9, mover.Position.Z, 0.03f);
    }

    [Fact]
    public void A_mesh_is_hit_and_stood_on_like_the_shape_that_it_has()
    {
        var random = new Random(4);
        using var game = new Game();
        var size = new Vector3(4, 1, 3);
        var turn = Turn.Euler(10, 30, 5);
        var box = CreateBox("box", new(50, 0, 0), size);
        // The same shape is made in two ways: here by scaling a unit mesh, above by the collider's
        // size. At 50 m to either side, neither gets in the way of the other's queries.
        var mesh = new SceneObject("mesh") { Position = new(-50, 0, 0), LocalScale = size };
        mesh.Add<MeshCollider>(c => c.Mesh = BoxMesh.Unit);
        box.Rotation = turn;
        mesh.Rotation = turn;
        for (var i = 0; i < 300; i++)
        {
            var from = Point(8);
            var to = Point(2);
            // The radius is 0, 0.4 or 0.8, so some of the casts are plain rays.
            var radius = random.Next(3) * 0.4f;
            // Both shapes get the same query, shifted by their own position, so the box collider
            // gives the expected answer for the mesh.
            var hits = new[] { box, mesh }.Select(o =>
            {
                Physics.SphereCast(from + o.Position, radius, to - from, out var hit);
                return (hit.Distance, hit.Normal, Count: Physics.Overlap(from / 2 + o.Position, radius).Count);
            }).ToArray();
            Assert.Equal(hits[0].Distance, hits[1].Distance, 0.02f);
            Assert.True(Vector3.Distance(hits[0].Normal, hits[1].Normal) < 0.05f);
            Assert.Equal(hits[0].Count, hits[1].Count);
        }

        // Laid level, the mesh has its top at 0.5, so a cube of size 1 rests with its centre at 1.
        mesh.Rotation = Quaternion.Identity;
        var ball = CreateBox("ball", new(-49, 3, 0), Vector3.One, o => o.Add<Body>());
        game.Run(4);
        Assert.Equal(1, ball.Position.Y, 0.03f);

        // Gives a point whose coordinates each lie between -reach and reach.
        Vector3 Point(float reach) => new Vector3(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f,
            random.NextSingle() - 0.5f) * 2 * reach;
    }
}
