namespace Kestrova;

/// <summary>Whether buttons do anything. They always do.</summary>
public static class InputManager
{
    public static bool isActive => true;
}
