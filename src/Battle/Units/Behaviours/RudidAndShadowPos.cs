namespace Kestrova;

/// <summary>Nothing in the game uses this. The picture of a drone and its shadow.</summary>
public sealed class RudidAndShadowPos : Component
{
    public SceneObject? RudidSprite { get => field.NullIfDestroyed(); set; }
    public SceneObject? ShadowSprite { get => field.NullIfDestroyed(); set; }
}
