using System.Text;
using System.Xml;
using System.Xml.Serialization;

namespace Kestrova;

/// <summary>Nothing in the game uses this. Objects as XML, by their public fields and properties.</summary>
public static class XmlForm
{
    /// <summary>Throws an InvalidOperationException for a text that is no such object.</summary>
    public static object? Read(string text, Type type)
    {
        using var reader = XmlReader.Create(new StringReader(text.TrimStart('\uFEFF')));   // resolves no external entities
        return new XmlSerializer(type).Deserialize(reader);
    }

    /// <summary>Like <see cref="Read"/>, but returns null with a warning for what can't be read.</summary>
    public static object? TryRead(string? text, Type type)
    {
        try
        {
            return text is null ? null : Read(text, type);
        }
        catch (InvalidOperationException error)
        {
            Game.Current.Log.Warn($"This is no {type.Name}: {error.InnerException?.Message ?? error.Message}");
            return null;
        }
    }

    public static string Write(object? obj, Type type)
    {
        using var text = new Utf8StringWriter();
        new XmlSerializer(type).Serialize(text, obj);
        return text.ToString();
    }

    sealed class Utf8StringWriter : StringWriter
    {
        public override Encoding Encoding => Encoding.UTF8;
    }
}
