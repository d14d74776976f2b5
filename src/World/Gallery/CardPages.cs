using System.Collections.Immutable;

namespace Kestrova.World;

/// <summary>
/// Each place at each hour, as the cards of its missions show it. The pictures are shipped, since drawing a whole place
/// takes a moment: ./play --gallery card/Sadir_Dawn --size 1380x750 --shot data/Places/Sadir_Dawn.jpg
/// </summary>
[InitializedAtStart]
static class CardPages
{
    static readonly ImmutableArray<Scene> all =
    [
        .. from place in Places.All
           from time in Enum.GetValues<Daytime>()
           from weather in Enum.GetValues<Weather>()
           select new Scene($"Gallery/card/{place.GetSceneName(time, weather)}", () =>
           {
               Game.Current.Drawing.Detail = Detail.Best;
               place.Show(time, weather);
               GalleryCamera.Create(Game.Current.Drawing.Ground!.PointAt(0, 4), height: 170, distance: 330, azimuth: 205, fieldOfView: 9);
           }),
    ];
}
