/*
 * Checks the records of what a player owns: wallet, inventory, gifts and the global list of known
 * items. Records are read from JSON as the backend would send it, then copied or added to the
 * game's own records. A gift names its item by id, so the item must be in the global inventory
 * before the gift is read.
 */
namespace Kestrova.Tests;

public sealed class ItemRecordTests : IDisposable
{
    const string KitId = "0123456789abcdef0123456789abcdef";

    readonly Game game = new();

    public void Dispose() => game.Dispose();

    static T Read<T>(string json) where T : BXInventoryItem, new()
    {
        var item = new T();
        item.update(WireJson.Read(json)!);
        return item;
    }

    static void AddKit() => HV_GlobalInventory.AddItem(Read<BXInventoryItem>($$"""{"id":"{{KitId}}","name":"Repair kit"}"""));

    [Fact]
    public void A_wallet_keeps_what_the_backend_does_not_name()
    {
        var wallet = new HV_Wallet();
        var user = new BXUser("username", "ada");
        wallet.AddNewCurrency("gems", 2);
        // The user's wallet has no currency yet, and no game wallet is made from such a user.
        Assert.Null(HV_Wallet.Create(user));
        user.wallet.currencies["gold"] = 5;
        // Copying merges: gold arrives from the backend, while the gems added above stay because
        // the backend does not mention them.
        wallet.CopyFrom(user.wallet);
        wallet.HV_currency = 7;
        Assert.Equal("ada", wallet.userName);
        Assert.Equal(7, wallet.HV_currency);
        Assert.Equal(2, wallet.GetValue("gems"));
        Assert.Equal(5, wallet.GetValue("gold"));
        Assert.Equal(0, wallet.GetValue(null));
    }

    [Fact]
    public void An_inventory_gives_no_more_than_is_there()
    {
        var inventory = new HV_UserInventory();
        inventory.AddItem(Read<BXUserInventoryItem>($$"""{"id":"{{KitId}}","name":"Repair kit","units":3,"attribs":{"worn":"1"} }"""));
        // The same id replaces the entry instead of adding to it: 2 units, not 5, and the old
        // attributes are gone.
        inventory.CopyFrom(Read<BXUserInventoryItem>($$"""{"id":"{{KitId}}","name":"Repair kit","units":2}"""));
        // An item without a name is not taken in, so a single entry remains.
        inventory.CopyFrom(Read<BXUserInventoryItem>("""{"id":"00000000000000000000000000000001","units":2}"""));
        var item = Assert.Single(inventory.items);
        Assert.Equal(2, item.quantity);
        Assert.Empty(item.attributes);
        Assert.Null(inventory.CreateItem("Repair kit", 3));
        // Taking as many as there are succeeds, and gives a new object, so changing it leaves the
        // inventory's own entry alone.
        Assert.NotSame(item, inventory.CreateItem("Repair kit", 2));
    }

    /// <summary>
    /// Quantity and item stand side by side or one level deeper. A missing quantity, a missing item
    /// or an unknown id gives no item.
    /// </summary>
    [Theory]
    [InlineData("""{"item":"KIT","quantity":5}""", 5)]
    [InlineData("""{"item":{"item":"KIT","quantity":5,"attributes":{"a":"b"}}}""", 5)]
    [InlineData("""{"item":{"item":"KIT"}}""", null)]
    [InlineData("""{"item":"KIT"}""", null)]
    [InlineData("""{"item":"a kit","quantity":5}""", null)]
    [InlineData("""{"quantity":5}""", null)]
    public void What_a_gift_holds_is_read_in_both_forms(string json, int? quantity)
    {
        AddKit();
        var item = HV_Item.Create(new("77") { items = [BXGiftItem.Read(WireJson.Read(json.Replace("KIT", KitId))!)] });
        Assert.Equal(quantity, (int?)item?.quantity);
        Assert.True(item is null || item.name == "Repair kit");
    }

    [Fact]
    public void The_first_thing_of_a_name_counts()
    {
        AddKit();
        HV_GlobalInventory.AddItem(Read<BXInventoryItem>("""{"id":"00000000000000000000000000000001","name":"Repair kit"}"""));
        Assert.Equal(KitId, HV_GlobalInventory.GetItemID("Repair kit"));
        Assert.Equal("Repair kit", HV_GlobalInventory.GetItemName(KitId));
        // The second item shares its name with the first and is dropped, so its id leads to no
        // name.
        Assert.Null(HV_GlobalInventory.GetItemName("00000000000000000000000000000001"));
        Assert.Null(HV_GlobalInventory.CreateItem("Repair kit", 0));
        // A quantity of 0 is accepted once the item has attributes.
        Assert.True(HV_GlobalInventory.CreateItem("Repair kit", 0, new Dictionary<string, string?> { ["worn"] = "1" })!.IsValid);
    }
}
