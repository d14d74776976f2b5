using System.Diagnostics;

namespace Services.Tests;

public sealed class KillTests
{
    [Fact]
    public async Task Whenever_the_program_is_killed_what_it_has_answered_stays_and_nothing_is_doubled()
    {
        var random = new Random(1);
        using var services = new ServiceProcess(
            switches => new("dotnet", [Path.Combine(AppContext.BaseDirectory, "Kestrova.Services.dll"), .. switches]), LocalServices.NewStore());
        var players = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => Caller.CreatePlayer(services.Url)));
        var purses = players.Select(player => new Purse(player)).ToList();
        var isOver = false;
        var earning = Task.WhenAll(purses.Select(purse => Task.Run(() => purse.Earn(() => isOver))));
        for (var kills = 0; kills < 4; kills++)
        {
            await Task.Delay(random.Next(600));
            services.KillAndRestart();
        }

        isOver = true;
        await earning;
        Assert.All(await Task.WhenAll(purses.Select(purse => purse.GetDifference())), difference => Assert.Equal(0, difference));
        Assert.All(purses, purse => Assert.True(purse.Earned > 0));
        foreach (var player in players)
            player.Dispose();
    }
}
