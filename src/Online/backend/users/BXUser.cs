namespace Brevix;

/// Somebody whom the backend knows: by a service (the mode) and an id there, or, when he was read from an answer, often by
/// his attributes alone. One object may stand in many places, so maps keep users apart by identity.
public sealed partial class BXUser
{
    /// Which attributes say who somebody is.
    public static readonly IReadOnlyList<string> ID_ATTRS =
        ["fbid", "googleid", "twitterid", "email", "deviceid", "username"];

    readonly OrderedDictionary<string, string?> all = [], changed = [];

    public string? mode, id;

    /// As the server writes them.
    public string? joined, login_status, bx_id;

    /// Unset until the server says so.
    public bool? is_bot, deleted, locked;

    public BXProfileScores profile_scores;
    public BXWallet wallet;

    /// His clan and his faction; none until the server tells.
    public List<BXUserGroup>? groups;

    public BXUser(string? mode, string? uid)
    {
        (this.mode, id) = (mode, uid);
        if (mode != null && uid != null)
            all.Add(getModeForService(mode), uid);
        (wallet, profile_scores) = (new(this), new(this));
    }

    /// Somebody read from an answer.
    internal BXUser(JsonMap data) : this(null, null) => update_attribs(data);

    public IReadOnlyDictionary<string, string?> attribs => all;

    /// How requests name him in lists.
    internal JsonMap Identity => new() { ["mode"] = mode, ["id"] = id };

    /// The attribute that holds the id of a service.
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

    /// The next UpdateProfile sends it.
    public void SetAttribute(string attr_name, string? attr_value) => all[attr_name] = changed[attr_name] = attr_value;

    /// No attribute that both have says otherwise.
    public bool Equals(BXUser? other) =>
        other != null && all.All(mine => !other.all.TryGetValue(mine.Key, out var his) || his == mine.Value);
}
