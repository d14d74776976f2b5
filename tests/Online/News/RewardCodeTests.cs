/*
 * Tests the way of a reward code: ReedemReward asks the service, hands the reward or the error to
 * the callback, and then confirms a granted code to the service. Redeem runs through both steps.
 * OnlineServices.Use points the game either at the scripted answers of PluginGame or at
 * LocalServices with a code list made for the test.
 */
using HVPlugins.ReedemRewardAPI;

namespace Kestrova.Tests;

public sealed class RewardCodeTests : IDisposable
{
    readonly PluginGame game = new();

    public void Dispose() => game.Dispose();

    ReedemRewardData Redeem(string code)
    {
        // The confirmation is sent after the callback and noted in this same object, so the caller
        // can read DidSendAckToServer from it once the extra steps have run.
        var reward = game.Receive<ReedemRewardData>(callback => ReedemReward.Reedem(code, callback))!;
        game.Run(20);   // long enough to confirm the code to the service
        return reward;
    }

    [Theory]
    [InlineData("""{"status":"error","code":"E002","message":"No such code"}""", Error.E002, "No such code")]
    [InlineData("""{"status":"error","code":"E002"}""", Error.E002, "Entry Not Present In Database")]
    [InlineData("""{"status":"error","code":"E999"}""", Error.E000, "Error in Network Connection")]
    [InlineData("""{"status":7}""", (Error)0, "")]
    [InlineData(null, Error.E000, "Error in Network Connection")]
    public void A_refusal_says_why(string? reply, Error code, string reason)
    {
        var encrypted = CryptoUtil.EncryptData(reply);
        game.Answer = _ => reply is null ? new("", 500) : new(encrypted!);
        OnlineServices.Use(game.Url);
        // A message from the service goes before the built-in text for its code. An unknown code
        // such as E999 and a failed request both become E000, and a status that isn't text is an
        // error without a code.
        var reward = Redeem("SPRING");
        Assert.True(reward.IsError);
        Assert.Equal(code, reward.ErrorCode);
        Assert.Equal(reason, reward.ErrorDesc);
        // A refusal isn't confirmed, so the request for the code remains the only one.
        Assert.Equal(1, game.CountRequestsByPath("hvgamesapi"));
    }

    [Fact]
    public void A_code_pays_once_also_when_the_game_ends_in_between()
    {
        using var ownData = new ModifiedData("services/codes.json", """[{"code":"SPRING","kind":"reward","gives":"2;2|0|25","uses":1,"until":"2036-12-31"}]""");
        using var services = new LocalServices(configure: options => options with { Data = ownData.Folder });
        OnlineServices.Use(services.Url);
        var reward = Redeem("SPRING");
        Assert.Equal("2;2|0|25", reward.DeveloperData);
        Assert.False(reward.IsError);
        Assert.True(reward.DidSendAckToServer);
        game.Restart();
        var again = Redeem("SPRING");   // the reward was never given, so the code still works
        Assert.Equal("2;2|0|25", again.DeveloperData);
        // This is what uses the code up for the player. Before it, the code with a single use
        // could be redeemed again with the same result; after it, the service's answer is E003.
        again.IsCollected = true;
        again = Redeem("SPRING");
        Assert.Null(again.DeveloperData);
        Assert.Equal(Error.E003, again.ErrorCode);
    }

    [Fact]
    public void A_refused_confirmation_is_sent_again()
    {
        var granted = CryptoUtil.EncryptData("""{"status":"ok","developerData":"x"}""")!;
        var refused = CryptoUtil.EncryptData("""{"status":"error"}""")!;
        // Only the request for a code contains "requestType", so here the code is granted and its
        // confirmation refused.
        game.Answer = request => new(request.Body.Contains("requestType") ? granted : refused);
        OnlineServices.Use(game.Url);
        Assert.False(Redeem("SPRING").DidSendAckToServer);
        game.Answer = _ => new(granted);
        Assert.True(Redeem("SPRING").DidSendAckToServer);
    }
}
