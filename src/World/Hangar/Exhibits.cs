namespace Kestrova.World;

/// The drones and weapons as the hangar shows them, by the paths that the catalogue names.
[Templates]
static class Exhibits
{
    /// Degrees a second.
    const float Turning = 9;

    /// Of a weapon on its hoist.
    public const float EyeLevel = 1.6f;

    /// What a drone carries that the player doesn't own.
    static readonly (ESlotType Slot, WeaponType Weapon)[] usual =
    [
        (ESlotType.Cannon, WeaponType.Cannon_K4C1), (ESlotType.Rocket, WeaponType.Rocket_K4R1),
        (ESlotType.Missile, WeaponType.Missile_K4M2), (ESlotType.Bomb, WeaponType.Bomb_K4B1),
        (ESlotType.Any, WeaponType.Cannon_K4C3),
    ];

    static readonly Template[] all =
    [
        .. GearMeshes.Drones.Keys.Select(name => new Template($"Zuvez/{name}", o => Exhibit(o.ShowDrone(name)))),
        .. GearMeshes.Weapons.Keys.Select(name => new Template($"Weapon/{name}", o => Exhibit(o.ShowOnHoist(name)))),
    ];

    static void Exhibit(SceneObject o)
    {
        o.Add<Spin>(s => s.Speed = Turning);
        o.Add<Animator>(a => a.Add(new("Exit", .6f) { Move = (it, share) => it.LocalPosition = new(0, 0, 12 * share * share) }));
        o.Add<RudidWeaponAnimationController>(c => c._Controller = o.Get<Animator>());
    }

    public static SceneObject Show(this SceneObject o, Mesh mesh)
    {
        o.Add<Model>(m => (m.Mesh, m.Moves) = (mesh, true));
        return o;
    }

    /// With the weapons that it carries in the present mode.
    public static SceneObject ShowDrone(this SceneObject o, string name)
    {
        var drone = name.Replace(GearMeshes.Gilded, "");
        var points = Hardpoint.Of[Enum.Parse<RudidType>(drone)];
        if (PersistentDataManager.isRudidUnlocked(drone))
            for (var slot = 0; slot < PersistentDataManager.rudidSoltCount; slot++)
                o.Hang(points, PersistentDataManager.GetWeaponSlotType(drone, slot),
                    StaticDataFinder.GetWeapon($"{PersistentDataManager.GetWeaponInSlot(drone, slot)}"));
        else
            foreach (var (slot, weapon) in usual)
                o.Hang(points, slot, GearMeshes.Weapons[$"{weapon}"]);
        return o.Show(GearMeshes.Drones[name]);
    }

    static void Hang(this SceneObject o, Hardpoint[] points, ESlotType slot, WeaponStaticData? weapon)
    {
        if (weapon != null && GearMeshes.Weapons.TryGetValue(Path.GetFileName(weapon.GetAssetsPath), out var carried))
            o.Hang(points, slot, carried);
    }

    static void Hang(this SceneObject o, Hardpoint[] points, ESlotType slot, CarriedWeapon weapon)
    {
        if (Array.Find(points, p => p.Takes == slot) is not { } point)
            return;
        var along = point.End > 0 ? weapon.Front : point.End < 0 ? weapon.Back : weapon.Middle;
        var at = point.At - new Vector3(0, weapon.Lug, along);
        o.Child($"{slot}", at).Show(weapon.Mesh);
        if (point.IsBelowWings)
            o.Child($"{slot}", at with { X = -at.X }).Show(weapon.Mesh);
    }

    static SceneObject ShowOnHoist(this SceneObject o, string name)
    {
        var weapon = GearMeshes.Weapons[name];
        o.Child("Weapon", new(0, EyeLevel, -weapon.Middle)).Show(weapon.Mesh);
        o.Child("Hoist", new(0, EyeLevel + weapon.Lug, 0)).Show(GearMeshes.Hoist);
        return o;
    }
}
