namespace Engine;

/// Where the focus was on each canvas: it comes back there when a popup has closed or a list was filled anew.
sealed class FocusMemory
{
    readonly List<(Canvas Canvas, Vector2 At)> places = [];

    public void Keep(Canvas canvas, Vector2 at)
    {
        places.RemoveAll(place => place.Canvas == canvas || place.Canvas.IsGone);
        places.Add((canvas, at));
    }

    /// The latest of them that is among the given canvases.
    public (Canvas Canvas, Vector2 At)? Last(HashSet<Canvas> among)
    {
        var last = places.FindLastIndex(place => among.Contains(place.Canvas));
        return last < 0 ? null : places[last];
    }
}
