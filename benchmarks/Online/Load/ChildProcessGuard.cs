using System.Diagnostics;

namespace Kestrova.Benchmarks.Online;

/// <summary>Ends a program when the one that has started it ends, even if that was killed or hangs: a separate process waits for it.</summary>
static class ChildProcessGuard
{
    /// <summary>Also deletes the program's folder.</summary>
    public static void KillWithParent(Process program, string folder)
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
