using System.Reflection;

namespace Kestrova;

/// The rooms of the game that a test project stands on, from the lowest.
static class Rooms
{
    public static readonly Assembly[] All =
    [
        .. new[] { "Kestrova.Core", "Kestrova.Online", "Kestrova.Battle", "Kestrova.Menus", "Kestrova.World" }
            .Where(room => File.Exists(Path.Combine(AppContext.BaseDirectory, room + ".dll"))).Select(Assembly.Load),
    ];

    /// Makes their templates and scenes known, as the program does.
    public static void Open() => Array.ForEach(All, Template.Take);
}
