namespace Kestrova;

/// Keeps the progress on the server.
public static class GameSync
{
    public static void SaveGameOnServer() { }
}
