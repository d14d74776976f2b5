/*
 * Follows one player's money and items through a chain of credits and debits, checking both the
 * events and the amounts that the game then holds. The amounts carry over from call to call, so
 * changing one number shifts the later expectations.
 */
namespace Kestrova.Tests;

public sealed class BelongingsTests : TwoPlayerTest
{
    [Fact]
    public void A_purse_holds_what_was_credited_and_each_usual_currency()
    {
        ada.CallAndCollectEvents(online => online.CreditWallet(ada.Id, new Dictionary<string, float> { ["gold"] = 10 }, null), minEvents: 2);
        Assert.Equal($"OnGetWalletSuccessEvent(HV_Wallet, {ada.Id}), OnDebitWalletSuccessEvent(HV_Wallet, {ada.Id})",
            ada.CallAndCollectEvents(online => online.DebitWallet(ada.Id, "gold", 4, null), minEvents: 2));
        // 10 credited less 4 leaves 6. The ordinal sort puts capitals first, so the text doesn't
        // depend on the order of the dictionary.
        Assert.Equal("HV_currency 0, currency_1 0, currency_2 0, currency_3 0, currency_4 0, gold 6",
            string.Join(", ", ada.Player.wallet.currencies.OrderBy(currency => currency.Key, StringComparer.Ordinal).Select(currency => $"{currency.Key} {currency.Value}")));
        // 7 is more than the 6 left, so the debit is refused, with two events as for a success.
        Assert.Equal("OnGetWalletFailureEvent(-10007, E_NOT_ENOUGH, t), OnDebitWalletFailureEvent(-10007, E_NOT_ENOUGH, t)",
            ada.CallAndCollectEvents(online => online.DebitWallet(ada.Id, "gold", 7, "t"), minEvents: 2));
        Assert.StartsWith("OnGetWalletFailureEvent(-10002", ada.CallAndCollectEvents(online => online.CreditWallet(bora.Id, "gold", 7, null)));
    }

    [Fact]
    public void Things_come_from_the_catalogue_and_are_used_up()
    {
        // The catalogue is loaded before CreateItem looks the item up by name.
        ada.CallAndCollectEvents(online => online.LoadGlobalInventory(null), minEvents: 3);
        var kit = HV_GlobalInventory.CreateItem("ReactiveArmor", 5)!;
        Assert.Equal("OnUserInventoryCreditedEvent(HV_UserInventory, HV_Item, t), OnUserInventoryUpdated(HV_UserInventory, t)",
            ada.CallAndCollectEvents(online => online.TransferItemGlobalToUserInventory(kit, "t"), minEvents: 2));
        // The same object serves as the amount to take: 5 credited less 3 leaves 2.
        kit.quantity = 3;
        ada.CallAndCollectEvents(online => online.DebitUserInventory(kit, null), minEvents: 2);
        ada.CallAndCollectEvents(online => online.UpdateUserInventoryItem(kit, Texts("colour", "red"), null));
        var item = HV_AsyncMultiplayer.Instance!.UserInventory.GetItem(kit.name)!;
        Assert.Equal(2, item.quantity);
        Assert.Equal("red", item.attributes["colour"]);
        // Another 3 can't be taken from 2, and the call raises no event.
        Assert.Equal("", ada.CallAndCollectEvents(online => online.DebitUserInventory(kit, null), minEvents: 0));
    }
}
