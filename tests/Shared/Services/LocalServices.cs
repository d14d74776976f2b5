using Microsoft.AspNetCore.Connections;
using Services;

namespace Kestrova.Tests;

/// The services in this process, on a free port, with a store and a clock of their own.
sealed class LocalServices : IDisposable
{
    /// The connection for a new, empty store, or nothing for a file.
    public static Func<string?> NewStore { get; set; } = () => null;

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("services");
    readonly string? store = NewStore();
    Service service;

    public readonly MovableClock Clock = new();

    readonly int roomClock;

    /// The clock of the rooms may begin anywhere.
    public LocalServices(int roomClock = 1000)
    {
        this.roomClock = roomClock;
        service = StartAnywhere();
    }

    /// Below the ports that the system gives to clients: none of them takes it during a restart.
    Service StartAnywhere()
    {
        while (true)
            try
            {
                return Start($"127.0.0.1:{Random.Shared.Next(10_000, 32_000)}");
            }
            catch (IOException problem) when (problem.InnerException is AddressInUseException)
            {
                // somebody has it
            }
    }

    Service Start(string address) =>
        Service.Start(new() { Address = address, ChatPort = 0, Folder = folder.FullName, Store = store, Time = Clock, RoomClock = roomClock }).GetAwaiter().GetResult();

    /// With a slash at its end.
    public string Url => service.Url + "/";

    public Games Games => service.Games;

    public global::Services.Rooms Rooms => service.Rooms;

    public void Stop() => service.DisposeAsync().AsTask().GetAwaiter().GetResult();

    /// Under the same address, with all that was stored.
    public void Restart(Action? meanwhile = null)
    {
        var address = new Uri(service.Url).Authority;
        Stop();
        meanwhile?.Invoke();
        for (var tries = 0; ; tries++)
            try
            {
                service = Start(address);
                return;
            }
            catch (IOException) when (tries < 50)
            {
                Thread.Sleep(100);   // somebody else has the port for a moment
            }
    }

    public void Dispose()
    {
        Stop();
        folder.Delete(recursive: true);
    }
}
