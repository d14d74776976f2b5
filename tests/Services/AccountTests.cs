namespace Services.Tests;

/// Who is who: guests, their keys and their profiles.
public sealed class AccountTests : IDisposable
{
    readonly LocalServices services = new();

    public void Dispose() => services.Dispose();

    [Fact]
    public async Task An_installation_keeps_its_player_and_nobody_takes_him()
    {
        using var ada = await Caller.Guest(services);
        var first = (ada.Id, ada.Key);
        services.Restart();
        await ada.LogIn();
        Assert.Equal(first.Id, ada.Id);
        Assert.NotEqual(first.Key, ada.Key);

        using var thief = new Caller(services);
        await Assert.ThrowsAnyAsync<Exception>(() => thief.LogIn(ada.Installation, "guessed"));
        await thief.LogIn();
        Assert.NotEqual(ada.Id, thief.Id);
        (thief.Id, var own) = (ada.Id, thief.Id);
        Assert.Equal("Session key does not match", Caller.Reason(await thief.Game("game/player/load_game/")));
        (thief.Id, thief.Key) = (own, "forged");
        Assert.Equal("Session cannot be found", Caller.Reason(await thief.Game("game/player/load_game/")));
        thief.Id = "pnobody123";
        Assert.Equal("User does not exist", Caller.Reason(await thief.Game("game/player/load_game/")));
        ada.Key = first.Key;   // older keys stay good
        Caller.Ok(await ada.Game("game/player/load_game/"));
    }

    [Fact]
    public async Task A_profile_belongs_to_whoever_holds_the_key()
    {
        using var ada = await Caller.Guest(services);
        using var bora = await Caller.Player(services, "Bora");
        Task<System.Text.Json.JsonElement> Try(string call, string key) => ada.Backend(call, ("password", key));
        Assert.Equal(-10003, Caller.Code(await Try("POST profile/{me}/login", ada.Key)));
        Assert.Equal(-10002, Caller.Code(await Try("POST profile/{me}/login", "forged")));
        Assert.Equal(-10002, Caller.Code(await Try($"POST profile/username/{bora.Id}/new", ada.Key)));
        Assert.Equal(0, Caller.Code(await Try("POST profile/{me}/new", ada.Key)));
        Assert.Equal(-10004, Caller.Code(await Try("POST profile/{me}/new", ada.Key)));
        Assert.Equal(-10003, Caller.Code(await Try($"POST profile/username/{bora.Id}/login", ada.Key)));
        Assert.Equal(0, Caller.Code(await Try("POST profile/{me}/login", ada.Key)));

        Caller.Ok(await bora.Backend("POST profile/{me}", ("attrib:email", "bora@example.org"), ("attrib:existingLeagues", "{\"a\":\"+ & =\"}")));
        Assert.Equal(-10002, Caller.Code(await ada.Backend($"POST profile/username/{bora.Id}", ("attrib:name", "Ada was here"))));
        Assert.Equal(-10004, Caller.Code(await ada.Backend("POST profile/{me}", ("attrib:username", bora.Id))));
        var own = Caller.Ok(await bora.Backend("GET profile/{me}")).GetProperty("attribs");
        Assert.Equal("{\"a\":\"+ & =\"}", own.GetProperty("existingLeagues").GetString());
        var seen = Caller.Ok(await ada.Backend($"GET profile/username/{bora.Id}"));
        Assert.Equal($$"""{"name":"Bora","username":"{{bora.Id}}"}""", seen.GetProperty("attribs").ToString());
    }
}
