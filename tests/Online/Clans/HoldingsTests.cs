/*
 * Checks the wallet, scores, stored states, inventory and lock of groups against a fake backend.
 * Each test sends a table of calls through backend.Check and then looks at what the client's
 * objects have kept. The entries build on each other, as later ones use amounts and items that
 * earlier answers brought, so their order matters. Clans and factions share the OnGroup events;
 * only the path tells which kind of group is meant.
 */
namespace Kestrova.Tests;

/// <summary>What clans and factions own.</summary>
public sealed class HoldingsTests : IDisposable
{
    const string Id = "5f0c2b7e9a1d4e36b8c7d2f4a6e19b03";
    const string KitId = "0123456789abcdef0123456789abcdef";
    const string Tag = FakeBackend.Tag;

    readonly FakeBackend backend = new();
    readonly BXClan clan = new(Id);

    public void Dispose() => backend.Dispose();

    static FakeBackend.Call Call(string request, string done, string failed, Action<BXUser> make, string answer = "") =>
        new(request, "OnGroup" + done, "OnGroup" + failed, make, answer);

    [Fact]
    public void Groups_have_a_purse_scores_and_texts()
    {
        var wallet = new BXGroupWallet(clan);
        var faction = new BXFaction(Id);
        var gold = new Dictionary<string, float> { ["gold"] = 2.5f };
        // The plus sign makes this a change to the score and not a new value; it is sent as %2b.
        var wins = new Dictionary<string, string> { ["wins"] = "+10" };
        const string money = """ "updated_wallet":{"currencies":{"gold":250.0}} """;
        const string state = """ "version":"7","states":[] """;
        // Credit and Debit get the same answer, so the wallet ends with the server's 250 whatever
        // was sent. FetchGroupState is given a user without an id, and its request names no user.
        // Where no version is given, latest is used. The checksum is spelled out, so the entry has
        // to be looked at again when its state changes.
        backend.Check(
            Call($"GET wallet/groups/faction/{Id}", "WalletRetrieved", "WalletRetrievalFailed",
                _ => new BXGroupWallet(faction).Refresh(Tag), """ "wallet":{} """),
            Call($"POST wallet/groups/clan/{Id}/credit gold=2.5", "WalletCredited", "WalletCreditFailed", _ => wallet.Credit(gold, Tag), money),
            Call($"POST wallet/groups/clan/{Id}/debit gold=2.5", "WalletDebited", "WalletDebitFailed", _ => wallet.Debit(gold, Tag), money),
            Call($"GET scores/groups/clan/{Id}/user/guest/abc", "ScoresRefreshed", "ScoreRefreshFailed",
                user => clan.scores.Refresh(user, Tag), """ "profile_scores":{"wins":5.0} """),
            Call($"POST scores/groups/clan/{Id}/user/guest/abc/set league_id=12&wins=%2b10", "ScoreUpdated", "ScoreUpdateFailed",
                user => clan.scores.UpdateScores(user, wins, "12", Tag)),
            Call($"GET storage/groups/faction/{Id}/latest/keys", "StateKeysRetrieved", "StateKeyRetrievalFailed",
                _ => faction.ListGroupStateKeys(TAG: Tag)),
            Call($"GET storage/groups/clan/{Id}/2 keys=%5b%22a%22%5d", "StateRetrieved", "StateRetrievalFailed",
                _ => clan.FetchGroupState(new("guest", ""), "2", ["a"], Tag), state),
            Call($"POST storage/groups/clan/{Id}/latest mode=guest&id=abc&version=latest&checksum_method=sha1"
                + "&states=%5b%7b%22key%22%3a%22level%22%2c%22value%22%3a%223%22%7d%5d&checksum=3900baf1174ebbbf0188911125147fa4921431cd",
                "StateUpdated", "StateUpdateFailed", user => clan.UpdateGroupState(user, new Dictionary<string, string> { ["level"] = "3" },
                TAG: Tag), """ "version":"7","updated_states":[] """));
        Assert.Equal(250, wallet.get("gold"));
        // Refresh brought 5, and the answer to UpdateScores holds no scores, so the client itself
        // adds the "+10": 5 + 10 = 15.
        Assert.Equal(15, clan.scores.scores["wins"]);

        // Amounts come with a decimal point. An answer without it is refused, and the old amounts stay.
        backend.AnswerFields = """ "wallet":{"currencies":{"gems":1.0,"gold":9}} """;
        backend.CallAndCollectEvents(_ => wallet.Refresh());
        // gems is well formed and comes first, but is not taken either: an answer counts as a
        // whole or not at all.
        Assert.Equal("gold", Assert.Single(wallet.currencies.Keys));
    }

    [Fact]
    public void Groups_have_items_and_a_lock()
    {
        var inventory = new BXGroupInventory(clan);
        var kit = new Guid(KitId);
        var path = $"inventory/groups/clan/{Id}/user/guest/abc";
        // Answers each call that changes the item, always with 5 units, whatever number the call
        // asks for.
        var item = $$""" "item":{"id":"{{KitId}}","units":5} """;
        // The list comes back empty, so it is the credit that puts the kit into inventory.items.
        // UpdateState looks it up there when its entry runs and would fail if it came before.
        // DebitItem and TransferItem are given no number and send units=1.
        backend.Check(
            Call($"GET {path}/list", "InventoryRetrieved", "InventoryListFailed", user => inventory.Refresh(user, Tag), """ "items":[] """),
            Call($"POST {path}/credit item_id={KitId}&units=5", "InventoryItemCredited", "InventoryItemCreditFailed",
                user => inventory.CreditItem(user, kit, 5, Tag), item),
            Call($"POST {path}/debit item_id={KitId}&units=1", "InventoryItemDebited", "InventoryItemDebitFailed",
                user => inventory.DebitItem(user, kit, TAG: Tag), item),
            Call($"POST {path}/transfer item_id={KitId}&units=1&target_type=user&target_id=bob", "InventoryItemTransferred",
                "InventoryItemTransferFailed", user => inventory.TransferItem(user, "user", "bob", kit, TAG: Tag), item),
            Call($"POST {path}/item/{KitId} resources=%7b%22fuel%22%3a5%7d", "InventoryItemUpdated", "InventoryItemUpdateFailed",
                user => inventory.items[kit].UpdateState(clan, user, new_resources: new Dictionary<string, long> { ["fuel"] = 5 }, TAG: Tag), item),
            Call($"GET groups/clan/{Id}/user/guest/abc/lock timeout=30", "LockSuccess", "LockFailed", user => clan.Lock(user, 30, Tag),
                """ "lock_time":{"remaining_time":30} """),
            Call($"GET groups/clan/{Id}/user/guest/abc/unlock", "UnlockSuccess", "UnlockFailed", user => clan.Unlock(user, Tag)));
        // Still 5 after a debit and a transfer of one unit each, since the client takes the number
        // from the answer and doesn't reckon it itself.
        Assert.Equal(5, inventory.items[kit].units);
        // A user without an id can't hold a lock, and the call throws at once.
        Assert.Equal("user id cannot be empty", Assert.Throws<ArgumentException>(() => clan.Lock(new("guest", ""))).Message);
    }
}
