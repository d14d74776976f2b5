namespace Kestrova.Benchmarks.Online;

/// <summary>The room whose code friends share.</summary>
sealed class SharedRoom
{
    /// <summary>Empty when one of the friends must open a new room.</summary>
    public string Code = "";
}
