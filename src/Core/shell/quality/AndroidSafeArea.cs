namespace Kestrova;

/// Nothing in the game uses this. The part of the screen that no camera hole or round corner covers.
public static class AndroidSafeArea
{
    /// Left, bottom, width and height in pixels. Nothing covers a window.
    public static Vector4 safeArea => new(0, 0, Screen.Width, Screen.Height);
}
