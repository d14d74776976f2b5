using Services;

namespace Kestrova.Benchmarks.Online;

/// <summary>A thousand players in full clans, for ten minutes of the services' time. The services run in this process, so its memory shows theirs.</summary>
static class ClansBench
{
    const int Players = 1000;

    public static IEnumerable<Measure> Run()
    {
        var folder = Directory.CreateTempSubdirectory("clans");
        var clock = new MovableClock();
        var service = Service.Start(new() { Address = "127.0.0.1:0", Folder = folder.FullName, Time = clock, Proxy = "127.0.0.1" }).Result;
        using (var crowd = new ClanCrowd(service.Url + "/", Players, clock, clock.Move))
        {
            crowd.Gather().Wait();
            crowd.Live(TimeSpan.FromMinutes(3)).Wait();
            var before = Megabytes;
            crowd.Live(TimeSpan.FromMinutes(7)).Wait();
            yield return new("memory that seven minutes more have taken", Megabytes - before, "MB", 5);
            yield return new($"messages lost by {Players:N0} players in clans", crowd.CountLostMessages().Result, "", 0);
            yield return new("  messages received", crowd.ReceivedCount, "");
            yield return new("  coins and things too many or too few", crowd.CountWrongCoinsAndItems().Result, "", 0);
        }

        service.DisposeAsync().AsTask().Wait();
        folder.Delete(recursive: true);
    }

    static double Megabytes => GC.GetTotalMemory(forceFullCollection: true) / 1e6;
}
