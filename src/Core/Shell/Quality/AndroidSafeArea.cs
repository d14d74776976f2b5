namespace Kestrova;

/// <summary>Nothing in the game uses this. The part of the screen that no camera hole or round corner covers.</summary>
public static class AndroidSafeArea
{
    /// <summary>Left, bottom, width and height in pixels. Nothing covers a window.</summary>
    public static Vector4 safeArea => new(0, 0, Screen.Width, Screen.Height);
}
