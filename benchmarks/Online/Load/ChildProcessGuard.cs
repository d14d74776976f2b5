using System.Diagnostics;

namespace Kestrova.Benchmarks.Online;

/// <summary>Kills a program once the process that started it has ended, even by a kill: a separate shell waits for that. Does nothing on Windows.</summary>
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
