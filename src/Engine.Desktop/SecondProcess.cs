using System.Diagnostics;

namespace Engine.Desktop;

/// <summary>Starts this program again, for work that needs a process of its own.</summary>
public static class SecondProcess
{
    public static ProcessStartInfo CreateStartInfo(params string[] switches)
    {
        var program = Environment.ProcessPath!;
        var isHosted = Path.GetFileNameWithoutExtension(program) == "dotnet";
        return new(program, isHosted ? [Environment.GetCommandLineArgs()[0], .. switches] : switches)
        {
            RedirectStandardOutput = true,
            CreateNoWindow = true,
        };
    }
}
