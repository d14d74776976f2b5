namespace Kestrova;

/// Messages and gifts for the player.
public static class InboxSystemController
{
    public static void Initialize() { }
}
