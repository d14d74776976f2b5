namespace Kestrova;

/// <summary>Where missions lie on a map, as shares of its sides.</summary>
static class MissionPlaces
{
    const int StepsPerBend = 16;

    static readonly Vector2[] frontLine =
        [
            new(0.08f, 0.88f), new(0.19f, 0.70f), new(0.11f, 0.47f), new(0.24f, 0.30f), new(0.38f, 0.45f), new(0.41f, 0.74f), new(0.56f, 0.87f),
            new(0.66f, 0.66f), new(0.58f, 0.40f), new(0.73f, 0.25f), new(0.89f, 0.40f), new(0.84f, 0.62f), new(0.92f, 0.86f),
        ];
    static readonly Vector2[] story = [new(0.12f, 0.32f), new(0.25f, 0.62f), new(0.42f, 0.80f), new(0.54f, 0.48f), new(0.72f, 0.32f), new(0.86f, 0.70f)];

    /// <summary>Places missions at equal distances along the route of their mode. Every second chapter has the route mirrored.</summary>
    public static Vector2[] GetPlaces(int count, eCampaignType tier, GameMode mode)
    {
        var bends = mode == GameMode.StoryMode ? story : frontLine;
        Vector2[] route = [bends[0], .. Curve(bends, 0, bends.Length - 1)];
        var distances = new float[route.Length];
        for (var i = 1; i < route.Length; i++)
            distances[i] = distances[i - 1] + ((route[i] - route[i - 1]) * MissionCampaign.PageSize).Length();

        return
        [
            .. from i in Enumerable.Range(0, count)
               let distance = distances[^1] * (count == 1 ? 0.5f : i / (count - 1f))
               let place = route[Array.FindLastIndex(distances, length => length <= distance)]
               select (int)tier % 2 == 0 ? place with { X = 1 - place.X } : place,
        ];
    }

    /// <summary>Points of a Catmull-Rom curve from one of the places to a later one, without the first.</summary>
    public static IEnumerable<Vector2> Curve(Vector2[] places, int from, int to)
    {
        for (var i = from; i < to; i++)
        {
            var before = PlaceAt(i - 1);
            var start = places[i];
            var end = places[i + 1];
            var after = PlaceAt(i + 2);
            var control1 = start + (end - before) / 6;
            var control2 = end - (after - start) / 6;
            for (var step = 1; step <= StepsPerBend; step++)
            {
                var t = (float)step / StepsPerBend;
                var remainder = 1 - t;
                yield return remainder * remainder * remainder * start + 3 * remainder * t * (remainder * control1 + t * control2) + t * t * t * end;
            }
        }

        Vector2 PlaceAt(int i) => places[Math.Clamp(i, 0, places.Length - 1)];
    }
}
