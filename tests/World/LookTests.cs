using Kestrova.World;

namespace World.Tests;

public class LookTests
{
    [Fact]
    public void A_dead_tank_cools_and_one_from_the_pool_is_warm_again()
    {
        using var game = new Game();
        var tank = new SceneObject("Tank").AddModel("Tank");
        var turret = tank.Find("Turret")!.Get<Model>()!;
        var alive = turret.Heat;

        tank.Send("OnUnitDeath");
        game.Run(30);
        Assert.True(turret.Heat < alive * 0.7f);

        tank.Active = false;
        tank.Active = true;
        game.Run(5);
        Assert.Equal(alive, turret.Heat);
    }

    [Fact]
    public void Turrets_and_guns_rest_on_what_carries_them()
    {
        using var game = new Game();
        foreach (var look in Appearances.Units)
            foreach (var part in look.Parts.Where(part => part.Mesh != null))
            {
                var foot = part.At.Y + part.Mesh!.Vertices.Min(v => v.Position.Y);
                var top = look.Mesh.Vertices.Max(v => v.Position.Y);
                Assert.True(foot < top + 0.1f, $"The {part.Name} of a {look.Name} floats.");
            }
    }
}
