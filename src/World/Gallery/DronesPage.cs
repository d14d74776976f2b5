namespace Kestrova.World;

/// The player's drones in a hangar.
[Templates]
static class DronesPage
{
    public static readonly Scene[] All =
        [.. new[] { "Linnet", "Corvid", "Nocturne" }.Select(drone => new Scene($"Gallery/{drone.ToLowerInvariant()}", () => Exhibit.Show(drone)))];
}
