namespace Kestrova;

/// Nothing in the game uses this.
public static class SceneObjectExtension
{
    /// Makes an object that keeps the template's own place: below the source, or at the top of the scene.
    public static SceneObject InstantiateChild(this SceneObject source, Template template, bool toWorld) =>
        template.New(parent: toWorld ? null : source);
}
