using System.IO.Compression;
using System.Text;
using System.Text.Json;
using System.Xml;

namespace Services;

/// <summary>What a save says about itself: the version it was made from.</summary>
sealed record SaveContent(string Token)
{
    const string Marker = "sv2";
    const int MaxTextLength = 1 << 20;
    const int MaxTokenLength = 1000;

    /// <summary>Ten times what a player has who owns everything.</summary>
    const int MaxUnpackedBytes = 2 << 20;

    /// <summary>Nesting depth of the XML. The game's own saves have eight levels.</summary>
    const int MaxDepth = 100;

    /// <summary>Reads a save; null unless it is whole, this player's, and made by the game.</summary>
    public static SaveContent? Read(string packed, string player, string secretWord)
    {
        // 'FromBase64String' ignores white space, but a line break would spoil the JSON string in which the game gets its save back.
        if (packed.Length is 0 or > MaxTextLength || packed.AsSpan().ContainsAny(" \t\r\n"))
            return null;

        try
        {
            var text = packed.StartsWith(Marker) ? Unpack(packed[Marker.Length..]) : packed;
            using var document = JsonDocument.Parse(Convert.FromBase64String(text));
            return document.RootElement.GetProperty("secret_word").GetString() == secretWord
                ? Read(document.RootElement.GetProperty("data").GetProperty("player_data_" + player).GetString() ?? "")
                : null;
        }
        catch (Exception problem) when (problem is FormatException or InvalidDataException or JsonException or KeyNotFoundException
            or InvalidOperationException or XmlException)
        {
            return null;
        }
    }

    static string Unpack(string packed)
    {
        using var unpacking = new ZLibStream(new MemoryStream(Convert.FromBase64String(packed)), CompressionMode.Decompress);
        var text = new MemoryStream();
        var part = new byte[64 * 1024];
        while (true)
        {
            var length = unpacking.Read(part);
            if (length == 0)
                return Encoding.ASCII.GetString(text.GetBuffer(), 0, (int)text.Length);

            text.Write(part, 0, length);
            if (text.Length > MaxUnpackedBytes)
                throw new InvalidDataException();
        }
    }

    static SaveContent? Read(string xml)
    {
        using var reader = XmlReader.Create(new StringReader(xml), new() { CheckCharacters = false });
        var name = "";
        string? token = null;
        while (reader.Read())
            if (reader.NodeType == XmlNodeType.Element)
                name = reader.Depth switch { 1 => reader.Name, > MaxDepth => throw new XmlException(), _ => "" };
            else if (reader.NodeType == XmlNodeType.Text && name == "versionToken")
                token = reader.Value;

        return token is { Length: <= MaxTokenLength } ? new(token) : null;
    }
}
