namespace Kestrova;

/// <summary>Nothing in the game uses this.</summary>
public static class SceneObjectExtension
{
    /// <summary>Makes an object that keeps the template's own place: below the source, or at the top of the scene.</summary>
    public static SceneObject InstantiateChild(this SceneObject source, Template template, bool toWorld) =>
        template.New(parent: toWorld ? null : source);
}
