using System.Diagnostics;
using System.Text.Json;
using Kestrova.Benchmarks.Online;
using Microsoft.AspNetCore.Connections;
using Services;

namespace Kestrova.Tests;

/// <summary>The services in this process, on a free port, with a store and a clock of their own.</summary>
sealed class LocalServices : IDisposable
{
    /// <summary>Makes a new, empty store, and returns its connection string. Null: the store is an SQLite file.</summary>
    public static Func<string?> CreateDatabase { get; set; } = () => null;

    readonly DirectoryInfo folder;
    readonly string? store;
    Service service;

    public readonly MovableClock Clock;
    readonly ServiceFaults faults = new();

    readonly int roomClock;
    readonly bool isInCluster;
    readonly bool sharesFolder;
    readonly Func<ServiceOptions, ServiceOptions> configure = options => options;

    /// <summary>
    /// <paramref name="roomClock"/> is the rooms' time at the start, in milliseconds. With <paramref name="isInCluster"/>, other programs may join on the same
    /// store, and send players here by this program's own address.
    /// </summary>
    public LocalServices(int roomClock = 1000, bool isInCluster = false, Func<ServiceOptions, ServiceOptions>? configure = null)
    {
        this.configure = configure ?? this.configure;
        folder = Directory.CreateTempSubdirectory("services");
        store = CreateDatabase();
        Clock = new();
        this.roomClock = roomClock;
        this.isInCluster = isInCluster;
        service = StartAnywhere();
    }

    /// <summary>Another program on the same store and clock. Dispose of it before <paramref name="beside"/>.</summary>
    public LocalServices(LocalServices beside)
    {
        folder = beside.folder;
        store = beside.store;
        Clock = beside.Clock;
        roomClock = beside.roomClock + 5000;   // two programs never start at the same moment
        isInCluster = true;
        sharesFolder = true;
        service = StartAnywhere();
    }

    Service StartAnywhere()
    {
        while (true)
            try
            {
                return Start(LoopbackAddress.CreateRandom());
            }
            catch (IOException problem) when (problem.InnerException is AddressInUseException)
            {
                // another program has this port; the next one is tried
            }
    }

    Service Start(string address) =>
        Service.Start(configure(new()
        {
            Address = address, ChatPort = 0, Folder = folder.FullName, Store = store, Time = Clock, RoomClock = roomClock, Log = faults,
            RoomStoreTimeout = TestTimeout.Max,
            PublicRoomsAddress = isInCluster ? $"ws://{address}/rooms" : "",
        })).GetAwaiter().GetResult();

    /// <summary>Ends with a slash.</summary>
    public string Url => service.Url + "/";

    public ConnectedGames Games => service.ConnectedGames;

    public global::Services.Rooms Rooms => service.Rooms;

    /// <summary>A new code by which friends meet, as the game shows it: before the services' digits stand region (6), separator (1) and number of seats (5).</summary>
    public string CreateRoomCode()
    {
        using var http = new HttpClient();
        using var reply = http.PostAsync(Url + "UniqueRoom/v1/getRoomCode", new FormUrlEncodedContent([new("gameKey", "zk")])).GetAwaiter().GetResult();
        return "615" + JsonElement.Parse(reply.Content.ReadAsStringAsync().GetAwaiter().GetResult()).GetProperty("room_code").GetString();
    }

    /// <summary>Changes the store directly, past the services.</summary>
    public void UseDatabase(Action<Db> use)
    {
        using var ownStore = Store.Open(store ?? $"Data Source={Path.Combine(folder.FullName, "kestrova.db")}");
        ownStore.Write(db =>
        {
            use(db);
            return 0;
        }).GetAwaiter().GetResult();
    }

    public void Stop() => service.DisposeAsync().AsTask().GetAwaiter().GetResult();

    /// <summary>Ends the services, and starts them again with the same address and store.</summary>
    public void Restart(Action? meanwhile = null)
    {
        var address = new Uri(service.Url).Authority;
        Stop();
        meanwhile?.Invoke();
        var clock = Stopwatch.StartNew();
        while (true)
            try
            {
                service = Start(address);
                return;
            }
            catch (IOException) when (clock.Elapsed < TestTimeout.Max)
            {
                Thread.Sleep(100);   // another program has the port for a moment
            }
    }

    public void Dispose()
    {
        Stop();
        if (!sharesFolder)
            folder.Delete(recursive: true);

        Assert.True(faults.All.IsEmpty, "The services had faults of their own. " + string.Join('\n', faults.All));
    }
}
