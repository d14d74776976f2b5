using System.Text.Json;

namespace Services.Tests;

/// Guests who let the services keep, search or tell more than anybody needs.
public sealed class HoardingTests : IDisposable
{
    readonly LocalServices services = new(with: options => options with { Proxy = "127.0.0.1" });

    public void Dispose() => services.Dispose();

    static Task<JsonElement[]> AtOnce(int times, Func<int, Task<JsonElement>> act) => Task.WhenAll(Enumerable.Range(0, times).Select(act));

    [Fact]
    public async Task Records_are_short_and_found_among_a_strangers_thousand()
    {
        using var ada = await Caller.Player(services.Url);
        using var thief = await Caller.Player(services.Url);
        static Task<JsonElement> Keep(Caller by, string receiver, string gift) =>
            by.Game("store/", ("op", "create"), ("table", "Gifts"), ("value", JsonSerializer.Serialize(new { FBID = receiver, Gift = gift })));
        Task<JsonElement> Ask(string op, params string[] path) =>
            ada.Game("store/", ("op", op), ("table", "Gifts"), ("index", "ByFBID"), ("path", JsonSerializer.Serialize(path)));
        Assert.All(await AtOnce(1000, i => Keep(thief, $"{i}", "junk")), reply => Caller.Ok(reply));
        Assert.Contains("no record", Caller.Reason(await Keep(thief, "Zoë", new string('x', 1024))));
        Caller.Ok(await Keep(ada, "Zoë", "flares"));
        Assert.Equal("flares", Assert.Single(Caller.Ok(await Ask("range", "Zoë")).GetProperty("objects").EnumerateArray()).GetProperty("value").GetProperty("Gift").GetString());
        Assert.Equal(10, Caller.Ok(await Ask("range")).GetProperty("objects").GetArrayLength());
        Caller.Ok(await Ask("delete", "Zoë"));
        Assert.Empty(Caller.Ok(await Ask("one", "Zoë")).GetProperty("objects").EnumerateArray());
    }

    /// What changes something is answered once, and its reply kept: that takes the disk, and the others' turn.
    [Theory]
    [InlineData("profile/search", "query", "name=Ada", "name=nobody")]
    [InlineData("groups/clan/search", "query", "name~=e", "name=nobody")]
    [InlineData("groups/clan/user/{me}/history", "evt", "", "CLAN_LEFT")]
    [InlineData("inventory/items", "item_id", "3f2a9d1c5b7e4f60a8c1d2e3f4a5b602", "nothing")]
    [InlineData("scores/groups/clan/{clan}/user/{me}/set", "hp", "+0", "+5")]
    public async Task Questions_are_answered_anew(string path, string field, string first, string second)
    {
        using var ada = await Caller.Player(services.Url, "Ada");
        var clan = Caller.Ok(await ada.Backend("POST groups/clan/user/{me}/new", ("name", "Aces"))).GetProperty("clan").GetProperty("id").GetString();
        Task<JsonElement> Ask(string value) => ada.Backend("once", "POST " + path.Replace("{clan}", clan), (field, value));
        Assert.NotEqual(Caller.Ok(await Ask(first)).ToString(), (await Ask(second)).ToString());
    }
}
