using System.Reflection;

namespace Kestrova.Tests;

/// <summary>The game's assemblies that this test project refers to, in the order of their dependencies.</summary>
static class GameAssemblies
{
    public static readonly Assembly[] All =
    [
        .. new[] { "Kestrova.Core", "Kestrova.Online", "Kestrova.Battle", "Kestrova.Menus", "Kestrova.World" }
            .Where(name => File.Exists(Path.Combine(AppContext.BaseDirectory, name + ".dll"))).Select(Assembly.Load),
    ];

    /// <summary>Registers their templates and scenes, as the program does.</summary>
    public static void RegisterTemplates() => Array.ForEach(All, Template.Register);
}
