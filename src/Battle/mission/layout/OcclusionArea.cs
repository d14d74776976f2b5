namespace Kestrova;

/// The part of a mission that the player sees, as its layout file gives it. Nothing reads it.
public sealed class OcclusionArea : Component
{
    public Vector3 size, center;
}
