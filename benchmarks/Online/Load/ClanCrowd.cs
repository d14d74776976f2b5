namespace Kestrova.Benchmarks.Online;

/// <summary>Clans full of players, on a clock that runs faster than real time.</summary>
public sealed class ClanCrowd(string url, int players, TimeProvider time, Action<TimeSpan> moveClock) : IDisposable
{
    const int ClanSize = 50;

    static readonly TimeSpan round = TimeSpan.FromSeconds(5);

    List<ClanMate[]> clans = [];

    long Now => time.GetUtcNow().ToUnixTimeSeconds();
    IEnumerable<ClanMate> Players => clans.SelectMany(clan => clan);

    public long ReceivedCount => Players.Sum(player => (long)player.ReceivedCount);

    public void Dispose()
    {
        foreach (var player in Players)
            player.Dispose();
    }

    public async Task Gather()
    {
        var all = await Task.WhenAll(Enumerable.Range(0, players).Select(async seed =>
            new ClanMate(await PlayerClient.CreatePlayer(url, address: $"203.0.113.{seed / ClanSize}"), seed)));   // few new players may come from one address
        clans = [.. all.Chunk(ClanSize)];
        await Task.WhenAll(clans.Select(async (clan, number) =>
        {
            var id = await clan[0].CreateClan($"Clan {number}");
            await Task.WhenAll(clan.Select((mate, index) => mate.Enter(id, clan[(index + 1) % clan.Length])));
        }));
    }

    public async Task Live(TimeSpan span)
    {
        for (var timeLeft = span; timeLeft > TimeSpan.Zero; timeLeft -= round)
        {
            var now = Now;
            await Task.WhenAll(Players.Select(player => player.Act(now)));
            moveClock(round);
        }
    }

    /// <summary>Lets all players fetch their news once more. Returns how many messages are still missing then.</summary>
    public async Task<int> CountLostMessages()
    {
        const int MaxTries = 3000;
        await Task.WhenAll(Players.Select(async player =>
        {
            await player.ReadNews(Now);
            await player.ReadMail();
        }));
        int CountMissing() => Players.Sum(player => player.LostCount) + clans.Sum(clan => clan.Sum(mate => mate.CountMissing(clan)));
        for (var tries = 0; tries < MaxTries && CountMissing() > 0; tries++)
            await Task.Delay(100);   // chat messages may still be on their way

        return CountMissing();
    }

    /// <summary>The coins and items that players have too many or too few, all together.</summary>
    public async Task<double> CountWrongCoinsAndItems() => (await Task.WhenAll(Players.Select(player => player.CountWrongCoinsAndItems()))).Sum();
}
