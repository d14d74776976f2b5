namespace Kestrova.Benchmarks.Online;

/// <summary>Pilots who pass each other the code of their room.</summary>
sealed class SharedRoom
{
    /// <summary>The code of the room that is waiting for them; empty when one of them must open a new one.</summary>
    public string Code = "";
}
