namespace Kestrova;

public sealed partial class HV_AsyncMultiplayer
{
    public static readonly Signal<HV_Wallet, string?> OnGetWalletSuccessEvent = new();
    public static readonly Signal<HV_Wallet, string?> OnCreditWalletSuccessEvent = new();
    public static readonly Signal<HV_Wallet, string?> OnDebitWalletSuccessEvent = new();

    /// <summary>HV_GlobalInventory now has all items.</summary>
    public static readonly Signal<string?> OnGlobalInventroySuccessEvent = new();

    /// <summary>The player's items were loaded. <see cref="OnUserInventoryUpdated"/> follows.</summary>
    public static readonly Signal<HV_UserInventory, string?> OnUserInventroySuccessEvent = new();

    /// <summary>The player's items were loaded, or their number has changed. Not raised with <see cref="OnUpdateUserItemSuccessEvent"/>.</summary>
    public static readonly Signal<HV_UserInventory, string?> OnUserInventoryUpdated = new();
    public static readonly Signal<HV_UserInventory, string?> OnUserInventoryItemsClearedEvent = new();

    /// <summary>The attributes of one of the player's items have changed.</summary>
    public static readonly Signal<HV_UserInventory, HV_Item, string?> OnUpdateUserItemSuccessEvent = new();

    /// <summary>The inventory is null for another player's item.</summary>
    public static readonly Signal<HV_UserInventory?, HV_Item, string?> OnUserInventoryCreditedEvent = new();

    /// <summary>The inventory is null for another player's item.</summary>
    public static readonly Signal<HV_UserInventory?, HV_Item, string?> OnUserInventoryDebitedEvent = new();

    public static readonly Signal<int, string, string?> OnGetWalletFailureEvent = new();
    public static readonly Signal<int, string, string?> OnCreditWalletFailureEvent = new();
    public static readonly Signal<int, string, string?> OnDebitWalletFailureEvent = new();
    public static readonly Signal<int, string, string?> OnGlobalInventroyFailureEvent = new();
    public static readonly Signal<int, string, string?> OnUserInventroyFailureEvent = new();
    public static readonly Signal<int, string, string?> OnUserInventroyCreditFailureEvent = new();
    public static readonly Signal<int, string, string?> OnUserInventroyDebitFailureEvent = new();
    public static readonly Signal<int, string, string?> OnUpdateUserItemFailureEvent = new();
    public static readonly Signal<int, string, string?> OnUserInventoryItemsClearFailureEvent = new();
}
