namespace Kestrova;

/// Deletes everything that the services know of the player.
public static class ClearUserDataFromServer
{
    /// For whoever asks them to.
    public static readonly Signal<Action, Action> Wanted = new();

    public static void Execute(Action onSuccess, Action onFailure)
    {
        if (Wanted.IsHeard)
            Wanted.Raise(onSuccess, onFailure);
        else
            onSuccess();
    }
}
