namespace Kestrova.World;

/// The player's drones as the hangar shows them, by the paths that the catalogue names. Fully upgraded ones wear gold.
[Templates]
public static class DroneModels
{
    public static readonly Template[] All =
    [
        .. from drone in new[] { ("DZ1", "Linnet"), ("DZ2", "Corvid"), ("DZ3", "Nocturne") }
           from paint in new[] { "", "_Maxout" }
           select new Template($"Zuvez/{drone.Item1}{paint}", o => o.Look(drone.Item2 + paint)),
    ];
}
