/*
 * Drives wallet, score and storage requests through real HTTP calls and compares the replies with
 * exact JSON text. xUnit creates the class anew for each test, so each starts its own services and
 * Dispose ends them. Players sign up first, then send changes, and a last read shows what was kept
 * after repeats and refusals.
 */
using System.Text.Json;

namespace Services.Tests;

/// <summary>What the services keep for a player: amounts, scores, texts.</summary>
public sealed class HoldingTests : IDisposable
{
    readonly LocalServices services = new();

    public void Dispose() => services.Dispose();

    [Fact]
    public async Task Money_is_moved_once_and_only_by_its_owner()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        using var thief = await PlayerClient.CreatePlayer(services.Url);
        string Purse(JsonElement reply) => PlayerClient.RequireSuccess(reply).GetProperty("wallet").ToString();

        // Both calls carry the request id "once", so the second is answered like the first and the
        // purse holds 12500000, not 25000000.
        Assert.Equal("""{"currencies":{"gold":12500000.0}}""",
            Purse(await ada.CallBackend(requestId: "once", "POST wallet/{me}/credit", ("gold", "1.25E+07"))));
        Assert.Equal("""{"currencies":{"gold":12500000.0}}""", Purse(await ada.CallBackend(requestId: "once", "POST wallet/{me}/credit", ("gold", "1.25E+07"))));
        // Gold would suffice, but there is no cash. The debit is refused as a whole, and the last
        // assertion finds the gold untouched.
        Assert.Equal(RefusalCode.NotEnough, PlayerClient.GetErrorCode(await ada.CallBackend("POST wallet/{me}/debit", ("gold", "1"), ("cash", "1"))));
        // "1e400" parses as a number but exceeds the range of a double, so it has to be refused
        // like "NaN".
        foreach (var amount in new[] { "-5", "NaN", "1e400", "much" })
            Assert.Equal(RefusalCode.BadRequest, PlayerClient.GetErrorCode(await ada.CallBackend("POST wallet/{me}/credit", ("gold", amount))));

        Assert.Equal(RefusalCode.NotAllowed, PlayerClient.GetErrorCode(await thief.CallBackend($"POST wallet/username/{ada.Id}/debit", ("gold", "5"))));
        services.Restart();
        Assert.Equal("""{"currencies":{"gold":12500000.0}}""", Purse(await ada.CallBackend("GET wallet/{me}")));
    }

    [Fact]
    public async Task Scores_are_set_or_changed_by_their_sign()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        // A sign makes the value a change: +250 and then -0.5 give 249.5. Without one it replaces
        // the score, so level is 8, not 15.
        await ada.CallBackend("POST scores/profile/{me}/set", ("level", "7"), ("xp", "+250"));
        var reply = PlayerClient.RequireSuccess(await ada.CallBackend("POST scores/profile/{me}/set", ("level", "8"), ("xp", "-0.5")));
        Assert.Equal("""{"level":8.0,"xp":249.5}""", reply.GetProperty("profile_scores").ToString());
    }

    [Fact]
    public async Task Texts_are_merged_by_key_when_they_arrive_whole()
    {
        using var ada = await PlayerClient.CreatePlayer(services.Url);
        Task<JsonElement> SaveStates(string states, string sum) => ada.CallBackend("POST storage/{me}/latest", ("states", states), ("checksum", sum));
        Assert.Equal(0, PlayerClient.GetErrorCode(await SaveStates("""[{"key":"level","value":"3"}]""", "3900baf1174ebbbf0188911125147fa4921431cd")));
        // The checksum still belongs to the text with value 3, so this text counts as damaged and
        // mustn't replace the stored one.
        Assert.Equal(RefusalCode.BadRequest, PlayerClient.GetErrorCode(await SaveStates("""[{"key":"level","value":"4"}]""", "3900baf1174ebbbf0188911125147fa4921431cd")));
        // Gives the two saves different times, so the last list shows that "level" kept its own.
        services.Clock.Move(TimeSpan.FromSeconds(1));
        var reply = PlayerClient.RequireSuccess(await SaveStates("""[{"key":"k","value":"a\"b\u00e9"}]""", "24034a3778538d2e48d12f49d5d7a2d5c916151b"));
        Assert.Equal("""
            [{"key":"k","value":"a\"bé","last_modified":"2026-12-26 20:00:01 +00:00"}]
            """, reply.GetProperty("updated_states").ToString());
        Assert.Equal("""
            [{"key":"k","value":"a\"bé","last_modified":"2026-12-26 20:00:01 +00:00"},{"key":"level","value":"3","last_modified":"2026-12-26 20:00:00 +00:00"}]
            """, PlayerClient.RequireSuccess(await ada.CallBackend("GET storage/{me}/latest")).GetProperty("states").ToString());
    }
}
