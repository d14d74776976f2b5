using System.Text;
using System.Xml;
using System.Xml.Serialization;

namespace Kestrova;

/// The text of a save. Characters that XML can't hold, as in a name that was pasted, are written as references.
public static class SaveText
{
    static readonly XmlWriterSettings written = new() { Indent = true, CheckCharacters = false, NewLineChars = "\n" };
    static readonly XmlReaderSettings read = new()
    {
        CheckCharacters = false,
        DtdProcessing = DtdProcessing.Prohibit,
        IgnoreWhitespace = false,
    };

    static class Of<T>
    {
        public static readonly XmlSerializer Serializer = new(typeof(T));
    }

    public static string Write<T>(T record)
    {
        var text = new StringBuilder();
        using (var writer = XmlWriter.Create(text, written))
            Of<T>.Serializer.Serialize(writer, record);
        return text.ToString();
    }

    /// Throws an InvalidOperationException for a text that is none of a save.
    public static T Read<T>(string xml)
    {
        using var reader = XmlReader.Create(new StringReader(xml), read);
        return (T)Of<T>.Serializer.Deserialize(reader)!;
    }
}
