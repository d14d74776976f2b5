namespace Engine;

/// <summary>Samples of 16 bits at 48 kHz; left and right in turns where there are two channels.</summary>
public sealed record SampleData(int Channels, ReadOnlyMemory<short> Samples)
{
    public int Frames => Samples.Length / Channels;
}
