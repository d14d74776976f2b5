using System.Text;
using System.Xml;
using System.Xml.Linq;
using System.Xml.Serialization;

namespace Kestrova;

/// <summary>The text of a save. Characters that XML can't hold, as in a name that was pasted, are written as references.</summary>
public static class SaveText
{
    static readonly XmlWriterSettings writerSettings = new() { Indent = true, CheckCharacters = false, NewLineChars = "\n" };
    static readonly XmlReaderSettings readerSettings = new()
    {
        CheckCharacters = false,
        DtdProcessing = DtdProcessing.Prohibit,
        IgnoreWhitespace = false,
    };

    static class SerializerCache<T>
    {
        public static readonly XmlSerializer Serializer = new(typeof(T));
    }

    public static string Write<T>(T record)
    {
        var text = new StringBuilder();
        using (var writer = XmlWriter.Create(text, writerSettings))
            SerializerCache<T>.Serializer.Serialize(writer, record);

        return text.ToString();
    }

    /// <summary>Throws an InvalidOperationException for a text that isn't a save. Names that only another version of the game knows are left out.</summary>
    public static T Read<T>(string xml)
    {
        try
        {
            using var reader = XmlReader.Create(new StringReader(xml), readerSettings);
            return (T)SerializerCache<T>.Serializer.Deserialize(reader)!;
        }
        catch (InvalidOperationException error) when (error.InnerException is InvalidOperationException)   // an unknown name in an enumeration
        {
            return ReadKnown<T>(xml);
        }
    }

    static T ReadKnown<T>(string xml)
    {
        try
        {
            var save = XElement.Load(XmlReader.Create(new StringReader(xml), readerSettings));
            RemoveUnknownNames(save, typeof(T));
            return (T)SerializerCache<T>.Serializer.Deserialize(save.CreateReader())!;
        }
        catch (XmlException damage)   // the text is damaged, too, after the unknown name
        {
            throw new InvalidOperationException(damage.Message, damage);
        }
    }

    /// <summary>Leaves out names that an enumeration doesn't know. In a list, where positions matter, the enumeration's first member replaces them.</summary>
    static void RemoveUnknownNames(XElement record, Type type)
    {
        var itemType = type.IsArray ? type.GetElementType() : type.GenericTypeArguments.FirstOrDefault();
        foreach (var part in record.Elements().ToArray())
        {
            var partType = itemType ?? type.GetField(part.Name.LocalName)?.FieldType;
            if (partType is null || (partType.IsEnum && Enum.TryParse(partType, part.Value, out _)))
                continue;

            if (!partType.IsEnum)
                RemoveUnknownNames(part, partType);
            else if (itemType is null)
                part.Remove();
            else
                part.Value = $"{Enum.ToObject(partType, 0)}";
        }
    }
}
