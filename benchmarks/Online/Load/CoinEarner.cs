namespace Kestrova.Benchmarks.Online;

/// <summary>A player who earns one coin after the other. Without a reply, the same request is sent again with the same id.</summary>
public sealed class CoinEarner(PlayerClient player)
{
    public int Earned { get; private set; }

    public async Task Earn(Func<bool> isOver)
    {
        while (!isOver())
            await EarnCoin();
    }

    public async Task EarnCoin()
    {
        var requestId = Guid.NewGuid().ToString("N");
        while (!await Credit(requestId))
            await Task.Delay(20);

        Earned++;
    }

    async Task<bool> Credit(string requestId)
    {
        try
        {
            PlayerClient.RequireSuccess(await player.CallBackend(requestId, "POST wallet/{me}/credit", ("gold", "1")));
            return true;
        }
        catch (Exception problem) when (problem is HttpRequestException or IOException)
        {
            return false;   // the services don't run at the moment
        }
    }

    /// <summary>The difference between the services' amount and what the player has earned.</summary>
    public async Task<double> GetSurplusCoins() =>
        PlayerClient.RequireSuccess(await player.CallBackend("GET wallet/{me}")).GetProperty("wallet").GetProperty("currencies").GetProperty("gold").GetDouble() - Earned;
}
