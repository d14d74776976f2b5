namespace Kestrova;

/// Trouble that players send each other, by its name. Each is handed out once.
public sealed class SabotageController
{
    readonly PresentPost post = new(new("sabotage", "sabotage_type"));
    bool isFetching;

    /// A list that couldn't be fetched is an empty one. Whoever asks again has to wait for it.
    public void GetSabotages(Action<List<Present>> callback)
    {
        if (isFetching)
            throw new PresentException("Can only call get sabotage once per request");
        isFetching = true;
        post.List(list => post.TakeAll(list, () => HandOut(list)), () => HandOut([]));

        void HandOut(List<Present> list)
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

    /// The callback tells only that the service was asked.
    public void SendSabotage(string userId, string sabotageId, Action callback) => post.Send(userId, sabotageId, callback, callback);
}
