namespace Kestrova;

/// Lets a unit be lured by noise.
public sealed class DistractScript : Component
{
    /// How far around the noise it looks about.
    public float distractOffset = 5;

    public Vector3 GetDistractPos(Vector3 center) => center;
}
