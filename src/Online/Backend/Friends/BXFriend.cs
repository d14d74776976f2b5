namespace Brevix;

/// <summary>A friend from the user's social network, who may not play the game.</summary>
public sealed class BXFriend
{
    /// <summary>The kind of <see cref="id"/>: the service that knows the friend by it, such as "fb", or "username".</summary>
    public string? mode;
    public string? id;
    public BXFriendStatus status = BXFriendStatus.UNREGISTERED;
    public readonly OrderedDictionary<string, string?> attrs = [];

    /// <summary>Null unless the reply has the friend's profile.</summary>
    public BXUser? user;

    /// <summary>The social network that has this friend.</summary>
    public string? src;

    /// <summary>Set by LoadPicture; empty until the download is complete.</summary>
    public Picture? picture;

    /// <summary>Reads the members that all replies have.</summary>
    internal static BXFriend Read(JsonMap data, string? id, BXUser asker)
    {
        var friend = new BXFriend
        {
            id = id,
            mode = data.ContainsKey("mode") ? data.GetNullable<string>("mode") : asker.mode,
            status = data.Get<string>("status").Equals("unregistered", StringComparison.OrdinalIgnoreCase)
                ? BXFriendStatus.UNREGISTERED
                : BXFriendStatus.REGISTERED,
        };
        friend.attrs["picture_url"] = data.Get<JsonMap>("picture").Get<JsonMap>("data").GetNullable<string>("url");
        foreach (var (name, value) in data.MembersAsText)
            if (name is not ("id" or "mode" or "status" or "picture" or "attribs" or "profile_scores"))
                friend.attrs[name] = value;

        return friend;
    }

    /// <summary>Reads an entry of the list of all friends, which also has the network and the profile.</summary>
    internal static BXFriend ReadWithProfile(JsonMap data, BXUser asker)
    {
        var friend = Read(data, data.Find<string>("id"), asker);
        friend.src = data.Find<string>("src");
        if (friend.src is "fb" or "facebook" or "google" or "g+" or "tw" or "twitter")
            friend.mode = friend.src;

        if (data.HasValue("attribs"))
        {
            friend.user = new(friend.mode, friend.id);
            friend.user.update_attribs(data);
            if (data.HasValue("profile_scores"))
                friend.user.update_scores(data);
        }

        return friend;
    }

    public void LoadPicture() => picture ??= BXPictures.Load(attrs.GetValueOrDefault("picture_url"));
}
