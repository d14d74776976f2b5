/*
 * Builds one scene per place that shows craters and shell marks on open ground and on a road.
 * Positions, sizes and forms all follow from the loop index, so a page looks the same each time it
 * opens.
 */
namespace Kestrova.World;

/// <summary>What shells and bombs leave behind, on the ground of each place.</summary>
[InitializedAtStart]
static class CraterPages
{
    static readonly Scene[] pages =
    [
        .. new[] { Sadir.Place, Lomna.Place, Oster.Place, Velga.Place, Karvel.Place }
            .Select(place => new Scene($"Gallery/craters/{place.Name.ToLowerInvariant()}", () => Show(place))),
    ];

    static void Show(Place place)
    {
        Game.Current.Drawing.Atmosphere = place.DayAtmosphere;
        var ground = new Ground();
        Game.Current.Drawing.Ground = ground;
        ground.Road([new(-80, -12), new(0, -12), new(80, -12)], 9, 0x5a5650);
        // Integer division makes three rows of eight, growing from 2.5 to 6.1. Crater 17 lands at
        // x 20, z -12, on the road.
        for (var i = 0; i < 24; i++)
            ground.Crater(new(28 - i % 8 * 8, 0, 14 - i / 8 * 13), 2.5f + i / 8 * 1.8f, form: i);

        for (var i = 0; i < 60; i++)
            ground.ShellMark(new(34 - i * 17 % 68, 0, 20 - i * 7 % 40), 0.8f + i % 5 * 0.15f, form: i);

        ScenePlacement.AddModel("Marine", 0, 8, yaw: 150);
        ScenePlacement.AddModel("Truck", 14, -19, yaw: 90);
        GalleryCamera.Create(ground.PointAt(0, 0), height: 430, distance: 430, azimuth: 180, fieldOfView: 5);
    }
}
