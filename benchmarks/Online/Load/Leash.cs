using System.Diagnostics;

namespace Kestrova.Benchmarks.Online;

/// Ends a program with the one that has started it, however that ends, also while it stands still: somebody else waits for that.
static class Leash
{
    /// Together with the program's files.
    public static void Tie(Process program, string folder)
    {
        if (OperatingSystem.IsWindows())
            return;
        using var shell = Process.Start("sh", ["-c", $"""
            (while kill -0 {Environment.ProcessId}; do kill -0 {program.Id} || exit; sleep 1; done; kill -KILL {program.Id}; sleep 1; rm -rf '{folder}') \
                >/dev/null 2>&1 </dev/null &
            """]);
        shell.WaitForExit();
    }
}
