namespace Brevix;

/// <summary>A clan or a faction. Only the server's replies change it; members that a reply lacks stay as they are.</summary>
public abstract partial class BXUserGroup
{
    public Guid id;
    public string? name;
    public string? description;
    public string? image_url;

    /// <summary>How players get in, such as freely or on request, in the server's words.</summary>
    public string? membership;
    public readonly JsonMap attributes = [];

    /// <summary>Rewards of joining, in the backend's format.</summary>
    public string? join_credits;

    /// <summary>Costs of joining, in the backend's format.</summary>
    public string? join_taxes;

    /// <summary>Rewards of being active, in the backend's format.</summary>
    public string? activity_credits;

    /// <summary>Costs of being active, in the backend's format.</summary>
    public string? activity_taxes;

    /// <summary>In the backend's format.</summary>
    public string? resources;
    public readonly BXGroupProfileScores scores;

    /// <summary>Null until the server tells of one.</summary>
    public BXGroupWallet? wallet;
    public bool npc;

    protected BXUserGroup() => scores = new(this);

    /// <summary>The word for this kind of group in addresses.</summary>
    internal abstract string Kind { get; }

    /// <summary>Reads the clan or the faction that a reply has under its kind. Null for other kinds of groups.</summary>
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
        BXManager.Require(text, $"{Kind} id", "cannot be null/empty");
        id = Guid.Parse(text!);
    }

    public string IdToString() => id.ToString(BXManager.GUID_FORMAT_STRING);

    public virtual void update(JsonMap data)
    {
        id = JsonMap.ReadId(data, "id");
        name = ReadText("name", name);
        description = ReadText("description", description);
        image_url = ReadText("image_url", image_url);
        membership = ReadText("membership", membership);
        data.ReadInto("attributes", attributes, (all, key) => all[key]);
        join_credits = data.Find("join_credits", join_credits);
        join_taxes = data.Find("join_taxes", join_taxes);
        activity_credits = data.Find("activity_credits", activity_credits);
        activity_taxes = data.Find("activity_taxes", activity_taxes);
        resources = data.Find("resources", resources);
        if (data.Find<JsonMap>("profile_scores") is { } scoresData)
            scores.set(scoresData);

        if (data.Find<JsonMap>("wallet") is { } money)
        {
            wallet ??= new(this);
            wallet.set(money);
        }

        npc = data.Find("npc", npc);

        string? ReadText(string key, string? current) => data.ContainsKey(key) ? data.GetNullable<string>(key) : current;
    }
}
