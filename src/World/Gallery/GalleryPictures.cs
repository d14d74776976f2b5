/*
 * Defines pictures that are drawn from small scenes built on demand. Two of them share Show, which
 * sets a ground with two houses and a line of vehicles, while the gunship hangs alone without a
 * ground. HomePage asks for the first two by their scene names, so a renamed recipe must be
 * renamed there too.
 */
namespace Kestrova.World;

/// <summary>Pictures of small scenes, as cards and lists show them.</summary>
[InitializedAtStart]
static class GalleryPictures
{
    public static readonly PictureRecipe DryFordPicture = PictureRecipe.FromScene("Gallery/ford", 816, 400, () => Show("ValleyHouse1", "Truck"));
    public static readonly PictureRecipe WinterWatchPicture = PictureRecipe.FromScene("Gallery/watch", 816, 432, () => Show("Ruin0", "RoundTank"));
    public static readonly PictureRecipe GunshipPicture = PictureRecipe.FromScene("Gallery/gunship", 424, 300, () =>
        {
            Place("Helicopter", default, 60);
            GalleryCamera.Create(new(0, 1.5f, 0), height: 12, distance: 40, azimuth: 180, fieldOfView: 18);
        });

    static void Show(string house, string vehicle)
    {
        var ground = new Ground();
        Game.Current.Drawing.Ground = ground;
        Place(house, ground.PointAt(14, 20), 30);
        Place(house, ground.PointAt(-22, 34), 200);
        // The four vehicles form a slanting line, from (-16, -4) to (11, 5) in steps of 9 and 3.
        for (var i = 0; i < 4; i++)
            Place(vehicle, ground.PointAt(i * 9 - 16, i * 3 - 4), 70);

        GalleryCamera.Create(ground.PointAt(0, 8), height: 50, distance: 120, azimuth: 210, fieldOfView: 20);
    }

    static void Place(string name, Vector3 position, float yaw) =>
        new SceneObject(name) { Position = position, Rotation = Turn.Yaw(yaw) }.AddModel(name);
}
