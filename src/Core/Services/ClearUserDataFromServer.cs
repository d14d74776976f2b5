namespace Kestrova;

/// <summary>Deletes everything that the services know of the player.</summary>
public static class ClearUserDataFromServer
{
    /// <summary>Raised to ask the services. The first action is for success, the second for failure.</summary>
    public static readonly Signal<Action, Action> Requested = new();

    /// <summary>The services know nothing of a player who was never online.</summary>
    public static bool IsNeeded => !OnlineServices.AreOff && PersistentDataManager.currentPlayerId != "";

    public static void Execute(Action onSuccess, Action onFailure)
    {
        if (Requested.HasHandlers)
            Requested.Raise(onSuccess, onFailure);
        else
            onSuccess();
    }
}
