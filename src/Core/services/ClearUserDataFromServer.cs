namespace Kestrova;

/// Deletes everything that the services know of the player.
public static class ClearUserDataFromServer
{
    /// Raised to ask the services. The first action is for success, the second for failure.
    public static readonly Signal<Action, Action> Wanted = new();

    /// The services know nothing of a player who was never online.
    public static bool IsNeeded => !OnlineServices.AreOff && PersistentDataManager.currentPlayerId != "";

    public static void Execute(Action onSuccess, Action onFailure)
    {
        if (Wanted.IsHeard)
            Wanted.Raise(onSuccess, onFailure);
        else
            onSuccess();
    }
}
