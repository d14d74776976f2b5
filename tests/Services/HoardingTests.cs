using System.Text.Json;

namespace Services.Tests;

/// Guests who let the services keep, search or tell more than anybody needs.
public sealed class HoardingTests : IDisposable
{
    readonly LocalServices services = new(with: options => options with { Proxy = "127.0.0.1" });

    public void Dispose() => services.Dispose();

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
