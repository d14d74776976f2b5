namespace Engine;

/// Most things stand still: only what has moved is asked for its place at the end of a frame.
public sealed partial class DrawList
{
    /// Objects that moved in this frame, and in the previous one: these come to rest in the picture now.
    List<SceneObject> moved = [], settling = [];

    /// Off for a game that nobody looks at: it needs no places for pictures.
    public bool IsSeen = true;

    /// Follows an object on which something is drawn, wherever it and those above it go.
    internal void Follow(SceneObject o)
    {
        for (var above = o; above != null; above = above.parent)
            above.isDrawn = true;
        Moved(o);
    }

    internal void Moved(SceneObject o)
    {
        if (!IsSeen || !o.isDrawn || o.awaitsPose)
            return;
        o.awaitsPose = true;
        moved.Add(o);
    }

    internal void TakePoses()
    {
        foreach (var o in moved)
        {
            o.awaitsPose = false;
            TakePose(o);
        }
        foreach (var o in settling)
            TakePose(o);
        settling.Clear();
        (moved, settling) = (settling, moved);
        foreach (var camera in cameras)
            camera.TakePose(game.frame);
    }

    void TakePose(SceneObject o)
    {
        var frame = game.frame;
        if (o.posedAt == frame || !o.isDrawn || !o.inScene)
            return;
        o.posedAt = frame;
        foreach (var at in o.layout.PlacesOf<IPosed>())
            if (o.components[at].running)
                ((IPosed)o.components[at]).TakePose(frame);
        foreach (var child in o.children)
            TakePose(child);
    }
}
