namespace Engine;

/// <summary>Where the player has moved to on each canvas: the focus returns there when a popup has closed or a list was filled anew.</summary>
sealed class FocusMemory
{
    /// <summary><paramref name="NewestCanvasNumber"/> is the highest <see cref="Canvas.Number"/> at that moment.</summary>
    public readonly record struct Place(Canvas Canvas, Control Control, string Name, Vector2 At, int NewestCanvasNumber);

    readonly List<Place> places = [];

    public void Keep(Place place)
    {
        places.RemoveAll(old => old.Canvas == place.Canvas || old.Canvas.IsGone);
        places.Add(place);
    }

    /// <summary>Returns the latest place on these canvases. Null when one of them is newer than that: it begins at its own first control.</summary>
    public Place? Last(HashSet<Canvas> among)
    {
        var last = places.FindLastIndex(place => among.Contains(place.Canvas));
        return last < 0 || among.Any(canvas => canvas.Number > places[last].NewestCanvasNumber) ? null : places[last];
    }
}
