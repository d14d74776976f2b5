namespace Brevix;

/// <summary>
/// Something that users can own, as the backend's catalogue describes it. Only the server's replies change it: members that a reply
/// lacks stay as they are, and a map that it has replaces the old one.
/// </summary>
public class BXInventoryItem
{
    /// <summary>Means that the number of units is unlimited.</summary>
    public const short INFINITE = -1;

    readonly OrderedDictionary<string, string?> location = [];
    readonly OrderedDictionary<string, string?> attribs = [];
    readonly OrderedDictionary<string, string?> related = [];
    readonly OrderedDictionary<string, string?> targets = [];
    readonly OrderedDictionary<string, string?> assets = [];
    readonly OrderedDictionary<string, float> costs = [];
    readonly OrderedDictionary<string, float> timers = [];
    readonly OrderedDictionary<string, float> rewards = [];
    readonly OrderedDictionary<string, Guid> progression = [];
    readonly OrderedDictionary<Guid, string?> children = [];
    readonly HashSet<Guid> parents = [];

    public Guid Id { get; private set; }
    public string? Name { get; private set; }
    public string? Description { get; private set; }
    public string? Type { get; private set; }
    public string? Status { get; private set; }
    public long Level { get; private set; } = 1;

    /// <summary>The total in the backend's catalogue. How many units one user has is <see cref="BXOwnedItem.units"/>.</summary>
    public long TotalUnits { get; private set; } = INFINITE;
    public long AvailableUnits { get; private set; } = INFINITE;
    public long DefaultDistribUnits { get; private set; } = 1;
    public long MaxTransferUnits { get; private set; } = INFINITE;

    public IReadOnlyDictionary<string, string?> Location => location;
    public IReadOnlyDictionary<string, string?> Attribs => attribs;
    public IReadOnlyDictionary<string, string?> RelatedItems => related;
    public IReadOnlyDictionary<string, string?> Targets => targets;
    public IReadOnlyDictionary<string, string?> Assets => assets;

    /// <summary>The price in each currency.</summary>
    public IReadOnlyDictionary<string, float> Costs => costs;
    public IReadOnlyDictionary<string, float> Timers => timers;
    public IReadOnlyDictionary<string, float> TransferRewards => rewards;

    /// <summary>Ids that the backend sends by name, not how far a user is with the item. Nothing uses them.</summary>
    public IReadOnlyDictionary<string, Guid> Progression => progression;
    public IReadOnlyDictionary<Guid, string?> Children => children;
    public IReadOnlySet<Guid> Parents => parents;

    public string IdToString() => Id.ToString(BXManager.GUID_FORMAT_STRING);

    public virtual void update(JsonMap data)
    {
        Id = Guid.Parse(data.Get<string>("id"));
        Name = data.Find("name", Name);
        Description = data.Find("description", Description);
        Type = data.Find("type", Type);
        Status = data.Find("status", Status);
        Level = data.Find("level", Level);
        update_units(data);
        MaxTransferUnits = data.Find("max_transfer_units", MaxTransferUnits);

        data.ReadInto("attribs", attribs, JsonMap.ReadText);
        data.ReadInto("location", location, JsonMap.ReadText);
        data.ReadInto("related_items", related, JsonMap.ReadText);
        data.ReadInto("targets", targets, JsonMap.ReadText);
        data.ReadInto("assets", assets, JsonMap.ReadText);
        data.ReadInto("costs", costs, JsonMap.ReadFloat);
        data.ReadInto("timers", timers, JsonMap.ReadFloat);
        data.ReadInto("transfer_rewards", rewards, JsonMap.ReadFloat);
        data.ReadInto("progression", progression, JsonMap.ReadId);
        update_family(data);
    }

    protected virtual void update_units(JsonMap data)
    {
        TotalUnits = data.Find("total_units", TotalUnits);
        AvailableUnits = data.Find("available_units", AvailableUnits);
        DefaultDistribUnits = data.Find("default_distrib_units", DefaultDistribUnits);
    }

    void update_family(JsonMap data)
    {
        if (data.HasValue("parents"))
        {
            var read = data.GetList<string>("parents").ConvertAll(Guid.Parse);
            parents.Clear();
            parents.UnionWith(read);
        }

        if (data.Find<JsonMap>("children") is { } childrenData)
        {
            var read = childrenData.Keys.ToDictionary(Guid.Parse, childrenData.GetNullable<string>);
            children.Clear();
            foreach (var (id, kind) in read)
                children.Add(id, kind);
        }
    }
}
