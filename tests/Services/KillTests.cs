/*
 * Kills the service process four times while eight players earn coins, then compares what they
 * were told with what is stored. The database is created outside the process and outlives each
 * kill.
 */
namespace Services.Tests;

public sealed class KillTests
{
    [Fact]
    public async Task Whenever_the_program_is_killed_what_it_has_answered_stays_and_nothing_is_doubled()
    {
        // A fixed seed gives the same delays, 0 to 599 ms, in each run.
        var random = new Random(1);
        using var services = new ServiceProcess(
            switches => new("dotnet", [Path.Combine(AppContext.BaseDirectory, "Kestrova.Services.dll"), .. switches]), LocalServices.CreateDatabase());
        var players = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => PlayerClient.CreatePlayer(services.Url)));
        var earners = players.Select(player => new CoinEarner(player)).ToList();
        var isOver = false;
        var earning = Task.WhenAll(earners.Select(earner => Task.Run(() => earner.Earn(() => isOver))));
        for (var kills = 0; kills < 4; kills++)
        {
            await Task.Delay(random.Next(600));
            services.KillAndRestart();
        }

        // The earners read this through their lambda, so it must be set before they are awaited.
        isOver = true;
        await earning;
        Assert.All(await Task.WhenAll(earners.Select(earner => earner.GetSurplusCoins())), difference => Assert.Equal(0, difference));
        // Without earnings, a difference of zero would mean nothing.
        Assert.All(earners, earner => Assert.True(earner.Earned > 0));
        foreach (var player in players)
            player.Dispose();
    }
}
