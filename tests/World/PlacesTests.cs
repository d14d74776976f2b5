using Kestrova.World;

namespace World.Tests;

public class PlacesTests
{
    [Theory, InlineData(0.5f), InlineData(2)]
    public void The_river_of_Lomna_is_crossed_by_its_bridge_alone(float radius)
    {
        using var game = new Game();
        GameAssemblies.RegisterTemplates();   // also names the layers
        Scene.Load("Lomna_Day");
        game.Step();
        var walker = new SceneObject("walker") { Position = game.Drawing.Ground!.PointAt(-38, -34) }
            .Add<NavAgent>(a => { a.Radius = radius; a.Destination = game.Drawing.Ground.PointAt(28, 30); });
        Assert.Equal(PathStatus.Complete, walker.Path.Status);
        Assert.True(game.RunUntil(() => Vector3.Distance(walker.Position, walker.Destination) < 1, 60));

        Scene.FindByPath("Bridge")!.Destroy();
        game.Run(1);
        walker.Destination = game.Drawing.Ground.PointAt(-38, -34);
        Assert.Equal(PathStatus.Partial, walker.Path.Status);
    }

    [Theory, InlineData("Sadir_Day", false), InlineData("Sadir_Dusk", true), InlineData("Lomna_Night", true)]
    public void Somebody_is_at_home_when_it_gets_dark(string scene, bool isDark)
    {
        using var game = new Game();
        GameAssemblies.RegisterTemplates();
        Scene.Load(scene);
        game.Step();
        Assert.Equal(isDark, game.Drawing.Models.Any(model => model.Mesh!.Name.EndsWith("Lights") && model.Mesh.Vertices.Length > 4));
    }

    [Fact]
    public void No_lamp_or_window_of_Karvel_shines_after_a_power_cut()
    {
        using var game = new Game();
        GameAssemblies.RegisterTemplates();
        Scene.Load("Karvel_Night");
        game.Step();
        Assert.True(CountShining() > 30);
        new SceneObject("Power").Add<PowerCut>().Fail();
        game.Run(12);
        Assert.Equal(0, CountShining());

        int CountShining() => Scene.GetAll<Glow>().Count + game.Drawing.Models.Count(model => model.Mesh!.Name.EndsWith("Lights"));
    }

    [Fact]
    public void Fire_runs_along_a_row_of_trees_and_people_run_out_from_under_them()
    {
        using var game = new Game();
        GameAssemblies.RegisterTemplates();
        Scene.Load("Lomna_Dusk");
        game.Step();
        new SceneObject("Pool") { Tag = "ObjectPool" }.Add<PoolManagerScript>();
        SceneObject Spot(float x, float z) => new("Spot") { Position = game.Drawing.Ground!.PointAt(x, z) };
        var soldierInFire = Resources.Template("Units/Rifleman")!.New(Spot(16, -74).Position);
        var soldierElsewhere = Resources.Template("Units/Rifleman")!.New(Spot(-20, -20).Position);
        var startInFire = soldierInFire.Position;
        var startElsewhere = soldierElsewhere.Position;
        game.Run(1);
        var row = new SceneObject("Row").Add<BurningRow>(fire => fire.Row = [Spot(3, -85), Spot(29, -63)]);
        row.Send("Catch");
        game.Run(1);
        var first = CountBurning();
        game.Run(7);
        Assert.InRange(first, 1, CountBurning() - 2);
        Assert.True(Vector3.Distance(startInFire, soldierInFire.Position) > 8);
        Assert.True(Vector3.Distance(startElsewhere, soldierElsewhere.Position) < 3);

        int CountBurning() => game.Drawing.Models.Count(model => model.Burnt > 0);
    }

    [Fact]
    public void Houses_break_under_rockets_and_not_under_bullets()
    {
        using var game = new Game();
        GameAssemblies.RegisterTemplates();
        Scene.Load("Sadir_Day");
        game.Step();
        var house = Scene.FindByPath("DesertHouse1")!;
        var looks = new List<string>();
        var height = house.Get<BoxCollider>()!.Size.Y;

        Strike(DamageType.DT_Bullet);
        Assert.Equal(["DesertHouse1"], looks.Distinct());
        Strike(DamageType.DT_ExplosiveOrdinance);
        Assert.Equal(["DesertHouse1", "HitDesertHouse1", "FallenDesertHouse1"], looks.Distinct());
        Assert.True(house.Get<BoxCollider>()!.Size.Y < height / 2);
        Assert.Empty(game.Errors);

        void Strike(DamageType type)
        {
            var shot = new SceneObject("Shot");
            shot.Add<DamageCauseScript>(cause => { cause.m_DamageType = type; cause.m_DamageAmount = 90; });
            for (var i = 0; i < 12; i++)
            {
                house.Send("OnTakeDamage", shot);
                looks.Add(house.Get<Model>()!.Mesh!.Name);
            }
        }
    }
}
