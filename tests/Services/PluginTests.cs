/*
 * Sends the plugins' requests as plain HTTP and unpacks the replies the way a plugin has to:
 * configuration and inbox are encrypted, news are zipped and then encrypted, codes use a second
 * key, and the ticker is only zipped. Each test has its own services and a client whose base
 * address is theirs. The tests of codes move the services' clock to let time pass, and the order
 * of their requests matters, as each one changes what the next may get.
 */
using System.Net.Http.Json;
using System.Text;
using System.Text.Json;

namespace Services.Tests;

/// <summary>The requests of the game's plugins, which need no login: for the configuration, the inbox, news, codes and the ticker.</summary>
public sealed class PluginTests : IDisposable
{
    const string Device = "0123456789abcdef0123456789abcdef";
    const string OtherDevice = "fedcba9876543210fedcba9876543210";

    readonly LocalServices services = new();
    readonly HttpClient http;

    // The keys in data/settings.json.
    readonly PluginEncoding pluginCipher = new("QWmB?KdT47rvxun#PLZ.hgWe3pc;/586", "kR-6WTbn2H8PQmzo");
    readonly PluginEncoding codeCipher = new("HJtN?XqV82gkopy#DMC.wfRi6zh;/713", "xM-3JFcw7Y5ZGtru");

    public PluginTests() => http = new() { BaseAddress = new(services.Url) };

    public void Dispose()
    {
        http.Dispose();
        services.Dispose();
    }

    /// <summary>
    /// Gives the body, or the status code as text if the request was refused, so that callers can
    /// compare with "429". Such a code can't be decrypted, so a refusal also ends a test that
    /// expected a reply.
    /// </summary>
    async Task<string> Post(string path, string body)
    {
        using var reply = await http.PostAsync(path, new StringContent(body, Encoding.UTF8, "application/json"));
        return reply.IsSuccessStatusCode ? await reply.Content.ReadAsStringAsync() : $"{(int)reply.StatusCode}";
    }

    [Fact]
    public async Task The_configuration_holds_the_shipped_variables_and_the_asked_version()
    {
        var reply = JsonElement.Parse(pluginCipher.Decrypt(await http.GetStringAsync(
            "config?gameId=kestrova-android&uniqueId=&gameVariableVersion=0&cohortId=0&buildVersion=1.2.3&isNewsFeedRequired=true&language=English")));
        var variables = reply.GetProperty("gameVariables");
        Assert.Equal("1.2.3", variables.GetProperty("GAME_VERSION").GetString());
        Assert.Equal(500, variables.GetProperty("STANDARD_CURRENCY").GetInt32());
        using var response = await http.GetAsync("config?gameId=other");
        Assert.Equal(400, (int)response.StatusCode);
        // %2f is an encoded slash, so this asks for a file above the public folder. HttpClient
        // leaves it encoded, and the services must refuse it themselves.
        using var stolen = await http.GetAsync("files/..%2fpilots.json");
        Assert.Equal(404, (int)stolen.StatusCode);
    }

    [Theory]
    [InlineData("Português", "Mês novo, tabela nova")]
    [InlineData("中文", "新的一月，新的榜单")]
    [InlineData("German", "Neuer Monat, neue Liste")]
    [InlineData("Klingon", "A new month, a new board")]
    public async Task The_inbox_speaks_the_players_language(string language, string title)
    {
        // Klingon stands for any language without a text of its own: the reply is in English then.
        var reply = JsonElement.Parse(pluginCipher.Decrypt(await Post("inbox", $$"""{"unique_id":"{{Device}}","game_id":"kestrova-android","lan":"{{language}}"}""")));
        Assert.Equal(services.Clock.GetUtcNow().ToUnixTimeMilliseconds(), reply.GetProperty("serverTime").GetInt64());
        Assert.Equal(title, reply.GetProperty("rewardResponseList")[0].GetProperty("rwd_name").GetString());
    }

    [Fact]
    public async Task News_are_sent_once_and_taken_back_when_they_are_over()
    {
        async Task<string> Ask(string knownFeeds)
        {
            var encrypted = await Post("news", $$"""{"gameId":"kestrova-android","newsFeedsOnDevice":{{knownFeeds}}}""");
            // Unzip takes Base64, while decrypting yields zipped bytes, hence the step between.
            var reply = JsonElement.Parse(PluginEncoding.Unzip(PluginEncoding.ToBase64(pluginCipher.DecryptBytes(encrypted))));
            return string.Join(' ', reply.GetProperty("newsFeeds").EnumerateArray().Select(feed => feed.GetProperty("feedId").GetInt32()))
                + " - " + string.Join(' ', reply.GetProperty("deletedNewsFeed").EnumerateArray());
        }
        Assert.Equal("2026523 2026531 - ", await Ask("{}"));
        // The device has 2026523, which isn't sent again, and 99, which the services don't offer
        // and therefore take back.
        Assert.Equal("2026531 - 99", await Ask("""{"2026523":"RUNNING_EVENT","99":"1"}"""));
    }

    [Fact]
    public async Task A_code_is_reserved_then_used_up_by_one_installation()
    {
        // The encrypted question stands in a second pair of quotes inside the JSON string. Try
        // below sends it without them and without a type, and the services must read both forms.
        async Task<string> Ask(string path, object question) => codeCipher.Decrypt(await Post(path, JsonSerializer.Serialize(
            new { data = $"\"{PluginEncoding.ToBase64(codeCipher.Encrypt(JsonSerializer.SerializeToUtf8Bytes(question)))}\"", type = "qr" })));
        // The spaces and small letters are deliberate: the code must be found in spite of them.
        object Check(string device, string code = " kestrova ") => new { code, uniqueId = device, buildVersion = "1", gameId = "kestrova-android" };
        var first = await Ask("codes/qr", Check(Device));
        Assert.Contains("kit_guard", first);
        // Even two days later, the same device gets the same reply with the same qrCodeId.
        services.Clock.Move(TimeSpan.FromDays(2));
        Assert.Equal(first, await Ask("codes/qr", Check(Device)));
        var id = JsonElement.Parse(first).GetProperty("qrCodeId").GetString();
        // Another device confirms with the right id. That mustn't use up the code, so the first
        // device still gets its reply.
        await Ask("codes/qrConfirmation", new { gameId = "kestrova-android", qrCodeId = id, uniqueId = OtherDevice });
        Assert.Equal(first, await Ask("codes/qr", Check(Device)));
        await Ask("codes/qrConfirmation", new { gameId = "kestrova-android", qrCodeId = id, uniqueId = Device });
        // Once its own device has confirmed it, the code is used up for that device only: the
        // other one still gets the kit.
        Assert.Contains("E014", await Ask("codes/qr", Check(Device)));
        Assert.Contains("kit_guard", await Ask("codes/qr", Check(OtherDevice)));
        Assert.Contains("E013", await Ask("codes/qr", Check(OtherDevice, "GUESSED")));
        Task<string> Try(string code) => Post("codes/qr", JsonSerializer.Serialize(new   // with a new installation each time
        {
            data = PluginEncoding.ToBase64(codeCipher.Encrypt(JsonSerializer.SerializeToUtf8Bytes(Check(Guid.NewGuid().ToString("N"), code)))),
        }));
        // With the guess above, that makes eleven wrong codes. Each try states a new device, so a
        // limit per device wouldn't stop them.
        for (var i = 0; i < 10; i++)
            await Try("GUESSED");

        Assert.Equal("429", await Try("KESTROVA"));   // the right code is refused, too: otherwise, guessing would still find it
        services.Clock.Move(TimeSpan.FromMinutes(1));
        // After a minute the count starts again. Even right codes are limited, though: 60 pass and
        // the next is refused.
        for (var i = 0; i < 60; i++)
            Assert.NotEqual("429", await Try("KESTROVA"));

        Assert.Equal("429", await Try("KESTROVA"));
    }

    [Fact]
    public async Task A_code_gives_no_more_often_than_it_may_and_who_only_asks_takes_it_from_nobody()
    {
        // Declared before the services, so it is disposed after them and the folder lasts as long
        // as they run.
        using var ownData = new ModifiedData("services/codes.private.json", """[{"code":"TWICE","kind":"reward","gives":"gold","uses":2,"until":"2036-12-31"}]""");
        using var ownServices = new LocalServices(configure: options => options with { Data = ownData.Folder });
        // The type "check" only asks what a code gives, and null redeems it.
        async Task<string> Ask(string device, string? type) => pluginCipher.Decrypt(await (await http.PostAsync(ownServices.Url + "hvgamesapi/redeemReward",
            JsonContent.Create(new { redeemId = "twice", uniqueId = device, gameId = "kestrova-android", requestType = type }))).Content.ReadAsStringAsync());
        async Task<bool> Gives(string device) => (await Ask(device, "check")).Contains("gold");
        var third = new string('0', 32);
        var fourth = new string('1', 32);
        Assert.True(await Gives(Device));
        Assert.True(await Gives(OtherDevice));
        // Two uses are held by the two devices that asked, so a third gets nothing, while the
        // first may ask again.
        Assert.False(await Gives(third));
        Assert.True(await Gives(Device));
        await Ask(Device, null);
        // Device has redeemed its use. OtherDevice only asked, and after two hours it no longer
        // blocks the use.
        ownServices.Clock.Move(TimeSpan.FromHours(2));
        Assert.False(await Gives(Device));
        Assert.True(await Gives(third));
        // One use is redeemed and the third device now holds the other, so none is left for a
        // newcomer. OtherDevice, which asked before the clock moved, is still told yes.
        Assert.False(await Gives(fourth));
        Assert.True(await Gives(OtherDevice));
    }

    [Fact]
    public async Task Lines_of_the_ticker_reach_others_without_bad_words()
    {
        // Each entry is itself JSON text, so the list that is sent holds strings, not objects.
        var entries = new[] { "Vela \u202Etook first\n place", "what a bitch of a mission" }.Select(data => JsonSerializer.Serialize(new { timeStamp = "1798315200000", data }));
        var post = PluginEncoding.ToBase64(PluginEncoding.Zip(JsonSerializer.SerializeToUtf8Bytes(new { gameId = "kestrova-android", deviceId = Device, data = entries })));
        // The same lines are sent twice but must appear once. The sender hears "ok" although one
        // line is dropped.
        for (var i = 0; i < 2; i++)
            Assert.Equal("""{"status":"ok"}""", PluginEncoding.Unzip(await Post("ticker/sendMsg", post)));

        // Splitting at the text gives one piece more than there are matches.
        async Task<int> Count(string device, string text) =>
            PluginEncoding.Unzip(await http.GetStringAsync($"ticker/getMsg?gameId=kestrova-android&deviceId={device}&latest=50")).Split(text).Length - 1;
        Assert.Equal(1, await Count(OtherDevice, "Vela took first place"));
        // A device doesn't get its own lines back.
        Assert.Equal(0, await Count(Device, "Vela"));
        // The line with the bad word is missing as a whole, not just the word.
        Assert.Equal(0, await Count(OtherDevice, "mission"));
    }
}
