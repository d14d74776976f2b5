using System.Diagnostics;
using System.Globalization;
using System.Runtime.CompilerServices;
using Npgsql;

namespace Kestrova.Tests;

/// <summary>Runs the cases of tests/Services on PostgreSQL: one server for this process, and a new schema for each store. Without an installed server they run on SQLite.</summary>
static class Postgres
{
    const string VersionsFolder = "/usr/lib/postgresql";

    /// <summary>The folder of the newest server. A version that is only a client has no initdb.</summary>
    static readonly string? binFolder = !Directory.Exists(VersionsFolder)
        ? null
        : Directory.GetDirectories(VersionsFolder).Where(folder => File.Exists(folder + "/bin/initdb"))
            .OrderBy(folder => double.Parse(Path.GetFileName(folder), CultureInfo.InvariantCulture)).Select(folder => folder + "/bin/").LastOrDefault();

    public static bool IsInstalled => binFolder != null;

    static int schemaCount;

    [ModuleInitializer]
    internal static void Use()
    {
        if (!IsInstalled)
            return;

        var server = new Lazy<string>(Start);
        LocalServices.CreateDatabase = () =>
        {
            var schema = $"test{Interlocked.Increment(ref schemaCount)}";
            using var source = NpgsqlDataSource.Create(server.Value);
            source.CreateCommand($"CREATE SCHEMA {schema}").ExecuteNonQuery();
            return $"{server.Value};Search Path={schema}";
        };
    }

    static string Start()
    {
        var folder = Directory.CreateTempSubdirectory("postgres").FullName;
        if (Environment.IsPrivilegedProcess)   // PostgreSQL refuses to run as root
            Run("chown", "postgres", folder);

        RunAsPostgres("initdb", "-D", folder + "/data", "-A", "trust", "-U", "postgres", "--no-sync");
        var options = $"-c listen_addresses='' -c unix_socket_directories={folder} -c fsync=off -c max_connections=500";
        RunAsPostgres("pg_ctl", "-D", folder + "/data", "-w", "-l", folder + "/log", "-o", options, "start");
        EndWithThisProcess(folder);
        return $"Host={folder};Username=postgres;Database=postgres;Timeout={TestTimeout.Max.TotalSeconds};Command Timeout={TestTimeout.Max.TotalSeconds}";
    }

    /// <summary>Stops PostgreSQL when this process has ended, even if it was killed: a shell waits for that.</summary>
    static void EndWithThisProcess(string folder) => Run("sh", "-c", $"""
        (while kill -0 {Environment.ProcessId}; do sleep 1; done; kill -QUIT $(head -1 {folder}/data/postmaster.pid); sleep 1; rm -rf {folder}) \
            >/dev/null 2>&1 </dev/null &
        """);

    static void RunAsPostgres(string program, params string[] arguments)
    {
        if (Environment.IsPrivilegedProcess)
            Run("runuser", ["-u", "postgres", "--", binFolder + program, .. arguments]);
        else
            Run(binFolder + program, arguments);
    }

    static void Run(string program, params string[] arguments)
    {
        using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, WorkingDirectory = "/" })!;
        process.WaitForExit();
        if (process.ExitCode != 0)
            throw new InvalidOperationException($"{program} {string.Join(' ', arguments)} failed.");
    }
}
