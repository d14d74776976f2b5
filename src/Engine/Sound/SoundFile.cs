using System.Buffers.Binary;
using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Engine;

/// <summary>One take of a sound on disk: a WAV file that any player opens, with a digest of its samples at the end.</summary>
public static class SoundFile
{
    const string NewSuffix = ".new";
    const int HeaderSize = 44;
    const int ChannelsOffset = 22;
    const int ChunkHeader = 8;
    const int Footer = ChunkHeader + SHA256.HashSizeInBytes;

    /// <summary>Writes one channel, or left and right. A sound can be made again, so it isn't forced onto the disk as a save is.</summary>
    public static void Write(string path, float[][] channels)
    {
        var length = channels[0].Length * channels.Length * sizeof(short);
        var file = new byte[HeaderSize + length + Footer];
        WriteHeader(file, channels.Length, length);
        var samples = MemoryMarshal.Cast<byte, short>(file.AsSpan(HeaderSize, length));
        for (var i = 0; i < samples.Length; i++)
        {
            var sample = channels[i % channels.Length][i / channels.Length] * short.MaxValue;
            samples[i] = (short)Math.Clamp(MathF.Round(sample), short.MinValue, short.MaxValue);
        }

        WriteFooter(file.AsSpan(HeaderSize + length), file.AsSpan(HeaderSize, length));
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        try
        {
            File.WriteAllBytes(path + NewSuffix, file);
            File.Move(path + NewSuffix, path, overwrite: true);
        }
        catch (IOException)
        {
            SafeFile.TryDelete(path + NewSuffix);   // a full disk needs the room
            throw;
        }
    }

    static void WriteHeader(Span<byte> file, int channels, int length)
    {
        const int PcmFormat = 1;
        const int BitsPerSample = 16;
        var frame = channels * sizeof(short);
        "RIFF    WAVEfmt                     data"u8.CopyTo(file);
        // The numbers behind 20 and 32 hold two fields of 16 bits each
        foreach (var (offset, number) in new[]
                 {
                     (4, HeaderSize + length + Footer - ChunkHeader), (16, 16), (20, PcmFormat | channels << 16), (24, Sound.SampleRate),
                     (28, Sound.SampleRate * frame), (32, frame | BitsPerSample << 16), (40, length),
                 })
            BinaryPrimitives.WriteInt32LittleEndian(file[offset..], number);
    }

    static void WriteFooter(Span<byte> file, ReadOnlySpan<byte> samples)
    {
        "hash"u8.CopyTo(file);
        BinaryPrimitives.WriteInt32LittleEndian(file[4..], SHA256.HashSizeInBytes);
        SHA256.HashData(samples, file[ChunkHeader..]);
    }

    /// <summary>Reads a file; null if it is missing or damaged. Samples stay on disk until they are heard: music is large.</summary>
    public static SampleData? Read(string path)
    {
        if (!File.Exists(path) || new FileInfo(path).Length <= HeaderSize + Footer)
            return null;

        using (var candidate = new MappedSampleFile(path))
            if (!IsIntact(candidate.Bytes))
                return null;

        var file = new MappedSampleFile(path);   // anew, so that what was only checked leaves the memory
        return new(file.Bytes[ChannelsOffset], file.Memory[(HeaderSize / sizeof(short))..^(Footer / sizeof(short))]);
    }

    static bool IsIntact(ReadOnlySpan<byte> file)
    {
        var channels = file[ChannelsOffset];
        var length = file.Length - HeaderSize - Footer;
        if (channels is not (1 or 2) || length % (channels * sizeof(short)) != 0)
            return false;

        Span<byte> header = stackalloc byte[HeaderSize];
        Span<byte> footer = stackalloc byte[Footer];
        WriteHeader(header, channels, length);
        WriteFooter(footer, file.Slice(HeaderSize, length));
        return file.StartsWith(header) && file.EndsWith(footer);
    }
}
