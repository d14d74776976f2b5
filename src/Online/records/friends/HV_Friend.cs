using Brevix;

namespace Kestrova;

public enum HV_Friend_Status { None = -1, All, Playing, NonPlaying, Max }

/// A friend of the player. He need not play.
public sealed class HV_Friend : PicturedRecord
{
    public string id = "", userName = "", name = "", firstName = "", lastName = "", email = "", source = "", picUrl = "";
    public HV_Friend_Status status = HV_Friend_Status.None;

    /// Only of those who play.
    public HV_User? user;

    protected override string PictureKey => userName != "" ? userName : $"{firstName}_{lastName}";
    protected override string PictureUrl => picUrl;

    public void CopyFrom(BXFriend from)
    {
        string Text(string key, string? otherwise = "") => from.attrs.GetValueOrDefault(key) is { Length: > 0 } text ? text : otherwise ?? "";
        status = from.status == BXFriendStatus.REGISTERED ? HV_Friend_Status.Playing : HV_Friend_Status.NonPlaying;
        if (from.user is { } known)
            (user ??= new()).CopyFrom(known);
        (id, userName, name) = (from.id ?? "", user?.userName ?? "", user?.name ?? Text("name"));
        (firstName, lastName, email) = (Text("first_name", user?.firstName), Text("last_name", user?.lastName), Text("email", user?.email));
        (source, picUrl) = (Text("src"), Text("picture_url", user?.picUrl));
        SetPic(from.picture);
        PlayerPictures.Add(pic is { Width: > 0 } ? pic : null, PictureKey);
    }
}

public sealed class HV_Friends
{
    const int PageSize = 10;

    Pages? pages;

    public readonly List<HV_Friend> friendList = [];

    public int AddFriend(BXFriend? from)
    {
        if (from is null)
            return -1;
        var place = friendList.FindIndex(friend => friend.id == from.id);
        if (place < 0)
        {
            place = friendList.Count;
            friendList.Add(new());
        }
        friendList[place].CopyFrom(from);
        friendList[place].LoadPicture();
        return place;
    }

    /// Asks for all of them, or for those who play or don't. Whoever hears the answers adds them and calls Next.
    public void UpdateFriendList(BXUser player, HV_Friend_Status status)
    {
        pages?.Stop();
        var filter = status switch
        {
            HV_Friend_Status.Playing => SocialFilterMode.REGISTERED,
            HV_Friend_Status.NonPlaying => SocialFilterMode.UNREGISTERED,
            _ => SocialFilterMode.ALL,
        };
        pages = new(PageSize, (start, count) => player.FetchFriends(filter, start, count, $"{status}|||{player.id}"));
        pages.Start();
    }

    public void Next(int received) => pages?.Next(received);

    public void Clear()
    {
        pages?.Stop();
        friendList.Clear();
    }
}
