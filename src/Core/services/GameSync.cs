namespace Kestrova;

/// Keeps the progress on the server.
public static class GameSync
{
    public static void SaveGameOnServer(Action? finishedSaveCallback = null, Action? finishedSaveCallbackFailed = null) { }
}
