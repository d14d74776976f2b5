namespace Engine;

/// <summary>Most things stand still: only what has moved is asked for its place at the end of a frame.</summary>
public sealed partial class DrawList
{
    /// <summary>Objects that moved in this frame.</summary>
    List<SceneObject> moved = [];

    /// <summary>Objects that moved in the previous frame. They come to rest in the picture now.</summary>
    List<SceneObject> settling = [];

    /// <summary>Off for a game that nobody looks at: no transforms are stored for pictures.</summary>
    public bool IsRenderingEnabled = true;

    /// <summary>Marks an object as drawn: from now on its movements, and those of the objects above it, are stored for pictures.</summary>
    internal void TrackMovement(SceneObject o)
    {
        for (var above = o; above != null; above = above.parentObject)
            above.isDrawn = true;

        MarkMoved(o);
    }

    internal void MarkMoved(SceneObject o)
    {
        if (!IsRenderingEnabled || !o.isDrawn || o.isMarkedMoved)
            return;

        o.isMarkedMoved = true;
        moved.Add(o);
    }

    internal void StoreTransforms()
    {
        foreach (var o in moved)
        {
            o.isMarkedMoved = false;
            StoreTransforms(o);
        }

        foreach (var o in settling)
            StoreTransforms(o);

        settling.Clear();
        (moved, settling) = (settling, moved);
        foreach (var camera in cameras)
            camera.StoreTransform(game.FrameCount);
    }

    void StoreTransforms(SceneObject o)
    {
        var frame = game.FrameCount;
        if (o.transformStoredFrame == frame || !o.isDrawn || !o.isActiveWithParents)
            return;

        o.transformStoredFrame = frame;
        foreach (var index in o.componentTypes.IndexesOf<IInterpolated>())
            if (o.componentSlots[index].running)
                ((IInterpolated)o.componentSlots[index]).StoreTransform(frame);

        foreach (var child in o.childList)
            StoreTransforms(child);
    }
}
