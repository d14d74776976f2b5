using Kestrova;

namespace World.Tests;

/// What a mission shows after its victory.
public sealed class EndingTests : IDisposable
{
    readonly Game game = new(3);

    public void Dispose() => game.Dispose();

    void Win(string mission, Action? before = null)
    {
        Rooms.Open();
        game.Scenes.Sources.Add(MissionScene.Find);
        Assert.True(MissionStart.Play(mission));
        game.Run(.1f);
        MissionManagerScript.Instance!.startMission();
        game.Run(1);
        before?.Invoke();
        MissionManagerScript.Instance.EndMission(MissionState.Completed, false);
    }

    [Fact]
    public void The_bus_drives_off_through_the_infected_and_the_camera_goes_with_it()
    {
        SceneObject? sick = null;
        Win("Story_T1_M1", () => sick = Resources.Template("Units/Infected0")!.New(Game.Current.Drawing.Ground!.On(-40, 3)));
        var bus = Scene.Find(o => o.Name == "bus")!;
        var stop = bus.Position;
        game.Run(9);
        Assert.InRange(stop.X - bus.Position.X, 25, 70);
        Assert.True(sick!.Get<HealthScript>()!.m_Dead);
        Assert.True(Vector3.Distance(MissionManagerScript.Instance!.cameraLookAt!.Position, bus.Position) < 2);
        Assert.Empty(game.Errors);
    }
}
