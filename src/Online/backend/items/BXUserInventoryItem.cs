/*
 * Holds one user's share of a catalogue item: its units, resources, running timers and whether it
 * is blocked. The values come from server answers through update, which hands the data to the base
 * class first; UpdateState sends changes and takes in the item that comes back.
 */
namespace Brevix;

/// An item that a user owns.
public sealed class BXUserInventoryItem : BXInventoryItem
{
    readonly OrderedDictionary<string, long> contents = [];
    readonly OrderedDictionary<string, Guid> running = [];

    public long units { get; private set; }
    public bool blocked { get; private set; }
    public string? block_reason { get; private set; }

    /// What the item holds.
    public IReadOnlyDictionary<string, long> resources => contents;
    public IReadOnlyDictionary<string, Guid> running_timers => running;

    /// <summary>
    /// The blocked state falls back to its current value when the answer lacks it, so a partial
    /// answer doesn't unblock the item.
    /// </summary>
    public override void update(JsonMap data)
    {
        base.update(data);
        (blocked, block_reason) = (data.Find("blocked", blocked), data.Find("block_reason", block_reason));
        data.Refill("resources", contents, (all, name) => all.Get<long>(name));
        data.Refill("running_timers", running, JsonMap.Id);
    }

    protected override void update_units(JsonMap data)
    {
        base.update_units(data);
        units = data.Find("units", units);
    }

    /// Changes what the user keeps of it; maps that aren't given stay.
    public void UpdateState(BXUser owner, IReadOnlyDictionary<string, string>? new_attribs = null,
        IReadOnlyDictionary<string, long>? new_resources = null, IReadOnlyDictionary<string, string>? new_locations = null,
        string? TAG = null) =>
        BXRequest.Post($"inventory/user/{owner}/{Id}", TAG)
            .Add("attribs", new_attribs)
            .Add("resources", new_resources)
            .Add("location", new_locations)
            .Send(Events.Inventory.OnUserInventoryItemUpdateFailed, reply =>
            {
                // The item changes before the event is raised, so listeners already see the
                // server's values.
                update(reply.Get<JsonMap>("item"));
                return () => Events.Inventory.OnUserInventoryItemUpdated.Raise(this, TAG);
            });
}
