namespace Kestrova;

/// The part of a mission that the player sees, as its layout file knows it.
public sealed class OcclusionArea : Component
{
    public Vector3 size, center;
}
