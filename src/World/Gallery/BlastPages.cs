/*
 * Builds one scene for each of day, dusk and night, all with the same grid of explosions beside a
 * truck for scale. Show sets atmosphere and ground first, because the placements take their points
 * from that ground.
 */
namespace Kestrova.World;

/// <summary>Blasts of three sizes, each row from its flash to its last smoke, one second after the page has opened.</summary>
[InitializedAtStart]
static class BlastPages
{
    static readonly float[] sizes = [1, 2.4f, 4.5f];
    static readonly float[] ages = [0.06f, 0.25f, 0.6f, 1.2f, 2.2f, 3.6f];

    static readonly Scene[] pages =
    [
        .. from time in new[] { Daytime.Day, Daytime.Dusk, Daytime.Night }
           select new Scene($"Gallery/blasts/{time.ToString().ToLowerInvariant()}", () => Show(time)),
    ];

    static void Show(Daytime time)
    {
        Game.Current.Drawing.Atmosphere = Sadir.Place.DayAtmosphere.WithDaytime(time);
        var ground = new Ground();
        Game.Current.Drawing.Ground = ground;
        // Sizes run along z (34, 7, -20) and ages along x, from 60 down to -60. Each effect gets
        // its age less one second: 0.25 becomes -0.75, so it is 0.25 old once the page has run for
        // a second.
        foreach (var (row, size) in sizes.Index())
            foreach (var (column, age) in ages.Index())
                ScenePlacement.AddAgedEffect<Explosion>(ground.PointAt(60 - column * 24, 34 - row * 27), age - 1, blast => blast.Size = size);

        ScenePlacement.AddModel("Truck", 0, 20, yaw: 90);
        GalleryCamera.Create(ground.PointAt(0, 2), height: 430, distance: 430, azimuth: 180, fieldOfView: 8);
    }
}
