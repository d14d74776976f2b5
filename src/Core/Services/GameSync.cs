namespace Kestrova;

/// <summary>Saves the progress on the services.</summary>
public static class GameSync
{
    /// <summary>Raised to send the progress. The first action tells that it has arrived, the second that it is only on this machine for now.</summary>
    public static readonly Signal<Action?, Action?> SaveRequested = new();

    public static void SaveGameOnServer(Action? finishedSaveCallback = null, Action? finishedSaveCallbackFailed = null) =>
        SaveRequested.Raise(finishedSaveCallback, finishedSaveCallbackFailed);
}
