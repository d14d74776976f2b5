using System.Reflection;
using Engine.Desktop;
using Kestrova.Benchmarks;

namespace Kestrova;

/// Starts the game as the command line wants it.
static class Start
{
    const string Title = "Zuvez: Kestrova";

    public static int Run(Switches switches)
    {
        foreach (var part in new[] { "Kestrova.Game", "Kestrova.World" })
            Template.Take(Assembly.Load(part));
        if (switches.Bench is { } bench and not ("frame" or "start"))
            return Bench.Run(bench, Console.Out);

        using var game = new Game(switches.Seed,
            switches.Bench is null ? GameFolders.In(switches.DataFolder) : GameFolders.InMemory());
        game.Log.Written += (level, text) => Console.Error.WriteLine($"{level}: {text}");
        Scene.Load(FirstScene(switches));
        if (switches.Headless)
        {
            game.RunUntil(() => game.Quitting, switches.After);
            return 0;
        }
        using var host = new DesktopHost(game, Title, switches.Size.Width, switches.Size.Height);
        if (switches.Bench != null)
            return Bench.Print(switches.Bench == "start" ? StartBench.Run(game, host) : FrameBench.Run(host), Console.Out);
        if (switches.Shot is { } file)
            host.Shoot(file, switches.After);
        else
            host.Run();
        return 0;
    }

    static string FirstScene(Switches switches) =>
        switches.Gallery is { Length: > 0 } page ? $"Gallery/{page}"
        : switches.Gallery != null || switches.Bench == "frame" ? "Gallery/battlefield"
        : "Start";
}
