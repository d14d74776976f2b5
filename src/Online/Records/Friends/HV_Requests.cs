using Brevix;

namespace Kestrova;

/// <summary>Requests of one kind, in the order in which they arrived.</summary>
public abstract class HV_Requests<T> where T : HV_Request
{
    public readonly List<T> requestList = [];

    /// <summary>The number of requests that the player hasn't answered yet.</summary>
    public int PendingReplies => requestList.Count(request => !request.bReplied);

    /// <summary>Adds or updates a request, and returns its index. A request without an id or a sender is left out: -1.</summary>
    protected int Add(string? id, BXUser? sender, Func<T> create, Action<T> refresh)
    {
        if (string.IsNullOrEmpty(id) || sender is null)
            return -1;

        var index = requestList.FindIndex(request => request.id == id);
        if (index >= 0)
        {
            refresh(requestList[index]);
            return index;
        }

        var request = create();
        refresh(request);
        requestList.Add(request);
        return requestList.Count - 1;
    }

    public T? Find(string? id) => requestList.Find(request => request.id == id);

    public virtual void Clear() => requestList.Clear();
}
