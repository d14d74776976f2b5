using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// One entry of a preference file: length, checksum, key, kind and value. Damage and a cut-off end are noticed.
static class PrefRecord
{
    enum Kind : byte { Deleted, Text, Integer, Real, End }

    public static void Write(Stream to, string key, object? value)
    {
        using var body = new MemoryStream();
        using (var writer = new BinaryWriter(body, Encoding.UTF8, true))
        {
            writer.Write(key);
            switch (value)
            {
                case string text: writer.Write((byte)Kind.Text); writer.Write(text); break;
                case int number: writer.Write((byte)Kind.Integer); writer.Write(number); break;
                case float number: writer.Write((byte)Kind.Real); writer.Write(number); break;
                default: writer.Write((byte)Kind.Deleted); break;
            }
        }
        Write(to, body.GetBuffer().AsSpan(0, (int)body.Length));
    }

    public static void WriteEnd(Stream to) => Write(to, [0, (byte)Kind.End]);

    static void Write(Stream to, ReadOnlySpan<byte> body)
    {
        Span<byte> head = stackalloc byte[8];
        BitConverter.TryWriteBytes(head, body.Length);
        BitConverter.TryWriteBytes(head[4..], Checksum(body));
        to.Write(head);
        to.Write(body);
    }

    static uint Checksum(ReadOnlySpan<byte> body) => BitConverter.ToUInt32(SHA256.HashData(body));

    /// Everything up to the first damage; complete when the end mark was reached.
    public static List<(string Key, object? Value)> ReadAll(byte[] file, out bool complete)
    {
        var read = new List<(string, object?)>();
        complete = false;
        for (var at = 0; at + 8 <= file.Length;)
        {
            var length = BitConverter.ToInt32(file, at);
            if (length <= 0 || length > file.Length - at - 8)
                break;
            var body = file.AsSpan(at + 8, length);
            if (Checksum(body) != BitConverter.ToUInt32(file, at + 4))
                break;
            using var reader = new BinaryReader(new MemoryStream(file, at + 8, length));
            var key = reader.ReadString();
            var kind = (Kind)reader.ReadByte();
            if (kind == Kind.End)
            {
                complete = true;
                break;
            }
            read.Add((key, kind switch
            {
                Kind.Text => reader.ReadString(),
                Kind.Integer => reader.ReadInt32(),
                Kind.Real => reader.ReadSingle(),
                _ => null,
            }));
            at += 8 + length;
        }
        return read;
    }
}
