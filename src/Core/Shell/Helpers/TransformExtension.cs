namespace Kestrova;

/// <summary>Nothing in the game uses this.</summary>
public static class TransformExtension
{
    public static SceneObject[] GetChilds(this SceneObject parent) => [.. parent.Children];

    /// <summary>The index of the root's child that the object is, or stands in; -1 when it isn't below the root.</summary>
    public static int GetChildIndex(this SceneObject source, SceneObject root)
    {
        for (var o = source; o != null; o = o.Parent)
            if (o.Parent == root)
                return o.Index;

        return -1;
    }
}
