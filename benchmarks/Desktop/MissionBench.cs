using Engine.Desktop;

namespace Kestrova.Benchmarks.Desktop;

/// <summary>
/// The frames of a mission from its first second to its end, with the HUD and the automatic player. Measures one second in five,
/// so that all thirty missions take a quarter of an hour.
/// </summary>
static class MissionBench
{
    /// <summary>The mission that takes longest to draw, because of its orchards.</summary>
    public const string BusiestMission = "Challenge_T1_C5";

    const int FramesPerSecond = 60;
    const int MaxSeconds = 600;
    const int UnmeasuredSeconds = 4;

    /// <summary>The first frames after a pause aren't measured, since they show all changes at once.</summary>
    const int SkippedFrames = 10;

    /// <summary><paramref name="missions"/> lists missions, separated by commas.</summary>
    public static IEnumerable<Measure> Run(string missions) => missions.Split(',').SelectMany(Fly);

    static IEnumerable<Measure> Fly(string mission)
    {
        using var game = new Game();
        using var host = new DesktopHost(game, mission, 1280, 720);
        game.Scenes.Sources.Add(MissionScene.Find);
        if (MissionScene.Find(mission) is null || !MissionStart.Play(mission))
            throw new FormatException($"There is no mission '{mission}'.");

        var player = AutoPlayer.AddToGame();
        AffordableGear.Equip(mission);
        while (MissionManagerScript.GetMissionState() != MissionState.InProgress)
            host.DrawAndMeasure(1);

        foreach (var measure in Watch(host, mission, () => player.Report != null))
            yield return measure;
    }

    /// <summary>Measures frames until <paramref name="isOver"/> is true.</summary>
    public static IEnumerable<Measure> Watch(DesktopHost host, string mission, Func<bool> isOver)
    {
        var times = new List<double>();
        var end = Time.Now + MaxSeconds;
        while (!isOver() && Time.Now < end)
        {
            times.AddRange(host.DrawAndMeasure(SkippedFrames + FramesPerSecond)[SkippedFrames..]);
            Game.Current.Run(UnmeasuredSeconds);
        }

        var frame = $"{mission} at '{host.Renderer.Quality.Name}'";
        yield return new($"{frame}, median", Timing.Percentile(times, 0.5), "ms", 16.7);
        yield return new($"{frame}, 99 of 100", Timing.Percentile(times, 0.99), "ms", 25);
    }
}
