/*
 * Requests, changes and reports the player's items. The public methods test their conditions, get
 * the inventory object from Owned and send the request; the answers arrive in the handlers that
 * HearInventory attaches. A handler first copies the reply into UserInventory or
 * HV_GlobalInventory, then calls OnSuccess, then raises the specific signal, so listeners find the
 * new state in place. InitialCheck comes last among the conditions, so it runs only for requests
 * that are otherwise valid.
 */
using Brevix;

namespace Kestrova;

/// <summary>The catalogue of items (HV_GlobalInventory), and those that the player owns.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>
    /// Replies are copied into this object, but ForgetInventory replaces it, so read the property
    /// again instead of keeping a reference.
    /// </summary>
    public HV_UserInventory UserInventory { get; private set; } = new();

    partial void HearInventory()
    {
        Hear(Events.Inventory.OnGlobalInventoryRetrieved, OnCatalogue);
        Hear(Events.Inventory.OnUserInventoryRetrieved, (inventory, tag) => OnInventory(inventory, tag, OnUserInventroySuccessEvent));
        Hear(Events.Inventory.OnUserInventoryClearSuccess, (inventory, _, _, tag) => OnInventory(inventory, tag, OnUserInventoryItemsClearedEvent));
        Hear(Events.Inventory.OnUserInventoryItemAcquired, (inventory, item, tag) => OnItem(inventory, item, tag, OnUserInventoryCreditedEvent));
        Hear(Events.Inventory.OnUserInventoryItemDebited, (inventory, item, tag) => OnItem(inventory, item, tag, OnUserInventoryDebitedEvent));
        Hear(Events.Inventory.OnUserInventoryItemUpdated, OnItemUpdated);
        // A transfer has no success signal of its own; listeners learn of it through
        // OnUserInventoryUpdated.
        Hear(Events.Inventory.OnUserInventoryItemTransferred, (item, _, _, tag) =>
        {
            UserInventory.CopyFrom(item);
            OnSuccess(item, tag);
            OnUserInventoryUpdated.Raise(UserInventory, tag);
        });
        Relay(Events.Inventory.OnGlobalInventoryListFailed, OnGlobalInventroyFailureEvent);
        Relay(Events.Inventory.OnUserInventoryListFailed, OnUserInventroyFailureEvent);
        Relay(Events.Inventory.OnUserInventoryItemAcquisitionFailed, OnUserInventroyCreditFailureEvent);
        Relay(Events.Inventory.OnUserInventoryItemDebitFailed, OnUserInventroyDebitFailureEvent);
        Relay(Events.Inventory.OnUserInventoryItemUpdateFailed, OnUpdateUserItemFailureEvent);
        Relay(Events.Inventory.OnUserInventoryClearFailed, OnUserInventoryItemsClearFailureEvent);
    }

    /// <summary>The player's inventory as requests need it; null while nobody is logged in.</summary>
    BXUserInventory? Owned
    {
        get
        {
            if (!IsLoginCreated || !isPlayerValid)
                return null;

            // Runs at each read, so the inventory belongs to the current player before anyone uses
            // it.
            HV_ServerLayer.InitInventory(CurrentPlayerUser);
            return HV_ServerLayer.BXUserInventory;
        }
    }

    public void LoadUserInventory(string? tag)
    {
        if (Owned is { } owned && InitialCheck(tag))
            owned.Refresh();
    }

    public void LoadGlobalInventory(string? tag)
    {
        // Reading Owned also runs InitInventory, which the use of BXGlobalInventory without a null
        // check depends on.
        if (Owned != null && InitialCheck(tag))
            HV_ServerLayer.BXGlobalInventory!.Refresh();
    }

    /// <summary>Changes the attributes of an item that the player owns.</summary>
    public void UpdateUserInventoryItem(HV_Item item, IReadOnlyDictionary<string, string> attribs, string? tag)
    {
        // An item that the player doesn't own gives null here, and no request is sent.
        if (Owned?.items.GetValueOrDefault(item.GetGuid) is { } owned && InitialCheck(tag))
            owned.UpdateState(CurrentPlayerUser!, attribs, TAG: tag);
    }

    /// <summary>Uses up as many units as the item's 'quantity' says.</summary>
    public void DebitUserInventory(HV_Item item, string? tag)
    {
        // A missing item makes the comparison with null false. With 3 owned and a quantity of 5
        // nothing is sent; with 5 owned it is.
        if (Owned is { } owned && item.quantity > 0 && UserInventory.GetItem(item.name)?.quantity >= item.quantity && InitialCheck(tag))
            owned.DebitItem(item.GetGuid, item.quantity, tag);
    }

    public void TransferItemGlobalToUserInventory(HV_Item item, string? tag)
    {
        if (Owned is { } owned && item.IsValid && InitialCheck(tag))
            owned.AcquireItem(item.GetGuid, item.quantity, tag);
    }

    /// <summary>Gives another player units of an item from the catalogue.</summary>
    public void TransferItemGlobalToUserInventory(HV_Item item, HV_User toUser, string? tag)
    {
        // The units go to toUser, so the reply leaves UserInventory as it is; see OnItem.
        if (Owned is { } owned && item.IsValid && InitialCheck(tag))
            owned.AcquireItem(toUser.GetBXUser(), item.GetGuid, item.quantity, tag);
    }

    /// <summary>Gives some of the player's own items to a member of their clan.</summary>
    public void TransferItemFromUserToUserInventory(string itemName, long qty, string to_uName, string? tag)
    {
        // The receiver must be in the player's clan; without a clan the test fails too. Giving
        // away all units is allowed: 4 of 4 passes, 5 of 4 doesn't.
        if (Owned is { } owned && qty > 0 && UserInventory.GetItem(itemName) is { } item && item.quantity >= qty && clan?.GetMember(to_uName) != null
            && InitialCheck(tag))
            owned.TransferItem("user", WireJson.Write(new BXUser("username", to_uName).Identity), item.GetGuid, qty, tag);
    }

    void OnCatalogue(BXInventory catalogue, string? status, string? tag)
    {
        HV_GlobalInventory.CopyFrom(catalogue);
        // The player's items are fetched along with the catalogue while none are known, under the
        // same tag. Once there are some, a new catalogue doesn't reload them.
        if (UserInventory.IsEmpty && Owned is { } owned && InitialCheck(tag))
            owned.Refresh(tag);

        OnSuccess(null, tag);
        OnGlobalInventroySuccessEvent.Raise(tag);
    }

    void OnInventory(BXUserInventory inventory, string? tag, Signal<HV_UserInventory, string?> told)
    {
        // Another owner's items must not overwrite the player's.
        if (IsPlayer(inventory.owner))
            UserInventory.CopyFrom(inventory);

        OnSuccess(null, tag);
        told.Raise(UserInventory, tag);
        OnUserInventoryUpdated.Raise(UserInventory, tag);
    }

    /// <summary>Reports a changed item. The inventory is null for another player's item.</summary>
    void OnItem(BXUserInventory? inventory, BXUserInventoryItem item, string? tag, Signal<HV_UserInventory?, HV_Item, string?> told)
    {
        // Null stands for another player's item, and then nothing is copied and
        // OnUserInventoryUpdated isn't raised.
        var own = inventory != null && IsPlayer(inventory.owner) ? UserInventory : null;
        own?.CopyFrom(inventory);
        OnSuccess(inventory, tag);
        told.Raise(own, HV_UserInventory.Create(item)!, tag);
        if (own != null)
            OnUserInventoryUpdated.Raise(own, tag);
    }

    void OnItemUpdated(BXUserInventoryItem item, string? tag)
    {
        UserInventory.CopyFrom(item);
        OnSuccess(item, tag);
        // Searched after the copy, so that listeners get the entry UserInventory holds now; if
        // there is none, they get one built from the reply.
        var owned = UserInventory.items.Find(one => one.id == item.IdToString());
        OnUpdateUserItemSuccessEvent.Raise(UserInventory, owned ?? HV_UserInventory.Create(item)!, tag);
    }

    partial void ForgetInventory()
    {
        // All three stores must go together, or the next player could meet the previous one's
        // items. The empty inventory also lets OnCatalogue fetch anew.
        UserInventory = new();
        HV_GlobalInventory.Clear();
        HV_ServerLayer.ClearInventory();
    }
}
