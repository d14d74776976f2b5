namespace Kestrova;

/// <summary>The part of a mission that the player sees, as its layout file gives it. Nothing reads it.</summary>
public sealed class OcclusionArea : Component
{
    public Vector3 size;
    public Vector3 center;
}
