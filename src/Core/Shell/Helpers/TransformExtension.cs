namespace Kestrova;

/// <summary>Nothing in the game uses this.</summary>
public static class TransformExtension
{
    public static SceneObject[] GetChilds(this SceneObject parent) => [.. parent.Children];

    /// <summary>The index of the root's child that is or contains the source; -1 when the source isn't below the root.</summary>
    public static int GetChildIndex(this SceneObject source, SceneObject root)
    {
        for (var o = source; o != null; o = o.Parent)
            if (o.Parent == root)
                return o.Index;

        return -1;
    }
}
