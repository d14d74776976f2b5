using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// What all shaders of one view share; the same fields stand in view.glsl.
[StructLayout(LayoutKind.Sequential)]
struct ViewBlock
{
    public const uint Place = 0;

    public Matrix4x4 World, Light;
    public Vector4 ToSun, Sun, Sky, Bounce, Fog;

    /// Fog grows with depth: depth * X + Y. Z is the water's level, W the time.
    public Vector4 Air;
    public Vector4 Eye, ToEye, Halfway, Right, Up;
    public Vector4 Light0, Light1, Light2, Light3, Colour0, Colour1, Colour2, Colour3;
}
