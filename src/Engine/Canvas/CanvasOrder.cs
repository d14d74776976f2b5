namespace Engine;

/// <summary>By layer, then by order, then as they stand in the scene.</summary>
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
        var a = Depth(one);
        var b = Depth(other);
        var oneAbove = one;
        var otherAbove = other;
        for (; a > b; a--)
            oneAbove = oneAbove.parent!;

        for (; b > a; b--)
            otherAbove = otherAbove.parent!;

        if (oneAbove == otherAbove)   // one stands inside the other
            return oneAbove == one;

        while (oneAbove.parent != otherAbove.parent)
        {
            oneAbove = oneAbove.parent!;
            otherAbove = otherAbove.parent!;
        }

        return oneAbove.Index < otherAbove.Index;
    }

    static int Depth(SceneObject o) => o.parent is null ? 0 : Depth(o.parent) + 1;
}
