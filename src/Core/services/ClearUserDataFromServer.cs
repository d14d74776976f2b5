namespace Kestrova;

/// Deletes everything that the services know of the player.
public static class ClearUserDataFromServer
{
    /// For whoever asks them to.
    public static readonly Signal<Action, Action> Wanted = new();

    /// They know nothing of who was never online.
    public static bool IsNeeded => !OnlineServices.AreOff && PersistentDataManager.currentPlayerId != "";

    public static void Execute(Action onSuccess, Action onFailure)
    {
        if (Wanted.IsHeard)
            Wanted.Raise(onSuccess, onFailure);
        else
            onSuccess();
    }
}
