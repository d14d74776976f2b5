using System.Collections.Immutable;

namespace Kestrova.World;

/// <summary>All places at all hours, as scenes to load under those of the missions.</summary>
[InitializedAtStart]
static class Places
{
    public static readonly ImmutableArray<Place> All = [Sadir.Place, Lomna.Place, Oster.Place, Velga.Place, Karvel.Place];

    static readonly ImmutableArray<Scene> scenes =
    [
        .. from place in All
           from time in Enum.GetValues<Daytime>()
           from weather in Enum.GetValues<Weather>()
           select new Scene(place.GetSceneName(time, weather), () => place.Show(time, weather)),
    ];
}
