/*
 * Checks the catalogue of all items and a user's own inventory: the requests, the events, and how
 * answers change the items that BXUserInventory holds. The inventory belongs to the backend's
 * user, and its items dictionary, keyed by Guid, is the state that the tests watch. Answers are
 * put together with Item, and refused answers or arguments must leave that dictionary as it was.
 */
namespace Kestrova.Tests;

public sealed class InventoryTests : IDisposable
{
    /// <summary>
    /// Written as 32 digits without dashes, because that is how the ids appear in requests and
    /// messages; the Guid fields below are made from these.
    /// </summary>
    const string KitId = "0123456789abcdef0123456789abcdef";
    const string FuelId = "fedcba9876543210fedcba9876543210";

    readonly FakeBackend backend = new();
    readonly BXUserInventory inventory;
    readonly Guid kit = new(KitId);
    readonly Guid fuel = new(FuelId);

    /// <summary>
    /// A field initializer can't use another instance field, so the inventory has to wait for the
    /// constructor.
    /// </summary>
    public InventoryTests() => inventory = new(backend.User);

    public void Dispose() => backend.Dispose();

    /// <summary>
    /// Builds one item record as the server sends it, to be used alone or within a list.
    /// </summary>
    static string Item(string id, int units) => $$"""{"id":"{{id}}","units":{{units}}}""";

    /// <summary>
    /// A status is sent only when given, and several ids repeat the field item_id rather than
    /// forming a list.
    /// </summary>
    [Fact]
    public void Players_look_through_all_items() => backend.Check(
        new("GET inventory/list", "OnGlobalInventoryRetrieved", "OnGlobalInventoryListFailed",
            _ => new BXInventory().Refresh(TAG: FakeBackend.Tag), """ "items":[] """),
        new("GET inventory/list status=new", "OnGlobalInventoryRetrieved", "OnGlobalInventoryListFailed",
            _ => new BXInventory().Refresh("new", FakeBackend.Tag), $"\"items\":[{Item(KitId, 0)}]"),
        new($"GET inventory/item/{KitId}", "OnGlobalItemDetailsRetrieved", "OnGlobalItemDetailsFailed",
            _ => BXInventory.FetchGlobalItemDetails(kit, FakeBackend.Tag), $"\"item\":{Item(KitId, 0)}"),
        new($"POST inventory/items item_id={KitId}&item_id={FuelId}", "OnGlobalItemsRetrieved", "OnGlobalItemsFailed",
            _ => BXInventory.FetchMultipleItems([kit, fuel], FakeBackend.Tag), """ "items":[] """));

    [Fact]
    public void Players_get_use_and_pass_on_items()
    {
        var answer = $"\"item\":{Item(KitId, 3)}";
        // The five changes differ only in the action and the endings of their event names. All get
        // the same answer, with 3 units, whatever amount was sent.
        FakeBackend.Call Change(string action, string done, string failed, Action<BXUser> sendRequest) =>
            new($"POST inventory/user/guest/abc/{KitId}/{action}", "OnUserInventoryItem" + done, "OnUserInventoryItem" + failed, sendRequest, answer);
        // The order matters. The list comes back empty, so it is the changes after it that put the
        // kit into the inventory, where UpdateState looks it up; clearing must come last. An empty
        // dictionary of locations is sent as an empty object, not left out.
        backend.Check(
            new("GET inventory/user/guest/abc/list", "OnUserInventoryRetrieved", "OnUserInventoryListFailed",
                _ => inventory.Refresh(FakeBackend.Tag), """ "items":[] """),
            Change("acquire units=1", "Acquired", "AcquisitionFailed", _ => inventory.AcquireItem(kit, TAG: FakeBackend.Tag)),
            Change("release units=2", "Released", "ReleaseFailed", _ => inventory.ReleaseItem(kit, 2, FakeBackend.Tag)),
            Change("credit units=-1", "Credited", "CreditFailed", _ => inventory.CreditItem(kit, -1, FakeBackend.Tag)),
            Change("debit units=1", "Debited", "DebitFailed", _ => inventory.DebitItem(kit, TAG: FakeBackend.Tag)),
            Change("transfer units=1&target_type=user&target_id=bob", "Transferred", "TransferFailed",
                _ => inventory.TransferItem("user", "bob", kit, TAG: FakeBackend.Tag)),
            new($"POST inventory/user/guest/abc/{KitId} resources=%7b%22fuel%22%3a5%7d&location=%7b%7d", "OnUserInventoryItemUpdated",
                "OnUserInventoryItemUpdateFailed", user => inventory.items[kit].UpdateState(user,
                    new_resources: new Dictionary<string, long> { ["fuel"] = 5 }, new_locations: new Dictionary<string, string>(),
                    TAG: FakeBackend.Tag), answer),
            new("POST inventory/user/guest/abc/clear item_ids=all", "OnUserInventoryClearSuccess", "OnUserInventoryClearFailed",
                _ => inventory.ClearInventory(TAG: FakeBackend.Tag)));
        Assert.Empty(inventory.items);
    }

    [Fact]
    public void An_inventory_holds_what_the_server_says()
    {
        backend.AnswerFields = $"\"items\":[{Item(KitId, 1)},{Item(FuelId, 2)}]";
        backend.CallAndCollectEvents(_ => inventory.ListUserInventory());
        // Kept to show that a later answer updates this very object: its units fall to 0 along
        // with the server's. An item with no units left stays in the inventory.
        var held = inventory.items[kit];
        backend.AnswerFields = $"\"item\":{Item(KitId, 0)}";
        backend.CallAndCollectEvents(_ => inventory.DebitItem(kit));
        Assert.Equal(held, inventory.items[kit]);
        Assert.Equal(0, held.units);

        // An answer with the same item twice is refused, and the old inventory stays.
        backend.AnswerFields = $"\"items\":[{Item(KitId, 1)},{Item(KitId, 2)}]";
        Assert.Equal("OnUserInventoryListFailed(-20, none)", backend.CallAndCollectEvents(_ => inventory.Refresh()));
        Assert.Equal([kit, fuel], inventory.items.Keys);

        backend.AnswerFields = $"\"item\":{Item(FuelId, 9)}";
        // Acquiring for another user raises the event, but doesn't touch this inventory: fuel
        // keeps its 2 units instead of the 9 in the answer.
        Assert.StartsWith("OnUserInventoryItemAcquired(none", backend.CallAndCollectEvents(_ => inventory.AcquireItem(new("guest", "bob"), fuel)));
        Assert.Equal(2, inventory.items[fuel].units);
    }

    [Fact]
    public void Single_items_can_be_thrown_away()
    {
        // Items are put in by hand, as clearing checks the ids against what is held here.
        inventory.items[kit] = new();
        inventory.items[fuel] = new();
        backend.CallAndCollectEvents(_ => inventory.ClearInventory([kit]));
        Assert.Equal($"POST inventory/user/guest/abc/clear item_ids=%5b%22{KitId}%22%5d", backend.Requests.Single());
        // An empty text is not the default "all": no item_ids field is sent, and nothing is
        // removed here, so fuel is still held below.
        backend.CallAndCollectEvents(_ => inventory.ClearInventory(""));
        Assert.Equal("POST inventory/user/guest/abc/clear", backend.Requests.Last().Trim());
        Assert.Equal([fuel], inventory.items.Keys);

        // The kit went with the first clearing. One id that isn't held refuses the whole call,
        // also for the fuel that is.
        Assert.Equal($"Item id {KitId} not found in inventory",
            Assert.Throws<ArgumentException>(() => inventory.ClearInventory([fuel, kit])).Message);
        Assert.Equal("user mode cannot be empty",
            Assert.Throws<ArgumentException>(() => new BXUserInventory(new("", "")).ClearInventory()).Message);
        // Only the two clearings above were sent; both refusals came before a request.
        Assert.Equal(2, backend.Requests.Count());
    }
}
