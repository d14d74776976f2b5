namespace Brevix;

/// A user of the backend, known by a service (the mode) and an id there. Users read from a reply often have only attributes.
/// `Equals` compares those, but maps keep users apart by object.
public sealed partial class BXUser
{
    /// The attributes that identify a user.
    public static readonly IReadOnlyList<string> ID_ATTRS =
        ["fbid", "googleid", "twitterid", "email", "deviceid", "username"];

    readonly OrderedDictionary<string, string?> all = [], changed = [];

    public string? mode, id;

    /// As the server writes them.
    public string? joined, login_status, bx_id;

    /// Null until the server says so.
    public bool? is_bot, deleted, locked;

    public BXProfileScores profile_scores;
    public BXWallet wallet;

    /// The user's clan and faction; null until the server tells.
    public List<BXUserGroup>? groups;

    public BXUser(string? mode, string? uid)
    {
        (this.mode, id) = (mode, uid);
        if (mode != null && uid != null)
            all.Add(getModeForService(mode), uid);
        (wallet, profile_scores) = (new(this), new(this));
    }

    /// A user read from a reply.
    internal BXUser(JsonMap data) : this(null, null) => update_attribs(data);

    public IReadOnlyDictionary<string, string?> attribs => all;

    /// The user as requests name them in lists.
    internal JsonMap Identity => new() { ["mode"] = mode, ["id"] = id };

    /// The attribute that has the id at this service.
    public static string getModeForService(string? service) => service switch
    {
        "fb" or "facebook" => "fbid",
        "google" or "g+" or "googleplus" or "google+" => "googleid",
        "tw" or "twitter" => "twitterid",
        "email" or "emailid" => "email",
        "username" => "username",
        _ => "deviceid",
    };

    public static string getServiceForMode(string? attribute) => attribute switch
    {
        "fbid" => "fb",
        "googleid" => "google",
        "twitterid" => "twitter",
        "email" or "username" => attribute,
        _ => "guest",
    };

    /// Sets an attribute here. UpdateProfile sends it.
    public void SetAttribute(string attr_name, string? attr_value) => all[attr_name] = changed[attr_name] = attr_value;

    /// True when no attribute that both have differs.
    public bool Equals(BXUser? other) =>
        other != null && all.All(mine => !other.all.TryGetValue(mine.Key, out var his) || his == mine.Value);
}
