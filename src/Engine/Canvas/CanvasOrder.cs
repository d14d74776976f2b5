namespace Engine;

/// <summary>Orders canvases by layer, then by order, then as they stand in the scene.</summary>
static class CanvasOrder
{
    public static bool IsBehind(Canvas canvas, Canvas other)
    {
        if (canvas.Layer != other.Layer)
            return canvas.Layer < other.Layer;

        return canvas.Order != other.Order ? canvas.Order < other.Order : IsBefore(canvas.Owner, other.Owner);
    }

    static bool IsBefore(SceneObject one, SceneObject other)
    {
        var depth = GetDepth(one);
        var otherDepth = GetDepth(other);
        var oneAbove = one;
        var otherAbove = other;
        for (var level = depth; level > otherDepth; level--)
            oneAbove = oneAbove.parentObject!;

        for (var level = otherDepth; level > depth; level--)
            otherAbove = otherAbove.parentObject!;

        if (oneAbove == otherAbove)   // one stands inside the other
            return oneAbove == one;

        while (oneAbove.parentObject != otherAbove.parentObject)
        {
            oneAbove = oneAbove.parentObject!;
            otherAbove = otherAbove.parentObject!;
        }

        return oneAbove.Index < otherAbove.Index;
    }

    static int GetDepth(SceneObject o) => o.parentObject is null ? 0 : GetDepth(o.parentObject) + 1;
}
