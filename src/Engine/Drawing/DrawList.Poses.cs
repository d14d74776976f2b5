namespace Engine;

/// <summary>Most things stand still: only what has moved is asked for its place at the end of a frame.</summary>
public sealed partial class DrawList
{
    /// <summary>Objects that moved in this frame.</summary>
    List<SceneObject> moved = [];

    /// <summary>Objects that moved in the previous frame. They come to rest in the picture now.</summary>
    List<SceneObject> settling = [];

    /// <summary>Off for a game that nobody looks at: no poses are stored for pictures.</summary>
    public bool IsRendered = true;

    /// <summary>Follows an object on which something is drawn, wherever it and those above it go.</summary>
    internal void Follow(SceneObject o)
    {
        for (var above = o; above != null; above = above.parentObject)
            above.isDrawn = true;

        MarkMoved(o);
    }

    internal void MarkMoved(SceneObject o)
    {
        if (!IsRendered || !o.isDrawn || o.awaitsPose)
            return;

        o.awaitsPose = true;
        moved.Add(o);
    }

    internal void StorePoses()
    {
        foreach (var o in moved)
        {
            o.awaitsPose = false;
            StorePose(o);
        }

        foreach (var o in settling)
            StorePose(o);

        settling.Clear();
        (moved, settling) = (settling, moved);
        foreach (var camera in cameras)
            camera.StorePose(game.FrameCount);
    }

    void StorePose(SceneObject o)
    {
        var frame = game.FrameCount;
        if (o.poseFrame == frame || !o.isDrawn || !o.inScene)
            return;

        o.poseFrame = frame;
        foreach (var index in o.componentLayout.IndexesOf<IInterpolated>())
            if (o.componentSlots[index].running)
                ((IInterpolated)o.componentSlots[index]).StorePose(frame);

        foreach (var child in o.childList)
            StorePose(child);
    }
}
