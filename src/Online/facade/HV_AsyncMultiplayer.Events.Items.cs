/*
 * Tells the game how requests about wallets, the catalogue and the player's items turned out.
 */
namespace Kestrova;

public sealed partial class HV_AsyncMultiplayer
{
    public static readonly Signal<HV_Wallet, string?> OnGetWalletSuccessEvent = new(), OnCreditWalletSuccessEvent = new(),
        OnDebitWalletSuccessEvent = new();

    /// HV_GlobalInventory now has all items.
    public static readonly Signal<string?> OnGlobalInventroySuccessEvent = new();
    /// <summary>
    /// OnUserInventoryUpdated follows both others here, and also transfers and credits or debits of
    /// the player's own items.
    /// </summary>
    public static readonly Signal<HV_UserInventory, string?> OnUserInventroySuccessEvent = new(), OnUserInventoryUpdated = new(),
        OnUserInventoryItemsClearedEvent = new();
    /// <summary>
    /// The item is the player's own entry if its id is found there, else one built from the reply.
    /// OnUserInventoryUpdated doesn't accompany this signal.
    /// </summary>
    public static readonly Signal<HV_UserInventory, HV_Item, string?> OnUpdateUserItemSuccessEvent = new();

    /// The inventory is null for another player's item.
    public static readonly Signal<HV_UserInventory?, HV_Item, string?> OnUserInventoryCreditedEvent = new(), OnUserInventoryDebitedEvent = new();

    public static readonly Signal<int, string, string?> OnGetWalletFailureEvent = new(), OnCreditWalletFailureEvent = new(),
        OnDebitWalletFailureEvent = new(), OnGlobalInventroyFailureEvent = new(), OnUserInventroyFailureEvent = new(),
        OnUserInventroyCreditFailureEvent = new(), OnUserInventroyDebitFailureEvent = new(), OnUpdateUserItemFailureEvent = new(),
        OnUserInventoryItemsClearFailureEvent = new();
}
