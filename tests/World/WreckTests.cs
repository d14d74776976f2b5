namespace World.Tests;

public sealed class WreckTests
{
    [Theory, InlineData(0), InlineData(90)]
    public void A_wrecked_boat_drifts_to_the_quay_and_not_into_it(float facing)
    {
        const float StartZ = -18;
        const float HalfHullLength = 6.75f;
        using var game = new Game();
        GameAssemblies.RegisterTemplates();
        var ground = new Ground { WaterLevel = 0 };
        game.Drawing.Ground = ground;
        Array.Fill(ground.Heights, -8, 0, Ground.PointsPerSide * Ground.PointsPerSide / 2);   // sea up to Z 0, then land
        game.Drawing.Atmosphere.Wind = new(0, 0, 2);
        var wreck = Resources.Template("Wrecks/GunboatWreck")!.New(new(0, 0, StartZ), configure: boat => boat.Rotation = Turn.Yaw(facing));
        game.Run(90);
        Assert.True(wreck.Position.Z > StartZ + 1);
        foreach (var end in new[] { HalfHullLength, -HalfHullLength })
            Assert.True(ground.IsSeaAt(wreck.Position.X, (wreck.Position + wreck.Forward * end).Z), $"{wreck.Position}");
    }

    [Fact]
    public void Boats_that_burn_side_by_side_lie_apart_and_in_the_water()
    {
        using var game = new Game();
        GameAssemblies.RegisterTemplates();
        var ground = new Ground { WaterLevel = 0 };
        game.Drawing.Ground = ground;
        Array.Fill(ground.Heights, -8, 0, Ground.PointsPerSide * Ground.PointsPerSide / 2);
        var boat = Resources.Template("Units/Gunboat")!.New(new(80, 0, -80));
        var wrecks = new List<SceneObject>();
        for (var x = 0; x < 6; x += 2)
        {
            wrecks.Add(Resources.Template("Wrecks/GunboatWreck")!.New(new(x, -0.5f, -12)));
            wrecks[^1].Send("OnSpawnedBy", boat);
        }

        var wreckLayer = Layers.Mask("TeamBarricade");
        foreach (var wreck in wrecks)
        {
            Assert.True(ground.IsSeaAt(wreck.Position.X, wreck.Position.Z + 6));
            Assert.Equal(1, Physics.Overlap(wreck.Position, new(3, 2, 13), Turn.Yaw(Turn.YawOf(wreck.Rotation)), wreckLayer).Count);
        }
    }

    [Fact]
    public void A_helicopter_falls_into_no_house_on_a_hillside()
    {
        using var game = new Game();
        GameAssemblies.RegisterTemplates();
        var ground = new Ground();
        game.Drawing.Ground = ground;
        for (var i = 0; i < ground.Heights.Length; i++)
            ground.Heights[i] = i / Ground.PointsPerSide;   // rises 0.5 m with each metre

        foreach (var z in new[] { 0, 14, 28 })
            new SceneObject("House") { Position = ground.PointAt(0, z), Layer = (int)LayerType.Building }.Add<BoxCollider>(box => box.Size = new(8, 6, 8));

        var wreck = Resources.Template("Wrecks/HelicopterWreck")!.New(ground.PointAt(0, 0, above: 30));
        game.Run(8);
        Assert.InRange(wreck.Position.Y - ground.HeightAt(wreck.Position.X, wreck.Position.Z), -1, 1);
        Assert.Equal(0, Physics.Overlap(wreck.Position, new(2, 4, 11), wreck.Rotation, Layers.Mask((int)LayerType.Building)).Count);
    }
}
