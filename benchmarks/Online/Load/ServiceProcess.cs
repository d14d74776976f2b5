using System.Diagnostics;

namespace Kestrova.Benchmarks.Online;

/// <summary>The services in a process of their own, which can be killed and started again with the same data.</summary>
public sealed class ServiceProcess : IDisposable
{
    static readonly TimeSpan longestWait = TimeSpan.FromMinutes(5);

    readonly Func<string[], ProcessStartInfo> createStartInfo;
    readonly string? connectionString;
    readonly string trustedProxyAddress;
    readonly string folder = Directory.CreateTempSubdirectory("services").FullName;
    Process process = null!;

    /// <summary>
    /// <paramref name="createStartInfo"/> gets the switches. Callers from <paramref name="trustedProxyAddress"/> may name another address as the player's.
    /// </summary>
    public ServiceProcess(Func<string[], ProcessStartInfo> createStartInfo, string? connectionString = null, string trustedProxyAddress = "127.0.0.1")
    {
        this.createStartInfo = createStartInfo;
        this.connectionString = connectionString;
        this.trustedProxyAddress = trustedProxyAddress;
        Start(LoopbackAddress.CreateRandom);
    }

    /// <summary>The connection string of the database.</summary>
    public string ConnectionString => connectionString ?? $"Data Source={Path.Combine(folder, "kestrova.db")}";

    /// <summary>Ends in a slash.</summary>
    public string Url { get; private set; } = "";

    public TimeSpan StartDuration { get; private set; }
    public TimeSpan ProcessorTime => process.TotalProcessorTime;

    /// <summary>The memory that the process has for itself. Outside Linux, this includes the runtime's files, though other processes share them.</summary>
    public double Megabytes
    {
        get
        {
            process.Refresh();
            var status = $"/proc/{process.Id}/status";
            if (File.Exists(status))
                return File.ReadLines(status).Where(line => line.StartsWith("RssAnon") || line.StartsWith("RssShmem")).Sum(line => int.Parse(line.Split(' ')[^2])) / 1e3;

            return process.HasExited ? 0 : process.WorkingSet64 / 1e6;
        }
    }

    public double MegabytesOnDisk => new DirectoryInfo(folder).EnumerateFiles().Sum(file => file.Length) / 1e6;

    /// <summary>Starts the services. Retries, since another program may use the port for a moment.</summary>
    void Start(Func<string> getAddress)
    {
        var clock = Stopwatch.StartNew();
        while (!TryStart(getAddress()))
            if (clock.Elapsed > longestWait)
                throw new TimeoutException("The services don't start.");
    }

    bool TryStart(string address)
    {
        string[] storeSwitch = connectionString == null ? [] : ["--store", connectionString];
        string[] switches = ["--address", address, "--chat", "0", "--folder", folder, "--proxy", trustedProxyAddress, .. storeSwitch];
        var startInfo = createStartInfo(switches);
        startInfo.RedirectStandardOutput = true;
        var clock = Stopwatch.StartNew();
        process = Process.Start(startInfo)!;
        ChildProcessGuard.KillWithParent(process, folder);
        if (process.StandardOutput.ReadLine() is not { } url)
        {
            process.Dispose();
            return false;
        }

        Url = url + "/";
        StartDuration = clock.Elapsed;
        _ = process.StandardOutput.BaseStream.CopyToAsync(Stream.Null);   // a full pipe would block the services
        return true;
    }

    /// <summary>Kills the services like a power failure, and starts them again at the same address.</summary>
    public void KillAndRestart()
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
