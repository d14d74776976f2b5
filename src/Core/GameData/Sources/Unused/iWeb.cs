namespace Kestrova;

/// <summary>Nothing in the game uses this. Reads objects that are stored as XML on the web.</summary>
public class iWeb : IASynchronizeProtocol
{
    /// <summary>The callback gets null when nothing came. A reply that isn't such an object ends the task with an error.</summary>
    public Steps GetObjectAsync(string path, Type type, Action<object?> callBack)
    {
        var reply = Web.Get(path);
        yield return Wait.Until(reply);
        callBack(reply.Succeeded && reply.Text.Length > 0 ? XmlForm.Read(reply.Text, type) : null);
    }

    public Steps SetObjectAsync(string path, object? obj, Type type, Action<object?> callBack) =>
        throw new NotImplementedException();
}
