using System.Buffers;
using System.IO.MemoryMappedFiles;

namespace Engine;

/// <summary>A file of samples that is read like memory. The system loads only the parts that are used.</summary>
sealed unsafe class MappedSampleFile : MemoryManager<short>
{
    readonly MemoryMappedViewAccessor view;
    readonly int length;

    public MappedSampleFile(string path)
    {
        length = checked((int)new FileInfo(path).Length);
        using var file = MemoryMappedFile.CreateFromFile(path, FileMode.Open, null, 0, MemoryMappedFileAccess.Read);
        view = file.CreateViewAccessor(0, length, MemoryMappedFileAccess.Read);
    }

    byte* Start => (byte*)view.SafeMemoryMappedViewHandle.DangerousGetHandle() + view.PointerOffset;

    public ReadOnlySpan<byte> Bytes => new(Start, length);

    public override Span<short> GetSpan() => new(Start, length / sizeof(short));
    public override MemoryHandle Pin(int elementIndex = 0) => new(Start + elementIndex * sizeof(short));
    public override void Unpin() { }
    protected override void Dispose(bool disposing) => view.Dispose();
}
