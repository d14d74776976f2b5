namespace Kestrova;

/// Where missions lie on a map, as shares of its sides.
static class MissionPlaces
{
    const int StepsOfBend = 16;

    static readonly Vector2[]
        frontLine =
        [
            new(.08f, .88f), new(.19f, .70f), new(.11f, .47f), new(.24f, .30f), new(.38f, .45f), new(.41f, .74f), new(.56f, .87f),
            new(.66f, .66f), new(.58f, .40f), new(.73f, .25f), new(.89f, .40f), new(.84f, .62f), new(.92f, .86f),
        ],
        story = [new(.12f, .32f), new(.25f, .62f), new(.42f, .80f), new(.54f, .48f), new(.72f, .32f), new(.86f, .70f)];

    /// Equally far apart on the way of their mode, which every second chapter takes from the other side.
    public static Vector2[] Of(int count, eCampaignType tier, GameMode mode)
    {
        var bends = mode == GameMode.StoryMode ? story : frontLine;
        Vector2[] way = [bends[0], .. Curve(bends, 0, bends.Length - 1)];
        var gone = new float[way.Length];
        for (var i = 1; i < way.Length; i++)
            gone[i] = gone[i - 1] + ((way[i] - way[i - 1]) * MissionCampaign.Size).Length();
        return
        [
            .. from i in Enumerable.Range(0, count)
               let distance = gone[^1] * (count == 1 ? .5f : i / (count - 1f))
               let place = way[Array.FindLastIndex(gone, passed => passed <= distance)]
               select (int)tier % 2 == 0 ? place with { X = 1 - place.X } : place,
        ];
    }

    /// Points of a smooth line from one of the places to a later one, without the first.
    public static IEnumerable<Vector2> Curve(Vector2[] places, int from, int to)
    {
        for (var i = from; i < to; i++)
        {
            var (before, start, end, after) = (At(i - 1), places[i], places[i + 1], At(i + 2));
            var (one, two) = (start + (end - before) / 6, end - (after - start) / 6);
            for (var step = 1; step <= StepsOfBend; step++)
            {
                var (t, rest) = ((float)step / StepsOfBend, 1 - (float)step / StepsOfBend);
                yield return rest * rest * rest * start + 3 * rest * t * (rest * one + t * two) + t * t * t * end;
            }
        }

        Vector2 At(int i) => places[Math.Clamp(i, 0, places.Length - 1)];
    }
}
