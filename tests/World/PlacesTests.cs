namespace World.Tests;

public class PlacesTests
{
    [Theory, InlineData(0.5f), InlineData(2)]
    public void The_river_of_Lomna_is_crossed_by_its_bridge_alone(float radius)
    {
        using var game = new Game();
        Template.Take(typeof(Kestrova.MissionScene).Assembly);   // names the layers
        Template.Take(typeof(Kestrova.World.UnitTemplates).Assembly);
        Scene.Load("Lomna_Day");
        game.Step();
        var walker = new SceneObject("walker") { Position = game.Drawing.Ground!.On(-38, -34) }
            .Add<NavAgent>(a => (a.Radius, a.Destination) = (radius, game.Drawing.Ground.On(28, 30)));
        Assert.Equal(PathStatus.Complete, walker.Path.Status);
        Assert.True(game.RunUntil(() => Vector3.Distance(walker.Position, walker.Destination) < 1, 60));

        Scene.FindByPath("Bridge")!.Destroy();
        game.Run(1);
        walker.Destination = game.Drawing.Ground.On(-38, -34);
        Assert.Equal(PathStatus.Partial, walker.Path.Status);
    }
}
