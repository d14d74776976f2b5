using System.Xml;
using System.Xml.Serialization;

namespace Kestrova;

/// Reads objects from XML in the web.
public sealed class iWeb : IASynchronizeProtocol
{
    static readonly XmlReaderSettings safe = new() { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null };

    /// None when nothing came. What is no such object ends the task with an error.
    public Steps GetObjectAsync(string path, Type type, Action<object?> callBack)
    {
        var reply = Web.Get(path);
        yield return Wait.Until(reply);
        callBack(reply.Succeeded && reply.Text.Length > 0 ? Read(reply.Text, type) : null);
    }

    static object? Read(string text, Type type)
    {
        using var reader = XmlReader.Create(new StringReader(text), safe);
        return new XmlSerializer(type).Deserialize(reader);
    }

    public Steps SetObjectAsync(string path, object obj, Type type, Action<object?> callBack) =>
        throw new NotImplementedException();
}
