namespace Kestrova.World;

/// <summary>The drones and weapons as the hangar shows them, by the paths that the catalogue names.</summary>
[InitializedAtStart]
static class Exhibits
{
    /// <summary>Metres at which weapons float, with the floor out of sight.</summary>
    public const float WeaponHeight = 5;

    /// <summary>All weapons are scaled to this size, in metres.</summary>
    const float WeaponSize = 2.6f;

    /// <summary>The weapons on drones that the player doesn't own yet.</summary>
    static readonly (ESlotType Slot, WeaponType Weapon)[] defaultWeapons =
    [
        (ESlotType.Cannon, WeaponType.Cannon_K4C1), (ESlotType.Rocket, WeaponType.Rocket_K4R1),
        (ESlotType.Missile, WeaponType.Missile_K4M2), (ESlotType.Bomb, WeaponType.Bomb_K4B1),
        (ESlotType.Any, WeaponType.Cannon_K4C3),
    ];

    static readonly Template[] all =
    [
        .. GearMeshes.Drones.Keys.Select(name => new Template($"Zuvez/{name}", o => AddExitAnimation(o.ShowCentred(name)))),
        .. GearMeshes.Weapons.Keys.Select(name => new Template($"Weapon/{name}", o => AddExitAnimation(o.ShowWeapon(name)))),
    ];

    static void AddExitAnimation(SceneObject o)
    {
        o.Add<Animator>(a => a.Add(new("Exit", 0.6f) { Move = (exhibit, share) => exhibit.LocalPosition = new(0, 0, 12 * share * share) }));
        o.Add<RudidWeaponAnimationController>(c => c._Controller = o.Get<Animator>());
    }

    public static SceneObject Show(this SceneObject o, Mesh mesh)
    {
        o.Add<Model>(m => { m.Mesh = mesh; m.Moves = true; });
        return o;
    }

    /// <summary>Shows a drone with its middle at the object. Swept wings and long tails put it up to 1.75 m behind the drone's own origin.</summary>
    public static SceneObject ShowCentred(this SceneObject o, string drone)
    {
        o.Child("Drone", new(0, 0, drone[..3] switch { "DZ1" => 0, "DZ2" => 1, _ => 1.75f })).ShowDrone(drone);
        return o;
    }

    /// <summary>Shows a drone with the weapons that it carries in the present mode.</summary>
    public static SceneObject ShowDrone(this SceneObject o, string name)
    {
        var drone = name.Replace(GearMeshes.GildedSuffix, "");
        var points = Hardpoint.ByDrone[Enum.Parse<RudidType>(drone)];
        if (PersistentDataManager.isRudidUnlocked(drone))
            for (var slot = 0; slot < PersistentDataManager.rudidSoltCount; slot++)
                o.Hang(points, PersistentDataManager.GetWeaponSlotType(drone, slot),
                    StaticDataFinder.GetWeapon($"{PersistentDataManager.GetWeaponInSlot(drone, slot)}"));
        else
            foreach (var (slot, weapon) in defaultWeapons)
                o.Hang(points, slot, GearMeshes.Weapons[$"{weapon}"]);

        return o.Show(GearMeshes.Drones[name]);
    }

    static void Hang(this SceneObject o, Hardpoint[] points, ESlotType slot, WeaponStaticData? weapon)
    {
        if (weapon != null && GearMeshes.Weapons.TryGetValue(Path.GetFileName(weapon.GetAssetsPath), out var carriedWeapon))
            o.Hang(points, slot, carriedWeapon);
    }

    static void Hang(this SceneObject o, Hardpoint[] points, ESlotType slot, CarriedWeapon weapon)
    {
        if (Array.Find(points, p => p.Slot == slot) is not { } point)
            return;

        var along = point.AnchoredWeaponEnd switch
        {
            > 0 => weapon.Front,
            < 0 => weapon.Back,
            _ => weapon.Middle,
        };
        var position = point.At - new Vector3(0, weapon.MountHeight, along);
        o.Child($"{slot}", position).Show(weapon.Mesh);
        if (point.IsBelowWings)
            o.Child($"{slot}", position with { X = -position.X }).Show(weapon.Mesh);
    }

    static SceneObject ShowWeapon(this SceneObject o, string name)
    {
        var weapon = GearMeshes.Weapons[name];
        var size = weapon.Front - weapon.Back + 2.5f * weapon.MountHeight;   // thick weapons count as longer, or they would look too large
        var scale = WeaponSize / size;
        o.Child("Weapon", new(0, WeaponHeight, -weapon.Middle * scale)).Show(weapon.Mesh).LocalScale = new(scale);
        return o;
    }
}
