using System.Diagnostics;

namespace Kestrova.Benchmarks.Online;

/// The services as a process of their own, which can be killed and started again with the same data.
public sealed class ServiceProcess : IDisposable
{
    static readonly TimeSpan longestWait = TimeSpan.FromMinutes(5);

    readonly Func<string[], ProcessStartInfo> program;
    readonly string? store;
    readonly string proxy;
    readonly string folder = Directory.CreateTempSubdirectory("services").FullName;
    Process process = null!;

    /// The program is given its switches. Whoever calls from the proxy's address tells it from where others come.
    public ServiceProcess(Func<string[], ProcessStartInfo> program, string? store = null, string proxy = "127.0.0.1")
    {
        (this.program, this.store, this.proxy) = (program, store, proxy);
        Start(OwnAddress.Any);
    }

    /// Where it keeps all.
    public string Store => store ?? $"Data Source={Path.Combine(folder, "kestrova.db")}";

    /// With a slash at its end.
    public string Url { get; private set; } = "";

    public TimeSpan ReadyAfter { get; private set; }
    public TimeSpan Worked => process.TotalProcessorTime;

    /// Without the files of the runtime, which the game beside it has open, too. Where the system doesn't tell, with them.
    public double Megabytes
    {
        get
        {
            process.Refresh();
            var status = $"/proc/{process.Id}/status";
            return File.Exists(status)
                ? File.ReadLines(status).Where(line => line.StartsWith("RssAnon") || line.StartsWith("RssShmem")).Sum(line => int.Parse(line.Split(' ')[^2])) / 1e3
                : process.WorkingSet64 / 1e6;
        }
    }

    public double MegabytesOnDisk => new DirectoryInfo(folder).EnumerateFiles().Sum(file => file.Length) / 1e6;

    /// Somebody else may have the port for a moment.
    void Start(Func<string> address)
    {
        for (var clock = Stopwatch.StartNew(); !TryStart(address());)
            if (clock.Elapsed > longestWait)
                throw new TimeoutException("The services don't start.");
    }

    bool TryStart(string address)
    {
        string[] switches = ["--address", address, "--chat", "0", "--folder", folder, "--proxy", proxy, .. store == null ? Array.Empty<string>() : ["--store", store]];
        var start = program(switches);
        start.RedirectStandardOutput = true;
        var clock = Stopwatch.StartNew();
        process = Process.Start(start)!;
        Leash.Tie(process, folder);
        if (process.StandardOutput.ReadLine() is not { } url)
        {
            process.Dispose();
            return false;
        }
        (Url, ReadyAfter) = (url + "/", clock.Elapsed);
        _ = process.StandardOutput.BaseStream.CopyToAsync(Stream.Null);   // it would wait for whoever doesn't listen
        return true;
    }

    /// As a power failure does it, and back under the same address.
    public void Kill()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
        Start(() => new Uri(Url).Authority);
    }

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
