using System.Reflection;
using Engine.Desktop;
using HVPlugins;
using Kestrova.Benchmarks;

namespace Kestrova;

/// Starts the game as the command line wants it.
static class Start
{
    const string Title = "Zuvez: Kestrova";

    /// Benchmarks that need a window, and the scenes that they look at.
    static readonly Dictionary<string, (string Scene, Func<DesktopHost, IEnumerable<Measure>> Run)> inWindow = new()
    {
        ["frame"] = ("Gallery/battlefield", FrameBench.Run),
        ["canvas"] = ("Bench/canvas", CanvasBench.Run),
        ["start"] = ("Start", host => StartBench.Run(Game.Current, host)),
    };

    public static int Run(Switches switches)
    {
        foreach (var part in new[] { "Kestrova.Game", "Kestrova.World", "Kestrova" })
            Template.Take(Assembly.Load(part));
        if (switches.Bench is { } bench && !inWindow.ContainsKey(bench))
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
        PictureRecipe.Begin(NativeBGImageManager.PathOf(HVPermissionPlugin.TitlePicture));   // while the window opens
        using var host = new DesktopHost(game, Title, switches.Size.Width, switches.Size.Height);
        if (switches.Bench != null)
            return Bench.Print(inWindow[switches.Bench].Run(host), Console.Out);
        if (switches.Shot is { } file)
            host.Shoot(file, switches.After);
        else
            host.Run();
        return 0;
    }

    static string FirstScene(Switches switches) =>
        switches.Gallery is { Length: > 0 } page ? $"Gallery/{page}"
        : switches.Gallery != null ? "Gallery/battlefield"
        : switches.Bench is { } bench ? inWindow[bench].Scene
        : "Start";
}
