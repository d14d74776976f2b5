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
        if (switches.Bench is { } bench)
            return Bench.Run(bench, Console.Out);

        using var game = new Game(switches.Seed, GameFolders.In(switches.DataFolder));
        game.Log.Written += (level, text) => Console.Error.WriteLine($"{level}: {text}");
        Scene.Load(switches.Gallery is { } page ? $"Gallery/{(page == "" ? "battlefield" : page)}" : "Start");
        if (switches.Headless)
        {
            game.RunUntil(() => game.Quitting, switches.After);
            return 0;
        }
        using var host = new DesktopHost(game, Title, switches.Size.Width, switches.Size.Height);
        if (switches.Shot is { } file)
            host.Shoot(file, switches.After);
        else
            host.Run();
        return 0;
    }
}
