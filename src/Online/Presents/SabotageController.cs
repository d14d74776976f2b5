namespace Kestrova;

/// <summary>Nothing in the game uses this. Sabotage that players send each other, named by its type. Each is handed out once.</summary>
public sealed class SabotageController
{
    readonly PlayerMessagePost post = new(new("sabotage", "sabotage_type"));
    bool isFetching;

    /// <summary>Fetches the player's sabotage and removes it from the service. Throws while a fetch is running; a failed fetch gives an empty list.</summary>
    public void GetSabotages(Action<List<PlayerMessage>> callback)
    {
        if (isFetching)
            throw new PresentDeliveryException("Can only call get sabotage once per request");

        isFetching = true;
        post.List(list => post.TakeAll(list, () => HandOut(list)), () => HandOut([]));

        void HandOut(List<PlayerMessage> list)
        {
            try
            {
                callback(list);
            }
            finally
            {
                isFetching = false;
            }
        }
    }

    /// <summary>Calls back after a failure, too.</summary>
    public void SendSabotage(string userId, string sabotageId, Action callback) => post.Send(userId, sabotageId, callback, callback);
}
