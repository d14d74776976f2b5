namespace Services.Tests;

public sealed class HostileTests
{
    [Fact]
    public async Task Whoever_sends_nonsense_is_refused_and_nobody_else_notices()
    {
        using var services = new LocalServices();
        using var ada = await Caller.Player(services.Url, "Ada");
        using var thief = await Caller.Player(services.Url, "Thief");
        var clan = Caller.Ok(await thief.Backend("POST groups/clan/user/{me}/new", ("name", "Thieves"))).GetProperty("clan").GetProperty("id").GetString()!;
        Caller.Ok(await ada.Backend($"POST groups/clan/{clan}/user/{{me}}/join"));
        var (routes, known) = (HostileClient.Routes(), new[] { clan, "202612", "2026121", "2026523", "20265231" });
        var attacks = Enumerable.Range(0, 4).Select(seed => new HostileClient(services.Url, routes, thief, ada.Id, known, seed)).ToList();
        var attacking = Task.WhenAll(attacks.Select(attack => Task.Run(() => attack.Attack(1500))));
        var credits = 0;
        for (; !attacking.IsCompleted || credits == 0; credits++)
            Caller.Ok(await ada.Backend($"{credits}", "POST wallet/{me}/credit", ("gold", "1")));
        await attacking;
        Assert.Empty(attacks.SelectMany(attack => attack.Faults));
        Assert.True(attacks.Sum(attack => attack.Answered) > 4000);
        Assert.Equal(credits, Caller.Ok(await ada.Backend("GET wallet/{me}")).GetProperty("wallet").GetProperty("currencies").GetProperty("gold").GetDouble());
        Assert.Equal("Ada", Caller.Ok(await ada.Backend("GET profile/{me}")).GetProperty("attribs").GetProperty("name").GetString());
    }
}
