namespace Kestrova.World;

/// <summary>Photographs of the player's drones and weapons for lists and cards, by the names that the catalogue has for them.</summary>
[InitializedAtStart]
static class GearPhotos
{
    const int Width = 420;
    const int Height = 280;
    const int IconDivisor = 3;

    /// <summary>Metres above the floor of the hangar, where only its light is left.</summary>
    const float StageHeight = 400;

    sealed record Pose(float Facing, float CameraHeight, float Azimuth);

    /// <summary>The pose in which the hangar shows drones. From the front, their wings would only mirror the door.</summary>
    static readonly Pose dronePose = new(-32, 1.1f, 34);

    static readonly Pose weaponPose = new(56, 0.7f, 0);

    static readonly PictureRecipe[] all =
    [
        .. GearMeshes.Drones.Keys.SelectMany(name => CreateRecipes(name,
            drone => drone.Child("Drone", new(0, -1.3f, 0)).ShowCentred(name),
            dronePose, GetLength(name), "DronesIcon/", "RudidThumbnails/", "Zuvez/")),
        .. GearMeshes.Weapons.SelectMany(weapon => CreateRecipes(weapon.Key,
            o => o.Child("Weapon", new(0, 0, -weapon.Value.Middle)).Show(weapon.Value.Mesh),
            weaponPose, weapon.Value.Front - weapon.Value.Back, "WeaponIcon/", "WeaponThumbnails/")),
    ];

    /// <summary>Metres that fill the width of a drone's picture.</summary>
    static float GetLength(string drone) => drone[..3] switch { "DZ1" => 10, "DZ2" => 11.2f, _ => 12.4f };

    static IEnumerable<PictureRecipe> CreateRecipes(string name, Action<SceneObject> show, Pose pose, float length, string small,
        params string[] large)
    {
        foreach (var folder in large)
            yield return PictureRecipe.FromScene($"{folder}graphic_{name}", Width, Height, Build);

        yield return PictureRecipe.FromScene($"{small}graphic_{name}_icon", Width / IconDivisor, Height / IconDivisor, Build);

        void Build()
        {
            Game.Current.Drawing.Atmosphere = HangarStage.Light;
            var thing = new SceneObject(name)
            {
                Position = new(0, StageHeight, 0), Rotation = Turn.Yaw(pose.Facing), LocalScale = Vector3.One / length,
            };
            show(thing);
            GalleryCamera.Create(thing.Position, pose.CameraHeight, distance: 3.6f, pose.Azimuth, fieldOfView: 10);
        }
    }
}
