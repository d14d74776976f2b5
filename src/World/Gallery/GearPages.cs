/*
 * Shows the game's gear in three ways: a drone on the hangar stage, weapon models in a grid, and
 * flat cards with thumbnails of both. Models and names come from the tables in GearMeshes, so the
 * grids follow those tables. HomePage calls Show for its backdrop.
 */
namespace Kestrova.World;

/// <summary>The drones in the hangar, and the weapons in rows.</summary>
[InitializedAtStart]
static class GearPages
{
    public static readonly Scene Linnet = new("Gallery/drone-1", () => Show("DZ1"));
    public static readonly Scene Corvid = new("Gallery/drone-2", () => Show("DZ2"));
    public static readonly Scene Nocturne = new("Gallery/drone-3", () => Show("DZ3"));
    public static readonly Scene Cards = new("Gallery/gear", ShowCards);
    public static readonly Scene Weapons = new("Gallery/weapons", () => ShowWeapons(""));
    public static readonly Scene Gilded = new("Gallery/weapons-gilded", () => ShowWeapons(GearMeshes.GildedSuffix));

    /// <summary>Shows a drone as it stands behind the menu.</summary>
    public static void Show(string drone)
    {
        HangarStage.Build(new("Hangar"));
        new SceneObject(drone) { Rotation = Turn.Yaw(-24) }.ShowDrone(drone);
    }

    static void ShowWeapons(string suffix)
    {
        Game.Current.Drawing.Atmosphere = HangarStage.Light;
        // Numbering comes after the filter, so types without a mesh leave no holes. Four stand in
        // a row: number 5 gets x 1.4 and y 1.7. The filter checks the plain name, but the mesh is
        // looked up with the suffix, so each weapon here needs a gilded entry as well.
        foreach (var (i, type) in Enum.GetNames<WeaponType>().Where(GearMeshes.Weapons.ContainsKey).Index())
            new SceneObject(type) { Position = new(4.2f - i % 4 * 2.8f, 0.5f + i / 4 * 1.2f, 0), Rotation = Turn.Yaw(-65) }
                .Show(GearMeshes.Weapons[type + suffix].Mesh);

        GalleryCamera.Create(new(0, 2.2f, 0), height: 0.8f, distance: 20, azimuth: 0, fieldOfView: 20);
    }

    static void ShowCards()
    {
        var page = new SceneObject("Cards").Screen();
        var grid = page.Grid(286, 220, gap: 20, columns: 6).At(48, 48);
        foreach (var drone in GearMeshes.Drones.Keys.Order())
            grid.EmptyButton(drone, ButtonKind.Card).Owner.Picture($"RudidThumbnails/graphic_{drone}").Fill(10);

        // Gilded variants are left out, so each weapon has one card. The key is also part of the
        // thumbnail's name.
        foreach (var weapon in GearMeshes.Weapons.Keys.Order().Where(name => !name.Contains(GearMeshes.GildedSuffix)))
            grid.EmptyButton(weapon, ButtonKind.Card).Owner.Picture($"WeaponThumbnails/graphic_{weapon}").Fill(10);
    }
}
