namespace Brevix;

/// <summary>An item that a user or a group owns.</summary>
public abstract class BXOwnedItem : BXInventoryItem
{
    readonly OrderedDictionary<string, long> contents = [];
    readonly OrderedDictionary<string, Guid> running = [];

    /// <summary>How many of the item the owner has.</summary>
    public long units { get; private set; }

    public bool blocked { get; private set; }
    public string? block_reason { get; private set; }

    /// <summary>What the item contains, such as resources in a store, by name.</summary>
    public IReadOnlyDictionary<string, long> resources => contents;
    public IReadOnlyDictionary<string, Guid> running_timers => running;

    public override void update(JsonMap data)
    {
        base.update(data);
        blocked = data.Find("blocked", blocked);
        block_reason = data.Find("block_reason", block_reason);
        data.ReadInto("resources", contents, (all, name) => all.Get<long>(name));
        data.ReadInto("running_timers", running, JsonMap.ReadId);
    }

    protected override void update_units(JsonMap data)
    {
        base.update_units(data);
        units = data.Find("units", units);
    }

    /// <summary>Changes the attributes, resources and places that the owner sets. Null leaves a map as it is.</summary>
    protected void SendState<T>(BXRequest request, IReadOnlyDictionary<string, string>? attribs,
        IReadOnlyDictionary<string, long>? resources, IReadOnlyDictionary<string, string>? locations, RequestSignal<T> done,
        RequestSignal<BXException> failed) where T : BXOwnedItem =>
        request.Add("attribs", attribs).Add("resources", resources).Add("location", locations).Send(failed, reply =>
        {
            update(reply.Get<JsonMap>("item"));
            return () => done.Raise((T)this, request.TAG);
        });
}
