namespace Brevix;

/// <summary>
/// A user of the backend, known by a service (the mode) and an id there. Users read from a reply often have only attributes.
/// `Equals` compares those, but dictionaries tell users apart by reference.
/// </summary>
public sealed partial class BXUser
{
    /// <summary>The attributes that identify a user.</summary>
    public static readonly IReadOnlyList<string> ID_ATTRS =
        ["fbid", "googleid", "twitterid", "email", "deviceid", "username"];

    readonly OrderedDictionary<string, string?> allAttributes = [];
    readonly OrderedDictionary<string, string?> changedAttributes = [];

    /// <summary>The kind of <see cref="id"/>: the service that knows the user by it, such as "fb", or "username".</summary>
    public string? mode;
    public string? id;

    /// <summary>A date as the server writes it.</summary>
    public string? joined;
    public string? login_status;
    public string? bx_id;

    /// <summary>Null until the server tells.</summary>
    public bool? is_bot;

    /// <summary>Null until the server tells.</summary>
    public bool? deleted;

    /// <summary>Null until the server tells.</summary>
    public bool? locked;

    public BXProfileScores profile_scores;
    public BXWallet wallet;

    /// <summary>The user's clan and faction; null until the server tells.</summary>
    public List<BXUserGroup>? groups;

    public BXUser(string? mode, string? uid)
    {
        this.mode = mode;
        id = uid;
        if (mode != null && uid != null)
            allAttributes.Add(IdAttribute, uid);

        wallet = new(this);
        profile_scores = new(this);
    }

    /// <summary>A user read from a reply.</summary>
    internal BXUser(JsonMap data) : this(null, null) => update_attribs(data);

    public IReadOnlyDictionary<string, string?> attribs => allAttributes;

    /// <summary>The user as requests name them in lists.</summary>
    internal JsonMap Identity => new() { ["mode"] = mode, ["id"] = id };

    /// <summary>The name of the attribute that holds <see cref="id"/>.</summary>
    internal string IdAttribute => getModeForService(mode);

    /// <summary>Returns the attribute that holds the ids of a service: "fbid" for "fb". Despite the name, it returns no <see cref="mode"/>, but takes one.</summary>
    public static string getModeForService(string? service) => service switch
    {
        "fb" or "facebook" => "fbid",
        "google" or "g+" or "googleplus" or "google+" => "googleid",
        "tw" or "twitter" => "twitterid",
        "email" or "emailid" => "email",
        "username" => "username",
        _ => "deviceid",
    };

    /// <summary>Returns the service whose ids an attribute holds: "fb" for "fbid". Despite the name, it takes no <see cref="mode"/>, but returns one.</summary>
    public static string getServiceForMode(string? attribute) => attribute switch
    {
        "fbid" => "fb",
        "googleid" => "google",
        "twitterid" => "twitter",
        "email" or "username" => attribute,
        _ => "guest",
    };

    /// <summary>Sets an attribute here. UpdateProfile sends it.</summary>
    public void SetAttribute(string attr_name, string? attr_value)
    {
        allAttributes[attr_name] = attr_value;
        changedAttributes[attr_name] = attr_value;
    }

    /// <summary>True if all attributes that both users have are equal.</summary>
    public bool Equals(BXUser? other) =>
        other != null && allAttributes.All(attribute => !other.allAttributes.TryGetValue(attribute.Key, out var otherValue) || otherValue == attribute.Value);
}
