namespace Kestrova.World;

/// Pictures of small scenes, as cards and lists show them.
[Templates]
static class GalleryPictures
{
    public static readonly PictureRecipe
        Ford = PictureRecipe.OfScene("Gallery/ford", 816, 400, () => Show(PropMeshes.ValleyHouse1, UnitMeshes.Truck)),
        Watch = PictureRecipe.OfScene("Gallery/watch", 816, 432, () => Show(PropMeshes.Ruin0, UnitMeshes.RoundTankHull, thermal: true)),
        Longbow = PictureRecipe.OfScene("Gallery/longbow", 424, 300, () =>
        {
            Place(UnitMeshes.Missile, default, 60);
            Look(new(0, 1.2f, -4), default, 30);
        });

    static void Show(Mesh house, Mesh vehicle, bool thermal = false)
    {
        var ground = Game.Current.Drawing.Ground = new();
        Place(house, ground.On(14, 20), 30);
        Place(house, ground.On(-22, 34), 200);
        for (var i = 0; i < 4; i++)
            Place(vehicle, ground.On(i * 9 - 16, i * 3 - 4), 70);
        Look(ground.On(-60, -90, 50), ground.On(0, 8), 22).Thermal = thermal;
    }

    static void Place(Mesh mesh, Vector3 at, float turn) =>
        new SceneObject(mesh.Name) { Position = at, Rotation = Turn.Yaw(turn) }.Add<Model>(m => m.Mesh = mesh);

    static Camera Look(Vector3 from, Vector3 to, float angle)
    {
        var eye = new SceneObject("Camera") { Position = from };
        eye.LookAt(to);
        return eye.Add<Camera>(c => c.FieldOfView = angle);
    }
}
