using System.Buffers.Binary;
using System.Diagnostics;

namespace Desktop.Tests;

/// <summary>A screen that exists only in memory, with simulated mouse and keyboard.</summary>
sealed class VirtualScreen : IDisposable
{
    const string Server = "Xvfb";
    const string InputTool = "xdotool";

    readonly string folder = Directory.CreateTempSubdirectory("screen").FullName;
    readonly Process server;

    /// <summary>The screen's name (":1"), which programs read from the environment variable DISPLAY.</summary>
    public readonly string Name;

    public static bool CanExist => Array.TrueForAll([Server, InputTool], tool =>
        Environment.GetEnvironmentVariable("PATH")!.Split(Path.PathSeparator).Any(folder => File.Exists(Path.Combine(folder, tool))));

    public VirtualScreen(int width, int height)
    {
        server = Process.Start(new ProcessStartInfo(Server,
            ["-displayfd", "1", "-screen", "0", $"{width}x{height}x24", "-fbdir", folder, "-nolisten", "tcp"])
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
        })!;
        Name = ":" + server.StandardOutput.ReadLine();
    }

    /// <summary>Runs xdotool with these arguments, and returns its output.</summary>
    public string RunInputTool(string command)
    {
        using var tool = Process.Start(new ProcessStartInfo(InputTool, command.Split(' '))
        {
            RedirectStandardOutput = true, Environment = { ["DISPLAY"] = Name },
        })!;
        return tool.StandardOutput.ReadToEnd().Trim();
    }

    /// <summary>Reads a pixel from the screen's file. It begins with a header of big-endian numbers, and a table of colours.</summary>
    public (int Red, int Green, int Blue) GetPixel(int x, int y)
    {
        using var file = new FileStream(Path.Combine(folder, "Xvfb_screen0"), FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var header = new byte[100];
        file.ReadExactly(header);
        int Number(int index) => BinaryPrimitives.ReadInt32BigEndian(header.AsSpan(index * 4));
        var headerSize = Number(0);
        var rowSize = Number(12);
        var tableSize = Number(19) * 12;
        file.Position = headerSize + tableSize + y * rowSize + x * 4;
        var blueGreenRed = new byte[4];
        file.ReadExactly(blueGreenRed);
        return (blueGreenRed[2], blueGreenRed[1], blueGreenRed[0]);
    }

    public void WaitFor(string description, Func<bool> condition)
    {
        var clock = Stopwatch.StartNew();
        while (!condition())
        {
            Assert.True(clock.Elapsed < TestTimeout.Max, $"It never comes: {description}.");
            Thread.Sleep(20);
        }
    }

    public void Dispose()
    {
        server.Kill();
        server.WaitForExit();
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}

/// <summary>Left out on machines without the tools for a virtual screen.</summary>
sealed class ScreenFactAttribute : FactAttribute
{
    public ScreenFactAttribute() => Skip = VirtualScreen.CanExist ? null : "needs Xvfb and xdotool";
}
