namespace Kestrova.Benchmarks.Online;

/// Pilots who pass each other the code of their room.
sealed class Friends
{
    /// The code of the room that is waiting for them; empty when one of them must open a new one.
    public string Code = "";
}
