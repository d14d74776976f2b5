namespace Kestrova.Benchmarks.Online;

/// Pilots who tell each other the code of their room.
sealed class Friends
{
    /// Of the room that still waits for them; empty when somebody has to open one.
    public string Code = "";
}
