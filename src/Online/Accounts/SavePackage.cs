/*
 * Turns a save into the text that GameService.Save sends, and the text that CloudSave.Compare
 * loads back into a save. Pack files the save under the player's key beside the secret word, and
 * Unpack undoes the layers in reverse order. Both work on local data only, which lets Pack run on
 * the request's thread.
 */
using System.IO.Compression;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Kestrova;

/// <summary>A save as it is sent: a document in Base64, compressed, and once more in Base64.</summary>
static class SavePackage
{
    const string Prefix = "sv2";
    const int MaxTextLength = 16 << 20;

    static readonly JsonSerializerOptions jsonOptions = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>A package without any save.</summary>
    public static string Empty => Wrap(new(), Settings.Text("saveWord"));

    static string Key(string player) => "player_data_" + player;

    public static string Pack(string player, string save, string secretWord)
    {
        var packed = new MemoryStream();
        // Closing the stream writes the last compressed bytes, so this must happen before the
        // buffer is read; leaveOpen keeps packed.Length usable afterwards.
        using (var zip = new ZLibStream(packed, CompressionLevel.Optimal, leaveOpen: true))
            zip.Write(Encoding.ASCII.GetBytes(Wrap(new() { [Key(player)] = save }, secretWord)));

        return Prefix + Convert.ToBase64String(packed.GetBuffer(), 0, (int)packed.Length);
    }

    static string Wrap(JsonObject saves, string secretWord) => Convert.ToBase64String(Encoding.UTF8.GetBytes(
        new JsonObject { ["data"] = saves, ["secret_word"] = secretWord }.ToJsonString(jsonOptions)));

    /// <summary>Null unless the package has this player's save. A package without the prefix isn't compressed.</summary>
    public static string? Unpack(string player, string package)
    {
        try
        {
            // Base64 of a document that starts with { starts with e, so it can't be mistaken for
            // the prefix.
            var text = package.StartsWith(Prefix, StringComparison.Ordinal) ? Inflate(package[Prefix.Length..]) : package;
            // A missing part gives null silently; a part of the wrong kind throws
            // InvalidOperationException, which is logged below.
            return JsonNode.Parse(Convert.FromBase64String(text))?["data"]?[Key(player)]?.GetValue<string>();
        }
        catch (Exception error) when (error is FormatException or InvalidDataException or JsonException or InvalidOperationException)
        {
            Game.Current.Log.Error($"A save of the services can't be read: {error.Message}");
            return null;
        }
    }

    static string Inflate(string packed)
    {
        using var zip = new ZLibStream(new MemoryStream(Convert.FromBase64String(packed)), CompressionMode.Decompress);
        var text = new MemoryStream();
        var part = new byte[4096];
        var size = zip.Read(part);
        while (size > 0)
        {
            text.Write(part, 0, size);
            // Checked after each part, so the text outgrows 16,777,216 bytes by 4096 at most.
            if (text.Length > MaxTextLength)
                throw new InvalidDataException("It is too large.");

            size = zip.Read(part);
        }

        return Encoding.ASCII.GetString(text.GetBuffer(), 0, (int)text.Length);
    }
}
