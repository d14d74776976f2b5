using System.Runtime.InteropServices;

namespace Kestrova;

/// <summary>On Windows the game has no console of its own. This attaches it to the one that it was started from, if there is one.</summary>
static class ParentConsole
{
    const int Parent = -1;

    public static void Attach()
    {
        if (OperatingSystem.IsWindows())
            AttachConsole(Parent);
    }

    [DllImport("kernel32.dll")]
    static extern bool AttachConsole(int process);
}
