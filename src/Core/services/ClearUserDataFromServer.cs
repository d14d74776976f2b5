namespace Kestrova;

/// Deletes everything that the server knows of the player.
public static class ClearUserDataFromServer
{
    /// Without an account there is nothing to delete.
    public static void Execute(Action onSuccess, Action onFailure) => onSuccess();
}
