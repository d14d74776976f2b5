using System.Data.Common;
using System.Net;
using System.Net.Sockets;
using System.Runtime.InteropServices;

namespace Services;

/// <summary>Runs the services from the command line.</summary>
public static class ServiceProgram
{
    /// <summary>The switch that makes the game's own program run the services.</summary>
    public const string ServeSwitch = "--serve";

    const string ForGamesSwitch = "--for-games";
    const string HelpText = """
        --address IP:PORT   where to listen; 127.0.0.1:5077 is this machine only, 0.0.0.0:5077 everybody
        --chat [HOST:]PORT  the port of the chat, else the next one; with the host under which players reach this very program,
                            where several share a store
        --rooms URL         ws://HOST:PORT/rooms, or wss, under which players reach the rooms of this very program, where several share a store
        --proxy IP          of a proxy in front, which tells from where requests come in "X-Forwarded-For"
        --store "Host=…"    a PostgreSQL to share with other such programs, in place of a file
        --folder PATH       where the file lies
        --for-games         take the next free port, and end when no game has been there for two minutes
        """;

    const int PortsToTry = 50;

    /// <summary>Returns the program's exit code. What the user can mend is told in one sentence.</summary>
    public static async Task<int> Run(string[] args)
    {
        try
        {
            return await Serve(args);
        }
        catch (Exception problem) when (problem is FormatException or ArgumentException or IOException or SocketException or UnauthorizedAccessException or DbException)
        {
            Console.Error.WriteLine(problem.Message + (problem is UnauthorizedAccessException ? " Name another folder with --folder." : ""));
            return 1;
        }
    }

    static async Task<int> Serve(string[] args)
    {
        var options = new ServiceOptions();
        var isForGames = args.Contains(ForGamesSwitch);
        var pairs = args.Where(argument => argument != ForGamesSwitch).Chunk(2).ToList();
        foreach (var pair in pairs)
        {
            var newOptions = pair is [var name, var value] ? WithOption(options, name, value) : null;
            if (newOptions == null)
            {
                Console.WriteLine(HelpText);
                return pair[0] == "--help" ? 0 : 2;
            }

            options = newOptions;
        }

        return await (isForGames ? ServeGames(options) : Serve(options));
    }

    /// <summary>The options with one more switch from the command line. Null for an unknown switch.</summary>
    static ServiceOptions? WithOption(ServiceOptions options, string name, string value)
    {
        try
        {
            return name switch
            {
                "--address" => options with { Address = $"{IPEndPoint.Parse(value)}" },
                "--chat" => options with { ChatPort = ushort.Parse(value.Split(':')[^1]), PublicChatAddress = value.Contains(':') ? value : "" },
                "--rooms" => options with { PublicRoomsAddress = value },
                "--proxy" => options with { Proxy = $"{IPAddress.Parse(value)}" },
                "--store" => options with { Store = value },
                "--folder" => options with { Folder = value },
                _ => null,
            };
        }
        catch (Exception problem) when (problem is FormatException or OverflowException)
        {
            throw new FormatException($"{name} can't be '{value}': --help shows how it is written.");
        }
    }

    static async Task<int> Serve(ServiceOptions options)
    {
        await using var service = await Service.Start(options);
        var stop = WaitForSignal(PosixSignal.SIGINT, PosixSignal.SIGQUIT, PosixSignal.SIGTERM);
        Console.WriteLine(service.Url);
        await stop;
        return 0;
    }

    /// <summary>Runs the services for the games of this machine. They outlive the game that started them, as long as another game needs them.</summary>
    static async Task<int> ServeGames(ServiceOptions options)
    {
        using var claim = ServicesFolder.Claim(options.Folder);
        if (claim == null)
            return 0;   // they run already

        ServicesFolder.WriteAddress(options.Folder, null);
        var originalOutput = Console.Out;
        Console.SetOut(new StreamWriter(Path.Combine(options.Folder, "log.txt")) { AutoFlush = true });
        var signals = new[] { PosixSignal.SIGINT, PosixSignal.SIGHUP }   // meant for the game that started them
            .Select(signal => PosixSignalRegistration.Create(signal, context => context.Cancel = true)).ToArray();
        await using var service = await Service.Start(options with { Address = FindFreeAddress(options.Address), ChatPort = 0 });
        var stop = WaitForSignal(PosixSignal.SIGTERM);
        ServicesFolder.WriteAddress(options.Folder, service.Url);
        originalOutput.WriteLine(service.Url);
        await Task.WhenAny(stop, service.ConnectedGames.WaitUntilAllGone());
        GC.KeepAlive(signals);
        return 0;
    }

    /// <summary>Waits for one of these signals, which then don't end the program.</summary>
    static async Task WaitForSignal(params PosixSignal[] signals)
    {
        var received = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        var registrations = signals.Select(signal => PosixSignalRegistration.Create(signal, context =>
        {
            context.Cancel = true;
            received.TrySetResult();
        })).ToArray();
        await received.Task;
        GC.KeepAlive(registrations);
    }

    static string FindFreeAddress(string address)
    {
        var first = IPEndPoint.Parse(address);
        for (var port = first.Port; port < first.Port + PortsToTry; port++)
            try
            {
                using var probe = new TcpListener(first.Address, port);
                probe.Start();
                return $"{first.Address}:{port}";
            }
            catch (SocketException)
            {
                // another program has this port
            }

        return $"{first.Address}:0";
    }
}
