namespace Kestrova;

/// Whether buttons do anything.
public static class InputManager
{
    public static bool isActive => true;
}
