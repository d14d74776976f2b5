namespace Kestrova.World;

/// <summary>Photographs of the player's drones and weapons for lists and cards, by the names that the catalogue has for them.</summary>
[Templates]
static class GearPhotos
{
    const int Width = 420;
    const int Height = 280;
    const int Small = 3;

    /// <summary>Metres above the floor of the hangar, where only its light is left.</summary>
    const float Aloft = 400;

    sealed record Pose(float Facing, float Height, float Azimuth);

    /// <summary>As they are seen in the hangar. From the front, a drone's wings would only mirror the door.</summary>
    static readonly Pose ofDrones = new(-32, 1.1f, 34), ofWeapons = new(56, 0.7f, 0);

    static readonly PictureRecipe[] all =
    [
        .. GearMeshes.Drones.Keys.SelectMany(name => Take(name,
            drone => drone.Child("Drone", new(0, -1.3f, 0)).ShowCentred(name),
            ofDrones, Length(name), "DronesIcon/", "RudidThumbnails/", "Zuvez/")),
        .. GearMeshes.Weapons.SelectMany(weapon => Take(weapon.Key,
            o => o.Child("Weapon", new(0, 0, -weapon.Value.Middle)).Show(weapon.Value.Mesh),
            ofWeapons, weapon.Value.Front - weapon.Value.Back, "WeaponIcon/", "WeaponThumbnails/")),
    ];

    /// <summary>Metres that fill the width of a drone's picture.</summary>
    static float Length(string drone) => drone[..3] switch { "DZ1" => 10, "DZ2" => 11.2f, _ => 12.4f };

    static IEnumerable<PictureRecipe> Take(string name, Action<SceneObject> show, Pose pose, float length, string small,
        params string[] large)
    {
        foreach (var folder in large)
            yield return PictureRecipe.OfScene($"{folder}graphic_{name}", Width, Height, Build);

        yield return PictureRecipe.OfScene($"{small}graphic_{name}_icon", Width / Small, Height / Small, Build);

        void Build()
        {
            Game.Current.Drawing.Atmosphere = HangarStage.Light;
            var thing = new SceneObject(name)
            {
                Position = new(0, Aloft, 0), Rotation = Turn.Yaw(pose.Facing), LocalScale = Vector3.One / length,
            };
            show(thing);
            Stand.Camera(thing.Position, pose.Height, away: 3.6f, pose.Azimuth, fieldOfView: 10);
        }
    }
}
