namespace Kestrova;

/// Whether buttons do anything. They always do.
public static class InputManager
{
    public static bool isActive => true;
}
