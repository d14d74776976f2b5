/*
 * Checks gift requests and gifts in both directions: what listing, asking, replying and sending
 * put on the wire, and which objects the answers turn into. The tests share one kit of a single
 * item, whose escaped form is kept in SentItems. Bad arguments must throw before anything is sent,
 * which the last test proves by counting requests.
 */
namespace Kestrova.Tests;

public sealed class GiftTests : IDisposable
{
    /// <summary>
    /// What kit looks like when sent, so the two must be changed together. The item's attribs are
    /// nested under "item" here, while answers list them beside the other fields.
    /// </summary>
    const string SentItems = "%5b%7b%22processed%22%3afalse%2c%22auto_process%22%3atrue%2c%22item%22%3a%7b%22item%22%3a%22kit%22%7d%7d%5d";

    static readonly List<IReadOnlyDictionary<string, string>> bob = [new Dictionary<string, string> { ["id"] = "bob" }];

    readonly FakeBackend backend = new();
    readonly List<BXGiftItem> kit = [new() { auto_process = true, attribs = { ["item"] = "kit" } }];

    public void Dispose() => backend.Dispose();

    /// <summary>
    /// The target decides whether the list of users is sent: with CLAN it is dropped, although bob
    /// is passed. Items that are null leave out their field too. Without an expiry, 86400 is sent.
    /// </summary>
    [Fact]
    public void Players_ask_for_things_and_give_them() => backend.Check(
        new("GET gifts/guest/abc/list start=0&limit=100&sort=asc", "OnListGiftsSuccess", "OnListGiftsFailed",
            user => user.ListGiftRequests(TAG: FakeBackend.Tag), """ "requests":[] """),
        new($"POST gifts/guest/abc/request/new expiry=86400&items={SentItems}&request_from=users&users=%5b%7b%22id%22%3a%22bob%22%7d%5d",
            "OnNewGiftRequestSuccess", "OnNewGiftRequestFailed",
            user => user.SendGiftRequest(kit, BXGiftRequestTarget.USERS, bob, TAG: FakeBackend.Tag), """ "request_id":"77" """),
        new("POST gifts/guest/abc/request/new expiry=60&request_from=clan", "OnNewGiftRequestSuccess", "OnNewGiftRequestFailed",
            user => user.SendGiftRequest(null, BXGiftRequestTarget.CLAN, bob, 60, FakeBackend.Tag), """ "request_id":"77" """),
        new($"POST gifts/guest/abc/request/reply request_id=77&resp=deny&items={SentItems}", "OnGiftReplySuccess", "OnGiftReplyFailed",
            user => user.GiftRequestReply(new("77") { items = kit }, accept: false, TAG: FakeBackend.Tag)),
        new($"POST gifts/guest/abc/send items={SentItems}&to=%5b%7b%22mode%22%3a%22fb%22%2c%22id%22%3a%22bob%22%7d%5d", "OnSendGiftsSuccess",
            "OnSendGiftsFailed", user => user.SendGifts(kit, [new("fb", "bob")], FakeBackend.Tag), """ "gifts":[] """));

    [Fact]
    public void A_request_tells_who_wants_what()
    {
        backend.AnswerFields = """
            "requests":[{"id":"77","user":{"username":"bob","age":3},"expiry_time":{"timestamp":90},
            "extra":[{"processed":false,"auto_process":true,"item":"kit","quantity":5}]}]
            """;
        backend.CallAndCollectEvents(user => user.ListGiftRequests());
        var request = Assert.Single(backend.GetReceived<List<BXGiftRequest>>());
        Assert.Equal("77", request.request_id);
        // A sender's attributes are kept as text, so the number 3 becomes "3". An item's
        // attributes keep their type, hence the long 5 below.
        Assert.Equal("3", request.sender!.attribs["age"]);
        Assert.Equal(90, request.expiry_timestamp);
        var item = Assert.Single(request.items);
        Assert.True(item.auto_process);
        Assert.Equal(5L, item.attribs["quantity"]);
    }

    /// <summary>
    /// Without a "request" in the answer, expiry and items stay empty, even though kit was sent.
    /// With a "request" that lacks "extra", the one item sent is taken over; an empty "extra" means
    /// that the server kept none.
    /// </summary>
    [Theory]
    [InlineData("", 0, 0), InlineData(""","request":{"expiry_time":{"timestamp":90}}""", 90, 1)]
    [InlineData(""","request":{"extra":[]}""", 0, 0)]
    public void A_new_request_is_what_the_server_has_kept(string kept, long expiry, int items)
    {
        backend.AnswerFields = $"\"request_id\":\"77\"{kept}";
        backend.CallAndCollectEvents(user => user.SendGiftRequest(kit));
        var request = backend.GetReceived<BXGiftRequest>();
        Assert.Equal(backend.User, request.sender);
        Assert.Equal("77", request.request_id);
        Assert.Equal(expiry, request.expiry_timestamp);
        Assert.Equal(items, request.items.Count);
    }

    [Fact]
    public void A_gift_arrives_somewhere()
    {
        backend.AnswerFields = """
            "extra_info":{"left":2},"gifts":[{"id":"78","extra":{"item":"kit"},"receiver":{"attribs":{"username":"bob"}}}]
            """;
        // Receivers may be null; the answer then tells who got the gift. Its extra_info arrives as
        // a value of its own beside the list.
        backend.CallAndCollectEvents(user => user.SendGifts(kit, null));
        var gift = Assert.Single(backend.GetReceived<List<BXSentGift>>());
        Assert.Equal("78", gift.txn_id);
        Assert.Equal("kit", gift.item.attribs["item"]);
        Assert.Equal("bob", gift.receiver.attribs["username"]);
        Assert.Equal(2L, backend.GetReceived<JsonMap>()["left"]);

        // One empty id among the receivers is enough to refuse the whole call, even though the
        // first is fine.
        Assert.Equal("SendGiftsRequest: receiver user id should not be empty",
            Assert.Throws<ArgumentException>(() => backend.User.SendGifts(kit, [new("fb", "bob"), new("fb", "")])).Message);
        Assert.Equal("gift request id cannot be null",
            Assert.Throws<ArgumentException>(() => backend.User.GiftRequestReply(new())).Message);
        // The one request is the successful SendGifts above.
        Assert.Single(backend.Requests);
    }
}
