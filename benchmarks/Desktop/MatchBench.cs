using Engine.Desktop;
using Kestrova.Benchmarks.Online;

namespace Kestrova.Benchmarks.Desktop;

/// <summary>A match against computer players, from its first second to the final standings.</summary>
static class MatchBench
{
    /// <summary>Advances the services' clock with each frame of the game.</summary>
    sealed class ServiceClockMover : Component
    {
        public Action? Advance;

        protected override void OnFrame() => Advance?.Invoke();
    }

    const int MaxFrames = 200 * MatchSimulation.FramesPerSecond;

    public static IEnumerable<Measure> Run(int seed)
    {
        using var simulation = new MatchSimulation(seed);
        var pilot = simulation.AddPilot();
        using var host = new DesktopHost(pilot.Game, "Match", 1280, 720);
        for (var frame = 0; frame < MaxFrames && !pilot.IsFlying; frame++)
            simulation.RunFrame();

        new SceneObject("ServiceClock").Add<ServiceClockMover>(mover => mover.Advance = simulation.Tick);
        foreach (var measure in MissionBench.Watch(host, "match", () => !pilot.IsFlying))
            yield return measure;
    }
}
