/*
 * Keeps local copies of the item catalogue and of the player's items in step with the backend.
 * Public methods check the local copy and the connection, then send the change; nothing is altered
 * locally until the reply comes. The handlers copy the reply into UserInventory or
 * HV_GlobalInventory first and raise events afterwards, so listeners read the new state. Access to
 * the backend goes through BackendInventory, which sets up its objects on demand, and
 * ForgetInventory drops everything.
 */
using Brevix;

namespace Kestrova;

/// <summary>The catalogue of items (HV_GlobalInventory), and those that the player owns.</summary>
public sealed partial class HV_AsyncMultiplayer
{
    /// <summary>
    /// Replies refill this same object, so a reference to it stays current until ForgetInventory
    /// puts a new one in its place. Code that holds the old object must fetch it again after that.
    /// </summary>
    public HV_UserInventory UserInventory { get; private set; } = new();

    partial void SubscribeToInventory()
    {
        Subscribe(Events.Inventory.OnGlobalInventoryRetrieved, OnCatalogue);
        Subscribe(Events.Inventory.OnUserInventoryRetrieved, (inventory, tag) => OnInventory(inventory, tag, OnUserInventroySuccessEvent));
        Subscribe(Events.Inventory.OnUserInventoryClearSuccess, (inventory, _, _, tag) => OnInventory(inventory, tag, OnUserInventoryItemsClearedEvent));
        Subscribe(Events.Inventory.OnUserInventoryItemAcquired, (inventory, item, tag) => OnItem(inventory, item, tag, OnUserInventoryCreditedEvent));
        Subscribe(Events.Inventory.OnUserInventoryItemDebited, (inventory, item, tag) => OnItem(inventory, item, tag, OnUserInventoryDebitedEvent));
        Subscribe(Events.Inventory.OnUserInventoryItemUpdated, OnItemUpdated);
        // A transfer raises no event of its own kind; after the general one, listeners learn of it
        // from OnUserInventoryUpdated.
        Subscribe(Events.Inventory.OnUserInventoryItemTransferred, (item, _, _, tag) =>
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

    /// <summary>The backend's object for the player's inventory; null while nobody is logged in.</summary>
    BXUserInventory? BackendInventory
    {
        get
        {
            if (!IsLoginCreated || !isPlayerValid)
                return null;

            // Reading the property has a side effect: the backend's inventory objects are set up
            // for the current user. The methods below depend on it and must read the property
            // before they use those objects.
            HV_ServerLayer.InitInventory(CurrentPlayerUser);
            return HV_ServerLayer.BXUserInventory;
        }
    }

    /// <summary>Fetches the player's items. The tag only goes with the event for a missing network.</summary>
    public void LoadUserInventory(string? tag)
    {
        if (BackendInventory is { } inventory && InitialCheck(tag))
            inventory.Refresh();
    }

    /// <summary>Fetches the catalogue. The tag only goes with the event for a missing network.</summary>
    public void LoadGlobalInventory(string? tag)
    {
        // The null check isn't only a test for a login. Reading the property also prepares
        // BXGlobalInventory, which is used here without a check of its own.
        if (BackendInventory != null && InitialCheck(tag))
            HV_ServerLayer.BXGlobalInventory!.Refresh();
    }

    /// <summary>Changes the attributes of an item that the player owns.</summary>
    public void UpdateUserInventoryItem(HV_Item item, IReadOnlyDictionary<string, string> attribs, string? tag)
    {
        // The item is looked up by its GUID in the backend's own list; if the player doesn't own
        // it, nothing is sent and no event is raised.
        if (BackendInventory?.items.GetValueOrDefault(item.GetGuid) is { } ownedItem && InitialCheck(tag))
            ownedItem.UpdateState(CurrentPlayerUser!, attribs, TAG: tag);
    }

    /// <summary>Uses up as many units as the item's 'quantity' says.</summary>
    public void DebitUserInventory(HV_Item item, string? tag)
    {
        // The local copy must cover the amount: with 5 owned, 3 is sent and 6 is not. An item that
        // the player lacks has a null quantity, which makes the comparison false.
        if (BackendInventory is { } inventory && item.quantity > 0 && UserInventory.GetItem(item.name)?.quantity >= item.quantity && InitialCheck(tag))
            inventory.DebitItem(item.GetGuid, item.quantity, tag);
    }

    public void TransferItemGlobalToUserInventory(HV_Item item, string? tag)
    {
        if (BackendInventory is { } inventory && item.IsValid && InitialCheck(tag))
            inventory.AcquireItem(item.GetGuid, item.quantity, tag);
    }

    /// <summary>Gives another player units of an item from the catalogue.</summary>
    public void TransferItemGlobalToUserInventory(HV_Item item, HV_User toUser, string? tag)
    {
        // The reply arrives by the same event as for the player's own items; OnItem tells them
        // apart by the owner.
        if (BackendInventory is { } inventory && item.IsValid && InitialCheck(tag))
            inventory.AcquireItem(toUser.GetBXUser(), item.GetGuid, item.quantity, tag);
    }

    /// <summary>Gives some of the player's own items to a member of their clan.</summary>
    public void TransferItemFromUserToUserInventory(string itemName, long qty, string to_uName, string? tag)
    {
        // The amount must be positive and covered by the local copy, and the receiver must be in
        // the clan's member list. Without a clan the lookup gives null, so nothing is sent. The
        // backend takes the receiver as JSON made from their username.
        if (BackendInventory is { } inventory && qty > 0 && UserInventory.GetItem(itemName) is { } item && item.quantity >= qty && clan?.GetMember(to_uName) != null
            && InitialCheck(tag))
            inventory.TransferItem("user", WireJson.Write(new BXUser("username", to_uName).Identity), item.GetGuid, qty, tag);
    }

    void OnCatalogue(BXInventory catalogue, string? status, string? tag)
    {
        HV_GlobalInventory.CopyFrom(catalogue);
        // If no items of the player are held yet, the catalogue's arrival also fetches them, under
        // the same tag. One call for the catalogue can thus lead to a second reply, with the
        // inventory events.
        if (UserInventory.IsEmpty && BackendInventory is { } inventory && InitialCheck(tag))
            inventory.Refresh(tag);

        OnSuccess(null, tag);
        OnGlobalInventroySuccessEvent.Raise(tag);
    }

    void OnInventory(BXUserInventory inventory, string? tag, Signal<HV_UserInventory, string?> signal)
    {
        // Another player's inventory must not overwrite the local copy. The events are raised
        // either way, with UserInventory as their value.
        if (IsCurrentPlayer(inventory.owner))
            UserInventory.CopyFrom(inventory);

        OnSuccess(null, tag);
        signal.Raise(UserInventory, tag);
        OnUserInventoryUpdated.Raise(UserInventory, tag);
    }

    /// <summary>Reports a changed item. The inventory is null for another player's item.</summary>
    void OnItem(BXUserInventory? inventory, BXUserInventoryItem item, string? tag, Signal<HV_UserInventory?, HV_Item, string?> signal)
    {
        // Null tells listeners that the item belongs to someone else. In that case the local copy
        // stays as it is and OnUserInventoryUpdated isn't raised.
        var ownInventory = inventory != null && IsCurrentPlayer(inventory.owner) ? UserInventory : null;
        ownInventory?.CopyFrom(inventory);
        OnSuccess(inventory, tag);
        signal.Raise(ownInventory, HV_UserInventory.Create(item)!, tag);
        if (ownInventory != null)
            OnUserInventoryUpdated.Raise(ownInventory, tag);
    }

    void OnItemUpdated(BXUserInventoryItem item, string? tag)
    {
        UserInventory.CopyFrom(item);
        OnSuccess(item, tag);
        // Searched after the copy, so listeners get the record that UserInventory itself holds,
        // with its new attributes. If it isn't there, a separate record is made from the reply.
        var ownedItem = UserInventory.items.Find(candidate => candidate.id == item.IdToString());
        OnUpdateUserItemSuccessEvent.Raise(UserInventory, ownedItem ?? HV_UserInventory.Create(item)!, tag);
    }

    partial void ForgetInventory()
    {
        // All three have to go together, or the next player would see items or backend objects of
        // the last one. The next read of BackendInventory sets the backend's objects up again.
        UserInventory = new();
        HV_GlobalInventory.Clear();
        HV_ServerLayer.ClearInventory();
    }
}
