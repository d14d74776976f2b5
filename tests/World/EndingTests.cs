using Kestrova.World;

namespace World.Tests;

/// <summary>The view of the battlefield after a victory.</summary>
public sealed class EndingTests : IDisposable
{
    readonly Game game = new(3);

    public void Dispose() => game.Dispose();

    void Win(string mission, Action? before = null)
    {
        GameAssemblies.RegisterTemplates();
        game.Scenes.Sources.Add(MissionScene.Find);
        Assert.True(MissionStart.Play(mission));
        game.Run(0.1f);
        MissionManagerScript.Instance!.startMission();
        game.Run(1);
        before?.Invoke();
        MissionManagerScript.Instance.EndMission(MissionState.Completed);
    }

    [Fact]
    public void The_bus_drives_off_through_the_infected_and_the_camera_goes_with_it()
    {
        SceneObject[] sick = [];
        Win("Story_T1_M1", () => sick = [.. Enumerable.Range(0, 6).Select(i =>
            Resources.Template("Units/Infected0")!.New(Game.Current.Drawing.Ground!.PointAt(-26 - i * 4, 3)))]);
        var bus = Scene.Find(o => o.Name == "bus")!;
        var stop = bus.Position;
        game.Run(9);
        Assert.InRange(stop.X - bus.Position.X, 25, 70);
        Assert.Contains(sick, unit => unit.Get<HealthScript>()!.m_Dead);
        Assert.True(Vector3.Distance(MissionManagerScript.Instance!.cameraLookAt!.Position, bus.Position) < 2);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_van_takes_all_technicians_and_marines_along()
    {
        Win("Story_T1_M2", () => game.Run(8));
        var van = Scene.Find(o => o.Name == "wheels")!;
        var stop = van.Position;
        game.Run(20);
        Assert.Empty(Scene.FindAllByTag("Soldier").FindAll(unit => unit.ActiveInScene && TypeInfoScript.UnitTypeOf(unit) == UnitType.Technician));
        Assert.True(Vector3.Distance(van.Position, stop) > 30);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_marines_of_the_dockyard_run_aboard_their_ship()
    {
        Win("Challenge_T2_C5");
        game.Run(12);
        Assert.InRange(Scene.ActiveObjects.Count(o => o.Name == "Aboard" && o.Position.Z < -17), 10, 14);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Fire_runs_out_of_the_town_and_catches_who_is_still_there()
    {
        SceneObject? last = null;
        Win("Challenge_T2_C3", () => last = Resources.Template("Units/AntiAirGun")!.New(Game.Current.Drawing.Ground!.PointAt(-70, 4)));
        Assert.False(last!.Get<HealthScript>()!.m_Dead);
        game.Run(8);
        Assert.True(last.Get<HealthScript>()!.m_Dead);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_helicopter_brings_light_and_leaves_with_those_on_the_roof()
    {
        var countPeople = () => Scene.Get<Stranded>()!.Owner.Children.Count(person => person.Active);
        Win("Story_T1_M3", () =>
        {
            Scene.Find(o => o.Name == "power")!.Send("Fail");
            game.Run(12);
            Assert.True(MissionManagerScript.Instance!.IsDark);
            Scene.Find(o => o.Name == "helicopter")!.Send("Come");
            game.Run(15);
            Assert.False(MissionManagerScript.Instance!.IsDark);
            Assert.Equal(5, countPeople());
        });
        game.Run(9);
        Assert.Equal(0, countPeople());
        Assert.Empty(game.Errors);
    }
}
