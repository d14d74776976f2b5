using System.Diagnostics;

namespace Desktop.Tests;

/// <summary>
/// The game in a process of its own, with a new folder for its player's data. DIR in the switches stands for that folder. The game plays
/// offline, unless the switches name services. Switches that begin with --data replace both folder and services.
/// </summary>
sealed class GameProcess : IDisposable
{
    /// <summary>Long, as a tour takes half a minute, but 15 minutes on a very busy machine. After 50 minutes ./test gives up, and would leave the game running.</summary>
    static readonly TimeSpan maxDuration = TimeSpan.FromMinutes(45);

    readonly string folder = Directory.CreateTempSubdirectory("kestrova").FullName;
    readonly Process process;
    readonly Task<string> output;
    readonly Task<string> errors;

    public GameProcess(string switches, params (string Name, string Value)[] environment)
    {
        string[] defaultSwitches = switches.StartsWith("--data") ? [] : ["--data", folder, "--services", "off"];
        var start = new ProcessStartInfo("dotnet",
            [Path.Combine(AppContext.BaseDirectory, "Kestrova.dll"), .. defaultSwitches, .. switches.Replace("DIR", folder).Split(' ')])
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
            // Without a graphics card, each picture waits for the slowest thread that draws it. On a busy machine, one thread is faster.
            Environment = { ["SDL_VIDEO_DRIVER"] = "offscreen", ["SDL_AUDIO_DRIVER"] = "dummy", ["LP_NUM_THREADS"] = "1" },
        };
        foreach (var (name, value) in environment)
            start.Environment[name] = value;

        process = Process.Start(start)!;
        output = process.StandardOutput.ReadToEndAsync();
        errors = process.StandardError.ReadToEndAsync();
    }

    /// <summary>Waits until it has ended.</summary>
    public (int Code, string Output, string Errors) Result
    {
        get
        {
            Assert.True(process.WaitForExit(maxDuration), "The game doesn't end.");
            return (process.ExitCode, output.Result, errors.Result);
        }
    }

    public string PathOf(string file) => Path.Combine(folder, file);

    /// <summary>Asks the game to end, as a system does that shuts down.</summary>
    public void Terminate() => Process.Start("kill", ["-TERM", $"{process.Id}"]).WaitForExit();

    public void Dispose()
    {
        process.Kill(entireProcessTree: true);
        process.WaitForExit();
        errors.Wait();   // the program that makes its sounds shares this stream, and may write into the folder until it ends
        process.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
