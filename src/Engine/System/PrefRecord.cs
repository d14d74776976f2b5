/*
 * Turns preference changes into byte records and back, so that PrefStore can append them to a
 * journal or join them into a snapshot. Make puts a header with length and checksum before a body
 * of key, kind and value. ReadAll walks through a file and asks GetBodyLength where a record
 * begins, so reading can go on behind a damaged stretch. ToBytes and ReadAll must keep to the same
 * order and types of fields.
 */
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>One entry of a preference file: length, checksum, key, kind and value.</summary>
static class PrefRecord
{
    /// <summary>
    /// Four bytes of body length, then four of checksum; the stored length doesn't count these
    /// eight.
    /// </summary>
    const int HeaderSize = 8;

    /// <summary>
    /// The numbers are stored in files, so new kinds belong at the end: moving one would change
    /// what existing records mean.
    /// </summary>
    enum Kind : byte { Deleted, Text, Integer, Real, End }

    /// <summary>Stands behind the last entry of a whole file.</summary>
    public static ReadOnlySpan<byte> End => Make("", writer => writer.Write((byte)Kind.End));

    public static ReadOnlySpan<byte> ToBytes(string key, object? value) => Make(key, writer =>
    {
        switch (value)
        {
            case string text:
                writer.Write((byte)Kind.Text);
                writer.Write(text);
                break;
            case int number:
                writer.Write((byte)Kind.Integer);
                writer.Write(number);
                break;
            case float number:
                writer.Write((byte)Kind.Real);
                writer.Write(number);
                break;
            default:
                writer.Write((byte)Kind.Deleted);
                break;
        }
    });

    static ReadOnlySpan<byte> Make(string key, Action<BinaryWriter> writeValue)
    {
        using var memory = new MemoryStream();
        using var writer = new BinaryWriter(memory, Encoding.UTF8);
        // Room for the header, which can be filled only once the body is complete. With the key
        // "a" and the int 5 the body takes 1 + 1 + 1 + 4 = 7 bytes, and the record 15.
        writer.Write(new byte[HeaderSize]);
        writer.Write(key);
        writeValue(writer);
        var record = memory.GetBuffer().AsSpan(0, (int)memory.Length);
        BitConverter.TryWriteBytes(record, record.Length - HeaderSize);
        BitConverter.TryWriteBytes(record[4..], Checksum(record[HeaderSize..]));
        return record;
    }

    static uint Checksum(ReadOnlySpan<byte> body) => BitConverter.ToUInt32(SHA256.HashData(body));

    /// <summary>All whole entries; those behind a damaged one count too.</summary>
    public static List<(string Key, object? Value)> ReadAll(byte[] file, out bool hasEnd, out bool isDamaged)
    {
        var read = new List<(string, object?)>();
        hasEnd = false;
        isDamaged = false;
        var offset = 0;
        while (offset < file.Length && !hasEnd)
        {
            var length = GetBodyLength(file, offset);
            if (length == 0)
            {
                isDamaged = true;
                offset++;   // the next entry may begin at any byte
                continue;
            }

            using var reader = new BinaryReader(new MemoryStream(file, offset + HeaderSize, length));
            var key = reader.ReadString();
            var kind = (Kind)reader.ReadByte();
            if (kind == Kind.End)
                hasEnd = true;
            else
                read.Add((key, kind switch
                {
                    Kind.Text => reader.ReadString(),
                    Kind.Integer => reader.ReadInt32(),
                    Kind.Real => reader.ReadSingle(),
                    _ => null,
                }));

            offset += HeaderSize + length;
        }

        return read;
    }

    /// <summary>The length of the entry's body; 0 where no whole entry begins.</summary>
    static int GetBodyLength(byte[] file, int offset)
    {
        if (offset + HeaderSize > file.Length)
            return 0;

        var length = BitConverter.ToInt32(file, offset);
        // Subtracting keeps a huge damaged length from overflowing, as adding it to the offset
        // could. The checksum is computed only once the length fits.
        return length > 0 && length <= file.Length - offset - HeaderSize
            && Checksum(file.AsSpan(offset + HeaderSize, length)) == BitConverter.ToUInt32(file, offset + 4) ? length : 0;
    }
}
