namespace Kestrova;

/// Keeps the progress on the services.
public static class GameSync
{
    /// Raised to send the progress. The first action tells that it has arrived, the second that it is only on this machine for now.
    public static readonly Signal<Action?, Action?> Wanted = new();

    public static void SaveGameOnServer(Action? finishedSaveCallback = null, Action? finishedSaveCallbackFailed = null) =>
        Wanted.Raise(finishedSaveCallback, finishedSaveCallbackFailed);
}
