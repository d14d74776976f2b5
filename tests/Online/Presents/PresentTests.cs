/*
 * Tests gifts, taunts and sabotages sent between two players through one LocalServices. They share
 * a list at the service but are read by separate controllers, each of which must pick out its own
 * kind and leave the rest. Gifts stay until claimed and taunts until marked as read, while
 * sabotages are gone once they have been fetched. The HeadlessGame through which a call is made
 * decides which player sends or reads.
 */
namespace Kestrova.Tests;

/// <summary>Gifts and sabotages, which the service keeps in one list.</summary>
public sealed class PresentTests : IDisposable
{
    readonly LocalServices services = new();

    public void Dispose() => services.Dispose();

    [Fact]
    public void Gifts_wait_until_their_player_claims_them()
    {
        using var ada = new HeadlessGame(services);
        using var bora = new HeadlessGame(services);
        ada.Run(5);
        bora.Run(5);
        var from = ada.PlayerId;
        var to = bora.PlayerId;
        var gifts = new GiftController();
        var taunts = new TauntsController();
        ada.WaitForCallback(done => gifts.SendGift("GiftBombId", to, done));
        // Quotes and a plus sign would come out changed if the text were not escaped properly on
        // its way.
        ada.WaitForCallback(done => taunts.SendTaunt("Missed \"me\" + again", to, done));
        // Login.Current belongs to the current game, so Ada's must be made current before messages
        // are sent in her name.
        ada.MakeCurrent();
        // The service accepts these messages without usable content, but the lists read below hold
        // a single entry each, so the controllers pass over them.
        foreach (var odd in new[] { """{"type":"gift"}""", """{"type":"taunt","taunt":{}}""" })
            Assert.True(ada.RunUntilAnswered(GameService.SendPlayerMessage(Login.Current!, to, odd)).Succeeded);

        var gift = Assert.Single(bora.WaitForAnswer<List<PlayerMessage>>(callback => gifts.GetGifts(callback)));
        Assert.Equal("GiftBombId", gift.Content);
        Assert.Equal(from, gift.Sender);
        var taunt = Assert.Single(bora.WaitForAnswer<List<PlayerMessage>>(taunts.GetTaunts));
        Assert.Equal("Missed \"me\" + again", taunt.Content);
        var claimedGift = bora.WaitForAnswer<PlayerGiftData>(callback => gifts.ClaimGift(gift, callback));
        Assert.Equal("GiftBombId", claimedGift.pk);
        Assert.Equal(gift.Sender, claimedGift.sender);
        Assert.Equal("", claimedGift.receiver);
        Assert.Equal(1, claimedGift.level);
        Assert.Equal(1, claimedGift.usesRemaining);
        // Claiming has removed the gift at the service, so it can't be claimed twice.
        Assert.Empty(bora.WaitForAnswer<List<PlayerMessage>>(callback => gifts.GetGifts(callback)));

        var cachedTaunts = taunts.CachedTaunts!;
        // An id that isn't in the list fails at once, before anything is sent.
        Assert.Throws<PresentDeliveryException>(() => taunts.MarkAsRead("another", () => { }));
        bora.WaitForCallback(done => taunts.MarkAsRead(taunt.Id, done));
        // Marking as read changes the list already handed out, and later calls return that same
        // object. Code that holds on to it sees the change.
        Assert.Empty(cachedTaunts);
        Assert.Same(cachedTaunts, bora.WaitForAnswer<List<PlayerMessage>>(taunts.GetTaunts));
        // A new controller has no cached list, so this one shows that the taunt is gone at the
        // service too.
        Assert.Empty(bora.WaitForAnswer<List<PlayerMessage>>(new TauntsController().GetTaunts));
    }

    [Fact]
    public void Sabotage_is_handed_out_once_and_leaves_gifts_alone()
    {
        using var ada = new HeadlessGame(services);
        using var bora = new HeadlessGame(services);
        ada.Run(5);
        bora.Run(5);
        var to = bora.PlayerId;
        var sabotages = new SabotageController();
        var gifts = new GiftController();
        ada.WaitForCallback(done => sabotages.SendSabotage(to, "Fog", done));
        ada.WaitForCallback(done => gifts.SendGift("GiftBombId", to, done));
        ada.WaitForCallback(done => sabotages.SendSabotage(to, "Jammer", done));
        var received = bora.WaitForAnswer<List<PlayerMessage>>(callback => sabotages.GetSabotages(list =>
        {
            // While the callback of the first request runs, that request still counts as open, and
            // a second one is refused with an exception. The first list arrives all the same.
            Assert.Throws<PresentDeliveryException>(() => sabotages.GetSabotages(_ => { }));
            callback(list);
        }));
        // They come in the order in which they were sent, without the gift sent between them.
        Assert.Equal(["Fog", "Jammer"], received.Select(sabotage => sabotage.Content));
        // Fetching is enough to use sabotages up. The gift must still be there afterwards.
        Assert.Empty(bora.WaitForAnswer<List<PlayerMessage>>(sabotages.GetSabotages));
        Assert.Single(bora.WaitForAnswer<List<PlayerMessage>>(callback => gifts.GetGifts(callback)));
    }

    [Fact]
    public void What_needs_a_login_fails_at_once_without_one_and_comes_right_with_it()
    {
        using var ada = new HeadlessGame(services);   // not logged in yet
        var hasFailed = false;
        var lists = new List<int>();
        // Sending throws without a login, whereas reading reports through its failure callback,
        // before the call returns.
        Assert.Throws<PresentDeliveryException>(() => new GiftController().SendGift("GiftBombId", "somebody", () => { }));
        new GiftController().GetGifts(list => lists.Add(list.Count), () => hasFailed = true);
        Assert.True(hasFailed);
        ada.Run(5);
        // The failed request is made again after the login and calls back exactly once, with an
        // empty list.
        Assert.Equal([0], lists);
    }
}
