/*
 * Fetches an object as XML: the steps wait for the web request, then hand the callback the parsed
 * result, or null for an empty text.
 */
namespace Kestrova;

/// Objects as XML on the web.
public sealed class iAssetPack : IASynchronizeProtocol
{
    public Steps GetObjectAsync(string path, Type type, Action<object?> callBack)
    {
        var request = Web.Get(path);
        yield return Wait.Until(request);
        callBack(request.Text == "" ? null : XmlForm.TryRead(request.Text, type));
    }

    public Steps SetObjectAsync(string path, object? obj, Type type, Action<object?> callBack) =>
        throw new NotImplementedException();
}
