/*
 * Checks what holds for requests whatever they are about: how text is escaped, which events follow
 * an answer or the lack of one, when a request is sent again and what the log tells. Each test
 * makes its own fake backend and mostly steers its answers through CreateAnswer or AnswerFields.
 * CallAndCollectEvents then runs a call and returns the raised events as text, in which a failure
 * shows its error code and then the tag, or none.
 */
namespace Kestrova.Tests;

public class RequestTests
{
    static void Store(BXUser user, string value) =>
        user.UpdateAppState(new Dictionary<string, string> { ["k"] = value }, TAG: FakeBackend.Tag);

    [Fact]
    public void Any_text_arrives_as_it_was()
    {
        using var backend = new FakeBackend();
        // The id holds characters with a meaning in addresses: unescaped, the slashes, question
        // mark or hash would change the path or cut it short.
        var user = new BXUser("guest", "a b/../é?#%");
        backend.CallAndCollectEvents(_ => user.FetchAppState("1", ["a b&c=d+é"]));
        backend.CallAndCollectEvents(_ => user.UpdateToken("a b&c=d+é"));
        BXManager.use_http = true;   // sends forms in another way, for networks that break normal requests
        backend.CallAndCollectEvents(_ => user.UpdateToken("a b"));
        const string userPath = "guest/a%20b%2f..%2f%C3%A9%3f%23%25";
        Assert.Equal([
            $"GET storage/{userPath}/1 keys=%5b%22a+b%26c%3dd%2b%5cu00e9%22%5d",
            $"POST social/graph/{userPath}/token token=a%20b%26c%3dd%2b%c3%a9",
            $"POST social/graph/{userPath}/token token=a+b",
        ], backend.Requests);
    }

    [Fact]
    public void An_id_leads_to_no_other_address()
    {
        using var backend = new FakeBackend();
        // Escaping doesn't help here, as dots stay as they are: storage/guest/../latest would mean
        // storage/latest. The call therefore fails with an event and sends nothing.
        Assert.Equal("OnStateRetrievalFailed(-20, none)", backend.CallAndCollectEvents(_ => new BXUser("guest", "..").FetchAppState()));
        Assert.Empty(backend.Requests);
    }

    /// <summary>The checksum is that of the text as it is sent, with its escapes.</summary>
    [Theory]
    [InlineData("a\"bé", """[{"key":"k","value":"a\"b\u00e9"}]""", "24034a3778538d2e48d12f49d5d7a2d5c916151b")]
    [InlineData("\\\n\u0001", """[{"key":"k","value":"\\\n\u0001"}]""", "")]
    public void Stored_texts_carry_a_checksum(string value, string states, string checksum)
    {
        using var backend = new FakeBackend();
        backend.CallAndCollectEvents(user => Store(user, value));
        // A logged request is method, path and form, divided by spaces. The form holds version,
        // checksum_method, states and checksum in this order, hence the indexes 2 and 3 below.
        // Equals signs within values are escaped, so splitting there is exact.
        var fields = backend.Requests.Single().Split(' ')[^1].Split('&').Select(field => field.Split('=')[1]).ToArray();
        Assert.Equal(states, Uri.UnescapeDataString(fields[2]));
        Assert.StartsWith(checksum, fields[3]);
    }

    /// <summary>
    /// Text that is no JSON object raises OnServerError before the call's own failure event; an
    /// object with missing or mistyped fields raises just the latter. Maintenance and a locked
    /// profile have events of their own, and the maintenance status wins over the code string
    /// E_PROFILE_LOCKED. Codes may come as unsigned 32-bit numbers: 4294957290 - 4294967296 =
    /// -10006.
    /// </summary>
    [Theory]
    [InlineData("""{"status":"OK","version":"1","states":[]}""", "OnStateRetrieved(abc, latest, BXAppState, tag)")]
    [InlineData("""{"status":"error","error":{"code":4294957290,"code_str":"E","message":"M","extra_data":{"a":1}}}""",
        "OnStateRetrievalFailed(-10006, tag)")]
    [InlineData("""{"status":"maintenance","error":{"code":-1,"code_str":"E_PROFILE_LOCKED","message":""}}""",
        "OnServerMaintenanceError(-1, tag), OnStateRetrievalFailed(-1, tag)")]
    [InlineData("""{"status":"error","error":{"code":-10005,"code_str":"E_PROFILE_LOCKED","message":""}}""",
        "OnProfileLockedError(-10005, tag), OnStateRetrievalFailed(-10005, tag)")]
    [InlineData("[1]", "OnServerError(-20, tag), OnStateRetrievalFailed(-20, tag)")]
    [InlineData("", "OnServerError(-20, tag), OnStateRetrievalFailed(-20, tag)")]
    [InlineData("""{"status":"ok","states":[]}}""", "OnServerError(-20, tag), OnStateRetrievalFailed(-20, tag)")]
    [InlineData("{}", "OnStateRetrievalFailed(-20, tag)")]
    [InlineData("""{"status":"error"}""", "OnStateRetrievalFailed(-20, tag)")]
    [InlineData("""{"status":"ok","version":1,"states":[]}""", "OnStateRetrievalFailed(-20, tag)")]
    [InlineData("""{"status":"ok","version":"1","states":[2]}""", "OnStateRetrievalFailed(-20, tag)")]
    public void Every_answer_reaches_whoever_asked(string answer, string expected)
    {
        using var backend = new FakeBackend { CreateAnswer = _ => new(answer) };
        // Two events have one "), " between them and so split into two parts, which makes the call
        // below wait for both.
        var eventCount = expected.Split("), ").Length;
        Assert.Equal(expected, backend.CallAndCollectEvents(user => user.FetchAppState(TAG: FakeBackend.Tag), eventCount));
    }

    [Fact]
    public void A_change_that_fails_is_sent_again_as_the_same()
    {
        using var backend = new FakeBackend();
        var ids = new List<string>();
        backend.CreateAnswer = request =>
        {
            ids.Add(request.Headers["Request-Id"]);
            // Two tries fail and the third succeeds, so each credit takes three requests.
            return ids.Count % 3 == 0 ? new("""{"status":"ok","wallet":{}}""") : new("Busy", 503);
        };
        var nothing = new Dictionary<string, float>();
        Assert.Equal("OnWalletCreditSuccess(BXWallet, none)", backend.CallAndCollectEvents(user => user.wallet.Credit(nothing)));
        Assert.Equal("OnWalletCreditSuccess(BXWallet, none)", backend.CallAndCollectEvents(user => user.wallet.Credit(nothing)));
        // All three tries of a credit carry the same id, by which a repeat can be told from a new
        // payment. The second credit gets a new id although its content is equal.
        Assert.Equal([3, 3], ids.GroupBy(id => id).Select(same => same.Count()));

        backend.CreateAnswer = _ => new("Gone fishing", 404);
        Assert.Equal("OnServerError(-20, tag)", backend.CallAndCollectEvents(user => user.wallet.Refresh(FakeBackend.Tag)));
        var error = backend.GetReceived<BXException>();
        Assert.Equal("Server error: 404 Not Found", error.err_msg);
        Assert.Equal("Gone fishing", error.request!.error_output);
        Assert.Equal("wallet/guest/abc", error.request.GetURL());
        // Six requests came from the two credits and three from the refresh, so a 404 with plain
        // text is tried again too.
        Assert.Equal(9, backend.Requests.Count());

        BXManager.use_http = true;
        // With use_http, a well-formed answer counts even under an HTTP error status.
        backend.CreateAnswer = _ => new("""{"status":"ok","wallet":{}}""", 404);
        Assert.Equal("OnWalletUpdated(BXWallet, none)", backend.CallAndCollectEvents(user => user.wallet.Refresh()));
    }

    /// <summary>
    /// The event comes once either way; the number is that of warnings in the log, none normally
    /// and three with use_http.
    /// </summary>
    [Theory, InlineData(false, 0), InlineData(true, 3)]
    public void A_server_that_is_away_is_reported_once(bool useHttp, int warnings)
    {
        using var backend = new FakeBackend();
        var warningCount = 0;
        backend.Game.Log.Written += (level, text) => warningCount += level == LogLevel.Warning ? 1 : 0;
        BXManager.use_http = useHttp;
        // Normally nothing listens on port 1 of the own machine, so connections are refused
        // without a long wait.
        BXManager.SetBaseUrl(ENVIRONMENT.SANDBOX, "http://127.0.0.1:1/v1/app");
        Assert.Equal("OnServerError(-20, none)", backend.CallAndCollectEvents(user => user.wallet.Refresh()));
        Assert.Equal(warnings, warningCount);
    }

    [Fact]
    public void A_late_answer_counts_and_a_silent_server_is_given_up()
    {
        using var backend = new FakeBackend();
        var settings = backend.Manager.connectionSettings;
        settings.connectTimeout = 1;
        settings.retryCount = 60;   // a single request may wait as long as 60 tries
        using var end = new ManualResetEventSlim();
        // In milliseconds, just over one connectTimeout, so the answer would be lost if a request
        // waited for a single try's time.
        var delay = 1100;
        var requestCount = 0;
        backend.CreateAnswer = _ =>
        {
            requestCount++;
            // The wait ends early once the event is set, which frees an answer that is being held
            // back.
            end.Wait(delay);
            return new("""{"status":"ok","wallet":{}}""");
        };
        Assert.Equal("OnWalletUpdated(BXWallet, none)", backend.CallAndCollectEvents(user => user.wallet.Refresh()));

        // Two tries of one second are far less than the minute the answer now takes.
        settings.retryCount = 2;
        delay = 60_000;
        Assert.Equal("OnServerError(-20, none)", backend.CallAndCollectEvents(user => user.wallet.Refresh()));
        // Releases the held answer, and lets the next one go out without delay.
        end.Set();
        backend.CallAndCollectEvents(user => user.wallet.Refresh());
        // One request for each of the three refreshes.
        Assert.Equal(3, requestCount);   // the request that got no answer isn't repeated
    }

    [Fact]
    public void Without_a_network_the_player_learns_it_at_once()
    {
        using var backend = new FakeBackend();
        backend.Game.Web.HasNetwork = () => false;
        var isTold = false;
        Brevix.Events.BXManager.OnNetworkError.Add((error, tag) => isTold = error.err_str == "E_NO_NETWORK");
        Assert.Equal("OnNetworkError(-10, none), OnServerError(-20, none)", backend.CallAndCollectEvents(user =>
        {
            user.wallet.Refresh();
            // Checked inside the call, so the listener must have run before Refresh returned and
            // not in some later update.
            Assert.True(isTold);
        }, minEvents: 2));
    }

    [Fact]
    public void One_bad_listener_spoils_nothing_else()
    {
        using var backend = new FakeBackend();
        void Fail(BXWallet wallet, string? tag) => throw new InvalidOperationException("My fault.");
        // This listener throws, yet the event must still reach the one that collects events.
        Brevix.Events.Wallet.OnWalletUpdated.Add(Fail);
        backend.AnswerFields = """ "wallet":{"currencies":{"gold":1.0}} """;
        Assert.Equal("OnWalletUpdated(BXWallet, none)", backend.CallAndCollectEvents(user => user.wallet.Refresh()));
        // The exception ends up among the game's errors instead of stopping the handling of the
        // answer.
        Assert.Equal("My fault.", Assert.Single(backend.Game.Errors).Message);
        Assert.Equal(1, backend.User.wallet.get("gold"));
    }

    [Fact]
    public void The_log_tells_what_happens_but_no_secret()
    {
        using var backend = new FakeBackend();
        var log = new List<string>();
        backend.Game.Log.Written += (_, text) => log.Add(text);
        backend.CallAndCollectEvents(user => user.wallet.Refresh());
        // Requests are logged just while debug_output is on, and it is still off here.
        Assert.DoesNotContain(log, line => line.Contains("Firing"));
        BXManager.debug_output = true;
        backend.CallAndCollectEvents(user => user.FetchAppState("1"));
        Assert.Contains(log, line => line.StartsWith("Firing url: storage/guest/abc/1"));
        Assert.Contains("RaiseEvent: raising OnStateRetrievalFailed", log);
        // Looks through the lines of both calls, including the detailed ones.
        Assert.DoesNotContain(log, line => line.Contains("secret_key"));
    }
}
