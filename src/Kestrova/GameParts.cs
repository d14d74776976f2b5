using System.Reflection;

namespace Kestrova;

/// <summary>The assemblies of the game that have templates and scenes, from the lowest.</summary>
public static class GameParts
{
    static readonly string[] names = ["Kestrova.Core", "Kestrova.Online", "Kestrova.Battle", "Kestrova.Menus", "Kestrova.World"];

    /// <summary>Call this before the first game of the process.</summary>
    public static void Register()
    {
        foreach (var name in names)
            Template.Register(Assembly.Load(name));
    }
}
