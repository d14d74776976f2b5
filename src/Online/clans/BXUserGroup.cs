namespace Brevix;

/// What users belong to: a clan or a faction. It changes only by what the server says; what isn't said stays.
public abstract partial class BXUserGroup
{
    public Guid id;
    public string? name, description, image_url;

    /// How one gets in, as the server calls it.
    public string? membership;
    public readonly JsonMap attributes = [];
    public string? join_credits, join_taxes, activity_credits, activity_taxes, resources;
    public readonly BXGroupProfileScores scores;

    /// None until the server tells of one.
    public BXGroupWallet? wallet;
    public bool npc;

    protected BXUserGroup() => scores = new(this);

    /// How addresses name this kind of group.
    internal abstract string Kind { get; }

    /// The clan or the faction that stands under its kind. There are no records of other groups.
    internal static BXUserGroup? Read(string kind, JsonMap from, BXUser? member = null)
    {
        BXUserGroup? group = kind switch
        {
            "clan" => new BXClan(member),
            "faction" => new BXFaction(),
            _ => null,
        };
        group?.update(from.Get<JsonMap>(kind));
        return group;
    }

    protected void SetId(string? text)
    {
        BXManager.Need(text, $"{Kind} id", "cannot be null/empty");
        id = Guid.Parse(text!);
    }

    public string IdToString() => id.ToString(BXManager.GUID_FORMAT_STRING);

    public virtual void update(JsonMap data)
    {
        id = JsonMap.Id(data, "id");
        (name, description) = (Said("name", name), Said("description", description));
        (image_url, membership) = (Said("image_url", image_url), Said("membership", membership));
        data.Refill("attributes", attributes, (all, key) => all[key]);
        (join_credits, join_taxes) = (data.Find("join_credits", join_credits), data.Find("join_taxes", join_taxes));
        activity_credits = data.Find("activity_credits", activity_credits);
        activity_taxes = data.Find("activity_taxes", activity_taxes);
        resources = data.Find("resources", resources);
        if (data.Find<JsonMap>("profile_scores") is { } reached)
            scores.set(reached);
        if (data.Find<JsonMap>("wallet") is { } money)
            (wallet ??= new(this)).set(money);
        npc = data.Find("npc", npc);

        string? Said(string key, string? now) => data.ContainsKey(key) ? data.GetOrNull<string>(key) : now;
    }
}
